export const GALA_BIO_LINE_KEYS = ["doing", "seeking", "canTalk"] as const
export const GALA_BIO_FIELD_KEYS = [...GALA_BIO_LINE_KEYS, "askMe"] as const

export type GalaBioField = (typeof GALA_BIO_FIELD_KEYS)[number]
/** A field is there only where the bio fills it. */
export type ParsedBio = { raw: string } & Partial<Record<GalaBioField, string>>

const CUE_WORDS: Record<GalaBioField, readonly string[]> = {
  doing: ["最近在做", "正在做", "在做", "在忙", "working on", "doing"],
  seeking: ["想认识", "希望认识", "想找", "在找", "求助", "looking for", "seeking"],
  canTalk: ["可以聊", "可聊", "能聊", "擅长", "ask me about", "ask me", "can talk about"],
  askMe: ["问我", "ask me anything"],
}

const FIELD_OF_CUE = new Map(
  GALA_BIO_FIELD_KEYS.flatMap((field) => CUE_WORDS[field].map((cue) => [cue, field] as const)),
)
// Longest first, or "ask me" would hide "ask me anything".
const CUES = new RegExp([...FIELD_OF_CUE.keys()].sort((a, b) => b.length - a.length).join("|"), "gi")

const SEPARATORS = String.raw`\s｜|/、，,；;。·・—\-`
const SEPARATOR = new RegExp(`[${SEPARATORS}]`)
const EDGES = new RegExp(`^[${SEPARATORS}:：]+|[${SEPARATORS}:：]+$`, "g")

type BioSection = { field: GalaBioField | undefined; cue: string; content: string }

/** A bio cut at its cue words, without the empty pieces. What stands before the first cue has no field. */
export function bioSections(bio: string): BioSection[] {
  const markers = [...bio.matchAll(CUES)].filter(
    ({ index }) => index === 0 || SEPARATOR.test(bio.charAt(index - 1)),
  )
  const lead = { field: undefined, cue: "", content: bio.slice(0, markers[0]?.index) }
  const marked = markers.map(({ 0: cue, index }, place) => ({
    field: FIELD_OF_CUE.get(cue.toLowerCase()),
    cue,
    content: bio.slice(index + cue.length, markers[place + 1]?.index),
  }))
  return [lead, ...marked]
    .map((section) => ({ ...section, content: section.content.replace(EDGES, "") }))
    .filter(({ content }) => content)
}

/** Reads a free text by its cue words; of two values for a field the first holds. */
export function parseTriLineBio(bio = ""): ParsedBio {
  const parsed: ParsedBio = { raw: bio.trim() }
  for (const { field, content } of bioSections(parsed.raw)) if (field) parsed[field] ??= content
  return parsed
}
