/** A download may still be reading the file some time after the click. */
const FILE_KEPT_MS = 60_000

/** Saves a text as a file, as browsers do it. */
export function download({ name, text, type }: { name: string; text: string; type: string }): void {
  const url = URL.createObjectURL(new Blob([text], { type: `${type};charset=utf-8` }))
  const link = document.createElement("a")
  link.href = url
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(url), FILE_KEPT_MS)
}
