/*
 * Builds the one-line body of an aid request from a template and typed text, and reads such a body
 * back into template and text. Both directions share the template list and `textAfter`, so a
 * changed prefix alters what is written and what is recognised. The payload builder composes first
 * and refuses by returning null, so callers must handle that before sending.
 */
import { cutText } from "@/core/cutText"

/** Other guests read the prefix, so it does not follow the page's language. */
export const GALA_AID_TEMPLATES = [
  { key: "ride", shoutType: "custom", prefix: "拼车" },
  { key: "room", shoutType: "custom", prefix: "拼房" },
  { key: "bring", shoutType: "custom", prefix: "带东西" },
  { key: "find", shoutType: "find", prefix: "今晚想找" },
] as const

export type GalaAidKey = (typeof GALA_AID_TEMPLATES)[number]["key"]

const GALA_AID_TEXT_MIN = 2
export const GALA_AID_TEXT_MAX = 100
export const GALA_AID_WHEN_MAX = 40
const GALA_AID_BODY_MAX = 500
const GALA_AID_SCENE_ID_RE = /^[A-Za-z0-9_-]{1,64}$/

/**
 * Composing writes the full-width colon; the ASCII one is accepted on the way in.
 */
const COLONS = ["：", ":"]

/**
 * JavaScript's `\s` leaves out U+0085, a line break, hence its own mention.
 */
const oneLine = (text = "") => text.replace(/[\s\u0085]+/g, " ").trim()

function textAfter(text: string, prefix: string, separators: string[]): string | undefined {
  // The first separator that fits wins, so "" must come last: tried earlier, it would leave "：南站"
  // of "拼车：南站".
  const lead = separators.map((separator) => prefix + separator).find((one) => text.startsWith(one))
  // Undefined means no prefix was found; "" means that nothing follows it.
  return lead && text.slice(lead.length).trim()
}

const galaAidTemplate = (key: string | null) => GALA_AID_TEMPLATES.find((one) => one.key === key) ?? null

/** A prefix that the guest has typed themselves does not stand twice. */
export function composeGalaAidBody(key: string | null, typed?: string): string | null {
  const template = galaAidTemplate(key)
  if (!template) return null
  const line = oneLine(typed)
  const text = textAfter(line, template.prefix, [...COLONS, ""]) ?? line
  // The minimum applies to the text without its prefix, so "拼车：" counts as 0 characters and gives
  // null.
  return text.length < GALA_AID_TEXT_MIN ? null : cutText(`${template.prefix}：${text}`, GALA_AID_BODY_MAX)
}

export function parseGalaAidBody(body = ""): { key: GalaAidKey | null; text: string } {
  const whole = body.trim()
  for (const { key, prefix } of GALA_AID_TEMPLATES) {
    const text = textAfter(whole, prefix, COLONS)
    // Compared with undefined because an empty rest is still a match.
    if (text !== undefined) return { key, text: text || whole }
  }
  return { key: null, text: whole }
}

/** A request travels as a shout that is tied to the gala. */
export function galaAidPayload(key: string | null, text: string, when: string | undefined, contextId = "") {
  const template = galaAidTemplate(key)
  const body = composeGalaAidBody(key, text)
  // A left-out `contextId` becomes "", which the pattern refuses.
  if (!template || !body || !GALA_AID_SCENE_ID_RE.test(contextId)) return null
  const whenText = cutText(oneLine(when), GALA_AID_WHEN_MAX)
  return {
    type: template.shoutType,
    body,
    contextType: "gala" as const,
    contextId,
    ...(whenText ? { whenText } : {}),
  }
}

export type GalaAidPayload = NonNullable<ReturnType<typeof galaAidPayload>>
