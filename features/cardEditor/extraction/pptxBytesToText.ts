import { strFromU8, type Unzipped, unzipSync } from "fflate"
import { cutText } from "@/core/cutText"
import { ownValue } from "@/core/ownValue"

const SLIDE_PATH = /^ppt\/slides\/slide(\d+)\.xml$/
const TEXT_RUN = /<a:t(?:\s[^<>]*)?>([^<]*)<\/a:t>/g
const ENTITY = /&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi
const NAMED_ENTITIES = { lt: "<", gt: ">", quot: '"', apos: "'", amp: "&" }

const MOST_SLIDE_BYTES = 20_000_000
const MOST_CHARACTERS = 20_000

/** Pictures and clips stay packed. A slide counts before it is unpacked, since a megabyte can hold a gigabyte. */
function unpackSlides(bytes: Uint8Array): Unzipped {
  let slideBytes = 0
  try {
    return unzipSync(bytes, {
      filter({ name, size, originalSize }) {
        if (!SLIDE_PATH.test(name)) return false
        slideBytes += Math.max(size, originalSize)
        if (slideBytes > MOST_SLIDE_BYTES) throw new RangeError("The slides are too large")
        return true
      },
    })
  } catch (error) {
    if (slideBytes > MOST_SLIDE_BYTES) throw error
    return {}
  }
}

const decodeEntities = (text: string) =>
  text.replace(ENTITY, (entity, decimal?: string, hexadecimal?: string, name?: string) =>
    name
      ? (ownValue(NAMED_ENTITIES, name) ?? entity)
      : String.fromCodePoint(Number(decimal ?? `0x${hexadecimal}`)),
  )

const slideText = (xml: Uint8Array) =>
  Array.from(strFromU8(xml).matchAll(TEXT_RUN), ([, run = ""]) => decodeEntities(run))
    .join("")
    .trim()

const slideNumber = (path: string) => Number(SLIDE_PATH.exec(path)?.[1])

/** The text of a deck, a slide to a line; empty for bytes that are no zip archive. */
export function pptxBytesToText(bytes: Uint8Array): string {
  const texts = Object.entries(unpackSlides(bytes))
    .sort(([one], [other]) => slideNumber(one) - slideNumber(other))
    .map(([, xml]) => slideText(xml))
  return cutText(texts.filter(Boolean).join("\n"), MOST_CHARACTERS).trim()
}
