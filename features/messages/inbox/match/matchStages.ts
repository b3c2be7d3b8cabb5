/*
 * Turns a match's status and the member's own reveal into one stage, and gives each stage its pill
 * tone and its texts. Both tables are keyed by the stages that matchStageOf returns, so a new
 * stage needs an entry in each.
 */
import type { ChannelMatch } from "@/core/queries/channelMatches"

/** How far the two are, as the member sees it. */
export function matchStageOf({ status, viewerRevealed }: ChannelMatch) {
  // The two final statuses come first: a member who revealed in a match that then expired sees
  // "expired", not "revealed".
  if (status === "mutual") return "mutual"
  if (status === "expired") return "expired"
  if (viewerRevealed) return "revealed"
  // Every other status ends as "ready", an unknown one included.
  return status === "one_sided" ? "yourTurn" : "ready"
}

export const STAGE_TONES = {
  mutual: "mutual",
  expired: "dim",
  revealed: "mine",
  yourTurn: "urgent",
  ready: "wait",
} as const

export const STAGE_TEXTS = {
  mutual: {
    label: ["互见", "MUTUAL"],
    explanation: [
      "双方都已亮身份，可以继续私聊或查看名片。",
      "Both identities are revealed. You can continue in DM or view the profile.",
    ],
  },
  expired: {
    label: ["已过期", "EXPIRED"],
    explanation: ["这条匹配已过期，身份仍保持隐藏。", "This match expired; identities remain hidden."],
  },
  revealed: {
    label: ["你已亮 · 等对方", "REVEALED · WAITING"],
    explanation: [
      "你已经亮了身份。等对方也亮后，双方才会互见名片。",
      "You revealed your identity. Profiles appear after the other person reveals too.",
    ],
  },
  yourTurn: {
    label: ["对方已亮 · 等你", "THEY REVEALED · YOUR TURN"],
    explanation: [
      "对方已经亮了身份。你也亮后，双方就会互见名片。",
      "They revealed their identity. Reveal yours to make both profiles visible.",
    ],
  },
  ready: {
    label: ["待揭面", "READY TO REVEAL"],
    explanation: [
      "你们对上了同一条线索。双方都亮后，才会互见名片。",
      "You matched on the same signal. Profiles appear only after both sides reveal.",
    ],
  },
} as const

/**
 * Names its statuses outright, so an unknown one reads as "ready" above but gets no answer
 * buttons.
 */
export const awaitsMember = ({ status, viewerRevealed }: ChannelMatch) =>
  !viewerRevealed && (status === "pending" || status === "one_sided")
