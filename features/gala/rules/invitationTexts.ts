/*
 * Builds the two invitations that a member can send, each as a kind and a message that carries its
 * marker. The wording is fixed in Chinese, whatever language the page shows.
 */
import type { GalaPhase } from "@/core/gala/clock"
import { GALA_COFFEE_MESSAGE_MARKER, GALA_CONNECTION_MEETUP_MARKER } from "../records/markers"

/**
 * Typed by phase, so a new phase without an ask does not compile.
 */
const TEN_MINUTE_ASKS: Record<GalaPhase, string> = {
  before: "想在当晚会场找你聊 10 分钟，我们先各问一个问题？时间和位置你定。",
  live: "想现在在会场找你聊 10 分钟，我们先各问一个问题？位置你定。",
  after: "想再约 10 分钟，把当晚没聊完的接上。时间地点你定。",
}

/** What a petal partner receives. */
export const galaCoffeeInvitation = (name: string) => ({
  kind: "喝咖啡",
  message: `${name}你好，${GALA_COFFEE_MESSAGE_MARKER} —— 约一杯咖啡？`,
})

/** What somebody receives who has greeted back. */
export const galaTenMinuteInvitation = (name: string, phase: GalaPhase) => ({
  kind: "见面聊10分钟",
  message: `${name}你好，${GALA_CONNECTION_MEETUP_MARKER} —— ${TEN_MINUTE_ASKS[phase]}`,
})
