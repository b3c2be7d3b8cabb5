/*
 * Lets somebody pick a photo, prepares it and keeps the result in state. `pickPhoto` clears the
 * last error and hands the work to `runAlone`, which drops a pick started while another is under
 * way.
 */
import { useState } from "react"
import { failureText } from "@/core/failureText"
import { photoLibrary } from "@/platform/photoLibrary"
import { processImageForVision } from "./processImageForVision"
import { useBusy } from "./useBusy"

export type ProofPhoto = { uri: string; base64: string; mediaType: string }

/** The photo that is to prove who somebody is; a pick that comes to nothing leaves the one before. */
export function useProofPhoto(options: {
  refusedText: string
  showError: (text: string | undefined) => void
}) {
  const { refusedText, showError } = options
  const { isBusy: isPicking, runAlone } = useBusy()
  const [photo, setPhoto] = useState<ProofPhoto>()

  async function pick(): Promise<void> {
    const picked = await photoLibrary.pickPhoto()
    if (picked.outcome === "refused") showError(refusedText)
    // A refusal has shown its text by now; other outcomes without a photo end here silently.
    if (picked.outcome !== "picked") return
    const { base64, mediaType } = await processImageForVision(picked.uri)
    setPhoto({ uri: picked.uri, base64, mediaType })
  }

  function pickPhoto() {
    showError(undefined)
    // The catch sits inside the work, because nobody awaits the promise of `runAlone` and a
    // rejection there would go unhandled.
    runAlone(() => pick().catch((reason) => showError(failureText(reason, "图片处理失败，请换一张 JPG/PNG"))))
  }

  return { photo, isPicking, pickPhoto }
}
