/*
 * Checks the status line and the offered steps of one edge together, row by row, so that a state
 * cannot gain a line that contradicts its buttons unnoticed. Each row gives the phase, the fields
 * laid over a default edge, the expected line and the steps joined by spaces, where order counts.
 */
import type { GalaPhase } from "@/core/gala/clock"
import { aRecord } from "../records/fixtures"
import { edgeStatusLine, meetingStepsOf } from "./edgeState"

/**
 * The conversation id is always there, which is why accepted rows expect "dm"; no direction is
 * given, so these invitations never ask the viewer for an answer.
 */
const coffee = (status: string, outcome?: string) => ({ followUp: { status, outcome, convId: "thread" } })
const secretary = (status: string) => ({ secretary: { status } })
const asked = { status: "pending", direction: "in" }

test.each<[GalaPhase, object, string | null, string]>([
  ["after", {}, null, "coffee secretary"],
  ["live", {}, null, ""],
  ["after", { mutual: false }, null, ""],
  ["after", { peer: null }, null, ""],
  ["after", { peer: { id: "peer", onboard: false } }, null, ""],
  ["after", coffee("pending"), "约请已送达 · 等 TA 回应", "inbox"],
  ["after", { followUp: asked }, "TA 约你喝咖啡 · 等你回应", "answer"],
  ["after", { ...coffee("closed"), secretary: asked }, "TA 提了三个时间 · 等你选一个", "answer"],
  ["live", coffee("accept"), "对方已接受 · 去私聊定时间地点", "dm"],
  ["after", coffee("accept"), "对方已接受 · 去私聊定时间地点", "dm outcome"],
  ["after", coffee("accept", "met"), "已见面 · 回执完成", "dm"],
  ["after", coffee("decline"), "这次没有约成", "secretary"],
  ["after", { ...coffee("decline"), ...secretary("pending") }, "三个时间已送达 · 等 TA 选择", "inbox"],
  ["after", { ...coffee("recalled"), ...secretary("expired") }, "约请已撤回", ""],
  ["after", coffee("closed"), null, "secretary"],
  ["after", { ...coffee("closed"), ...secretary("chosen") }, "时间已选：—", "inbox"],
  ["after", secretary("expired"), "这组时间没有定下来", "coffee"],
])("a row in the %s phase with %j", (phase, fields, line, steps) => {
  // The row's fields are spread last, so a row can override `mutual` and `peer`.
  const { edges } = aRecord({
    edges: [{ edgeId: "edge", mutual: true, peer: { id: "peer", onboard: true }, ...fields }],
  })
  expect(edges.map((edge) => [edgeStatusLine(edge), meetingStepsOf(edge, phase).join(" ")])).toEqual([
    [line, steps],
  ])
})
