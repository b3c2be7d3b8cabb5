/*
 * Picks a photo from the library and prepares it for upload, keeping the last good one in state.
 */
import { useState } from "react"
import { WordedError } from "@/core/api/errors"
import { photoLibrary } from "@/platform/photoLibrary"
import { useWrite } from "@/ui/useWrite"
import { processImageForVision } from "../processImageForVision"

export type ProofPhoto = { uri: string; base64: string; mediaType: string }

async function pickProofPhoto(refusedText: string): Promise<ProofPhoto | undefined> {
  const picked = await photoLibrary.pickPhoto()
  // A refused permission is an error with words for the user; any other outcome without a picture,
  // such as a cancelled pick, ends quietly as undefined.
  if (picked.outcome === "refused") throw new WordedError(refusedText)
  if (picked.outcome !== "picked") return undefined
  // No size is passed, so the width is always what gets bound: 3000 by 4000 becomes 1280 by about
  // 1707.
  const { base64, mediaType } = await processImageForVision(picked.uri)
  // The uri is still that of the original, for the preview; the base64 is the scaled JPEG that is
  // sent.
  return { uri: picked.uri, base64, mediaType }
}

/** The photo that is to prove who somebody is; a pick that comes to nothing leaves the one before. */
export function useProofPhoto({ refusedText }: { refusedText: string }) {
  const [photo, setPhoto] = useState<ProofPhoto>()
  const picking = useWrite({
    send: () => pickProofPhoto(refusedText),
    failed: "图片处理失败，请换一张 JPG/PNG",
    showsFailure: "inline",
    onDoneHere: (picked) => picked && setPhoto(picked),
  })
  return { photo, picking }
}
