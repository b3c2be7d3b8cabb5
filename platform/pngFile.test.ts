/*
 * Checks what `downloadedPngName` keeps and drops, and its fallback name.
 */
import { downloadedPngName } from "./pngFile"

test.each([
  ["林舟-名片", "林舟-名片.png"],
  ["../a\\b:c\n", "abc.png"],
  ["/", "siltpath.png"],
])("%j is downloaded as %s", (name, file) => expect(downloadedPngName(name)).toBe(file))
