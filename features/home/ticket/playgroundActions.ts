/*
 * Holds the ticket's stops and its wording, in two tables that share their ids.
 */
import { MARITIME } from "@/ui/palette"

const MOSS = "#485b3b"

/**
 * The order here is the order on the ticket, and the last entry ends the route. The markers are
 * written by hand, so they have to be renumbered when the order changes.
 */
export const PLAYGROUND_ACTIONS = [
  { id: "browse", marker: "01", accent: MARITIME.red },
  { id: "solo", marker: "02", accent: MARITIME.brassDeep },
  { id: "companion", marker: "03", accent: MOSS },
] as const

export type PlaygroundActionId = (typeof PLAYGROUND_ACTIONS)[number]["id"]

/**
 * Each pair is Chinese first, then English. An action's id must be a key here with a `title` and a
 * `desc`, because the ticket looks its texts up by id.
 */
export const TICKET_TEXTS = {
  header: ["CAMPUS PLAYGROUND · 今日行动票", "CAMPUS PLAYGROUND · TODAY'S ACTION TICKET"],
  title: ["今天，换一种走法", "Take a different route today"],
  lead: [
    "学校是游乐场：先看看、自己先试；需要同行时，再遇见愿意一起出发的人。",
    "Campus is a playground: look around, try something yourself, and meet company when you need it.",
  ],
  footer: ["从校园出发，也给学校外留一点可能", "Start on campus, with room to explore beyond it"],
  browse: {
    title: ["逛一圈", "Browse around"],
    desc: [
      "从真实活动开始，看看还有什么没走过。",
      "Start with real activities and see what you have not tried.",
    ],
  },
  solo: {
    title: ["自己先试", "Try it solo"],
    desc: ["从 100 件事里挑一个，不必先等到同伴。", "Choose one of 100 deeds without waiting for company."],
  },
  companion: {
    title: ["找人一起", "Go together"],
    desc: ["先选具体场景，再邀请愿意同行的人。", "Choose a concrete scene, then invite someone to join."],
  },
} as const
