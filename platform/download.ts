/** A download may still be reading the file some time after the click. */
const FILE_KEPT_MS = 60_000

/** Saves a file, as browsers do it. */
export function downloadFile(file: File): void {
  const url = URL.createObjectURL(file)
  const link = document.createElement("a")
  link.href = url
  link.download = file.name
  link.click()
  setTimeout(() => URL.revokeObjectURL(url), FILE_KEPT_MS)
}

export const download = ({ name, text, type }: { name: string; text: string; type: string }): void =>
  downloadFile(new File([text], name, { type: `${type};charset=utf-8` }))
