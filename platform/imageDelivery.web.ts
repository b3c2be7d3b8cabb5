/*
 * Delivers a PNG from a page: as a download, to the clipboard or through the browser's share
 * sheet. For a picture that isn't ready at the tap, `beginCopy` opens the clipboard write with a
 * promise, and the function it returns supplies the picture later.
 */
import { shareInBrowser } from "./browserShare"
import { downloadFile } from "./download"
import { base64Of, downloadedPngName } from "./pngFile"
import type { DeliveryOutcome, ImageDelivery, OutgoingImage } from "./types"

/** Made without a wait, since clipboard and share sheet open only in direct answer to a tap. */
function fileOf({ png, name }: OutgoingImage): File {
  // `atob` gives one character for each byte, and its code is the byte's value.
  const binary = atob(base64Of(png))
  const bytes = new Uint8Array(binary.length)
  for (let at = 0; at < bytes.length; at++) bytes[at] = binary.charCodeAt(at)
  return new File([bytes], downloadedPngName(name), { type: "image/png" })
}

async function writeToClipboard(picture: File | Promise<File>): Promise<DeliveryOutcome> {
  if (!navigator.clipboard?.write || typeof ClipboardItem === "undefined") return "unavailable"
  try {
    await navigator.clipboard.write([new ClipboardItem({ "image/png": picture })])
    return "done"
  } catch {
    return "failed"
  }
}

export const imageDelivery: ImageDelivery = {
  savesTo: "downloads",
  save: async (image) => {
    // A click on a download link tells nothing of how it ends, so "done" means begun.
    downloadFile(fileOf(image))
    return "done"
  },
  copy: async (image) => writeToClipboard(fileOf(image)),
  beginCopy() {
    // Set before `beginCopy` returns, since a promise runs its executor at once.
    let giveFile: (file: File) => void
    const written = writeToClipboard(
      new Promise<File>((resolve) => {
        giveFile = resolve
      }),
    )
    return async (image) => {
      giveFile(fileOf(image))
      const outcome = await written
      // Chromium before 97 takes no promise, but copies also some seconds after the tap.
      return outcome === "done" ? outcome : imageDelivery.copy(image)
    }
  },
  share: (image, title) => shareInBrowser({ title, files: [fileOf(image)] }),
}
