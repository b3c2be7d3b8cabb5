import type { JpegPicture } from "@/platform/types"

/**
 * Encodes a picture rung by rung until its Base64 text is short enough. If none is, the last text is taken all the
 * same; undefined when no rung gave any.
 */
export async function firstThatFits<Rung>(
  ladder: readonly Rung[],
  mostCharacters: number,
  encode: (rung: Rung) => Promise<JpegPicture>,
): Promise<string | undefined> {
  let last: string | undefined
  for (const rung of ladder) {
    const encoded = await encode(rung).catch(() => undefined)
    last = encoded?.base64 || last
    if (last && last.length <= mostCharacters) break
  }
  return last
}
