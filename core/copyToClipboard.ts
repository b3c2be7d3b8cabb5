import { clipboard } from "@/platform/clipboard"

/** Whether the clipboard took the text. Never rejects. */
export const copyToClipboard = (text: string): Promise<boolean> =>
  clipboard.write(text).then(
    () => true,
    () => false,
  )
