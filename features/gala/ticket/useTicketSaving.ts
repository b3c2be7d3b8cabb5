import { useState } from "react"
import { askApp, PICTURE_TAKEN } from "@/core/appAround"

/** Less than anybody waits; the app answers before it saves. */
const ANSWER_LIMIT_MS = 2_000

/** Whether the app around the page takes the picture. One that doesn't know the request never answers. */
const handToApp = (png: string): Promise<boolean> =>
  new Promise((resolve) => {
    const taken = () => resolve(true)
    window.addEventListener(PICTURE_TAKEN, taken, { once: true })
    setTimeout(
      () => {
        window.removeEventListener(PICTURE_TAKEN, taken)
        resolve(false)
      },
      askApp({ type: "kq-gala-save-picture", png }) ? ANSWER_LIMIT_MS : 0,
    )
  })

/** In the app's web view, where neither a long press nor a download saves anything. */
export function useTicketSaving(png: string | undefined) {
  const [isRefused, setIsRefused] = useState(false)
  return {
    /** No app takes the picture: what is left is a screenshot. */
    isRefused,
    save: async (): Promise<void> => void (png && setIsRefused(!(await handToApp(png)))),
  }
}
