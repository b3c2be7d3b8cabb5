import type { IntentKind } from "../chat/intentKinds"
import type { UserKind } from "../queries/portraitPct"
import { FOLLOW_UPS_BY_INTENT, FOLLOW_UPS_BY_KIND } from "./followUps"
import {
  GUIDANCE_BY_SURFACE,
  type GuidanceSurface,
  LURKER_CHAT_GUIDANCE,
  type ShortReply,
  type ThreeReplies,
} from "./tierTexts"

type GuidanceRequest = {
  surface?: GuidanceSurface
  /** How complete the profile is, in percent; absent until it is known. */
  pct?: number | null
  kind?: UserKind | null
  /** What the member's last question was after. */
  intent?: IntentKind
}

/** Three lines that a member can send, or start a letter with, in one tap. */
export function guidanceFor({ surface = "chat", pct, kind, intent }: GuidanceRequest): ThreeReplies {
  const tier = tierOf(pct)
  if (surface !== "chat") return GUIDANCE_BY_SURFACE[surface][tier]
  if (kind === "lurker") return LURKER_CHAT_GUIDANCE[tier]
  const [first, middle, last] = GUIDANCE_BY_SURFACE.chat[tier]
  const [followUp = middle] = followUpsFor(intent, kind)
  return [first, followUp, last]
}

/** "**周屿** left consulting after six years" is English, whatever the names. */
export const isEnglish = (reply: string): boolean =>
  (reply.match(/[a-z]+/gi)?.length ?? 0) > (reply.match(/[\u4e00-\u9fff]/g)?.length ?? 0)

export function tierOf(pct: number | null | undefined): 0 | 1 | 2 | 3 {
  const known = pct ?? 0
  if (known <= 12) return 0
  if (known < 40) return 1
  return known < 80 ? 2 : 3
}

/** What the member may want to say next; empty where nothing fits. */
export function followUpsFor(intent: IntentKind | undefined, kind?: UserKind | null): readonly ShortReply[] {
  if (!intent || intent === "partner" || intent === "regret") return []
  const ofKind = kind && kind !== "lurker" ? FOLLOW_UPS_BY_KIND[kind][intent] : undefined
  return [ofKind ?? FOLLOW_UPS_BY_INTENT[intent]]
}
