import * as v from "valibot"
import { filledText, looseText, optionalNumber, orNull } from "@/core/queries/recordFields"

/** What the address of a shared question may hold. */
export type ProbeLink = { token?: string; probeId?: string; senderUid?: string; senderChoice?: string }

/** How the visitor's answer stands to the sender's; "unknown" without the sender's. */
export type ProbeRelation = "same" | "cross" | "unknown"

export type ProbeRecord = {
  probeId: string
  probeNo: number
  question: string
  options: { value: string; label: string }[]
  senderStance: { senderChoiceIdx: number; senderChoiceLabel: string } | null
  /** False for the built-in sample, about which nothing is ever sent. */
  isLive: boolean
}

export const SAMPLE_PROBE: ProbeRecord = {
  probeId: "probe:47",
  probeNo: 47,
  question: "如果能重来，你还会再选清北吗？",
  options: ["会", "不会"].map((label) => ({ value: label, label })),
  senderStance: null,
  isLive: false,
}

const optionText = v.nullish(v.pipe(v.union([v.string(), v.number()]), v.transform(String)))

const OptionSchema = v.pipe(
  v.object({ value: optionText, label: optionText }),
  v.transform(({ value, label }) => ({ value: value ?? label ?? "", label: label ?? value ?? "" })),
)

const probeNoFromId = (probeId: string) => Number(/\d+/.exec(probeId)?.[0]) || SAMPLE_PROBE.probeNo

export const ResolvedProbeSchema = v.pipe(
  v.object({
    probe: v.object({
      probeId: filledText,
      probeNo: optionalNumber,
      question: v.string(),
      options: v.pipe(v.array(OptionSchema), v.minLength(2)),
    }),
    senderStance: orNull(v.object({ senderChoiceIdx: v.number(), senderChoiceLabel: v.string() })),
  }),
  v.transform(
    ({ probe, senderStance }): ProbeRecord => ({
      ...probe,
      probeNo: probe.probeNo ?? probeNoFromId(probe.probeId),
      senderStance,
      isLive: true,
    }),
  ),
)

export const SharedAnswerReplySchema = v.object({
  relation: v.fallback(v.picklist(["same", "cross", "unknown"]), "unknown"),
})

export const EchoReplySchema = v.object({ status: looseText })

export const MintReplySchema = v.object({ card: v.object({}) })

/** A token has five fields, of which the second is the question's id. */
export function pageProbeId({ probeId, token = "" }: ProbeLink): string {
  const fields = token.split("~")
  return probeId || (fields.length === 5 && fields[1]) || SAMPLE_PROBE.probeId
}

/** Whose link it is, where it names anybody. */
function senderIdOf({ senderUid, token = "" }: ProbeLink): string | undefined {
  const fields = token.split("~")
  const named = senderUid || (fields.length === 5 ? fields[2] : undefined)
  return named === "_" ? undefined : named
}

export const namesSender = (link: ProbeLink): boolean => senderIdOf(link) !== undefined

/** Whether a link may be the member's own: its question was sent by them, or by nobody, as from the album. */
export const mayBeOwnLink = (link: ProbeLink, userId: string): boolean =>
  Boolean(link.token || link.probeId) && [undefined, userId].includes(senderIdOf(link))

/** The page's address at its last step, to come back to from signing in. */
export const wallAddress = ({ token }: ProbeLink, { probeId }: ProbeRecord): string =>
  `/probe-answer?${token ? `t=${token}` : `probeId=${probeId}`}&step=wall`

/** The token for a link that came without one; none for an id that would break its fields apart. */
export function degradedToken(probeId: string, senderUid = ""): string | undefined {
  if (probeId.includes("~")) return undefined
  return `p1~${probeId}~${senderUid && !senderUid.includes("~") ? senderUid : "_"}~0~unsigned`
}

/** The service's word for it, else the link's. Nobody has answered the sample. */
export const senderChoiceOf = (probe: ProbeRecord, link: ProbeLink): string | undefined =>
  probe.isLive ? probe.senderStance?.senderChoiceLabel || link.senderChoice || undefined : undefined

/** For when the service names no relation. A sender's choice is known by its words, which may be value or label. */
export function getRelation(
  option: ProbeRecord["options"][number] | undefined,
  senderChoice?: string,
): ProbeRelation {
  if (!senderChoice) return "unknown"
  return senderChoice === option?.value || senderChoice === option?.label ? "same" : "cross"
}
