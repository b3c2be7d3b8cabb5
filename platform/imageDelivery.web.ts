import { shareInBrowser } from "./browserShare"
import { downloadFile } from "./download"
import { base64Of, downloadedPngName } from "./pngFile"
import type { ImageDelivery, OutgoingImage } from "./types"

/** Without a wait: clipboard and share sheet open only in direct answer to a tap. */
function fileOf({ png, name }: OutgoingImage): File {
  const binary = atob(base64Of(png))
  const bytes = new Uint8Array(binary.length)
  for (let at = 0; at < bytes.length; at++) bytes[at] = binary.charCodeAt(at)
  return new File([bytes], downloadedPngName(name), { type: "image/png" })
}

export const imageDelivery: ImageDelivery = {
  savesTo: "downloads",
  save: async (image) => {
    downloadFile(fileOf(image))
    return "done"
  },
  copy: async (image) => {
    if (!navigator.clipboard?.write || typeof ClipboardItem === "undefined") return "unavailable"
    return navigator.clipboard.write([new ClipboardItem({ "image/png": fileOf(image) })]).then(
      () => "done",
      () => "failed",
    )
  },
  share: (image, title) => shareInBrowser({ title, files: [fileOf(image)] }),
}
