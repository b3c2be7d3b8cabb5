/*
 * Holds the wording of the match cards as pairs, Chinese first and English second, from which the
 * components take one language through a hook. An entry that needs a name, a count or a score is a
 * pair of functions, and both must take the same arguments, since the caller doesn't know which
 * language it got. The retraction time comes from the shared constant, so the promise in the text
 * follows the value used elsewhere.
 */
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"

/**
 * Several keys are looked up by value and must keep their names: "reasons" by the kind of a
 * reason, with "other" as the fallback, and "sent" by the outcome of an invitation. The names
 * under "invite" cover each step of the coffee invitation as well as later answers to it. "lead"
 * is used for a positive difference, "tied" otherwise. The const assertion keeps each pair a tuple
 * and its keys exact.
 */
export const MATCH_TEXTS = {
  kicker: ["✦ 匹配推荐", "✦ MATCHES"],
  source: [
    (count: number) => `服务端匹配 · ${count}位`,
    (count: number) => `Matched by the service · ${count}`,
  ],
  title: ["AI 撮合简报", "The captain's shortlist"],
  summary: [
    (count: number) => `按档案、方向和近期行为，从圈子里挑了 ${count} 位——点开看理由。`,
    (count: number) =>
      `${count} from the circle, by profile, direction and what they did lately. Tap a name to see why.`,
  ],
  weakSummary: [
    (count: number) => `这个方向圈子还早——最接近的 ${count} 位在这里，匹配值都还不高，仅供参考。`,
    (count: number) =>
      `Few sail this way yet. These ${count} come closest; their scores are low, so take them as a hint.`,
  ],
  nobody: [
    "圈子里暂时没有对口的人——这个方向还早。可以扩大范围，或邀请你认识的人进来。",
    "Nobody in the circle sails this way yet. Widen the search, or bring aboard someone you know.",
  ],
  tellMore: [
    "说说你的方向和想认识的人——圈子进人后第一时间帮你匹配。",
    "Tell me your direction and whom you hope to meet; I'll look as soon as new people come aboard.",
  ],
  addDirection: ["补充方向", "Say more"],

  topPick: ["首荐", "TOP"],
  verified: ["✓ 认证", "✓ Verified"],
  scoreName: ["匹配值", "Match"],
  unscored: ["未计分", "No score"],
  lead: [(points: number) => `领先 ${points} 分`, (points: number) => `${points} ahead`],
  tied: ["并列首位", "Tied for first"],

  why: ["为什么是 TA", "WHY THIS PERSON"],
  reasons: {
    hit: ["命中需求", "On target"],
    complement: ["互补视角", "New angle"],
    behavior: ["行为证明", "In deeds"],
    context: ["关系钩子", "In common"],
    other: ["理由", "Reason"],
  },
  lately: ["近期动作 · ", "Lately · "],
  rareView: [
    (company: string, role: string) => `「${company}${role}，圈子里少有的视角」`,
    (company: string, role: string) => `${role}, ${company}: a rare view in this circle`,
  ],
  overlap: ["「档案和你的方向有重叠」", "Their profile overlaps with your direction"],
  profile: ["看档案", "Profile"],
  opener: ["写开场白", "Opener"],
  plan: ["约 TA", "Invite"],
  planSeed: [(name: string) => `约${name}`, (name: string) => `Invite ${name}`],

  invite: {
    ready: ["☕ 约咖啡", "☕ Coffee?"],
    sending: ["发送中", "Sending"],
    queued: ["⏳ 已入队", "⏳ Queued"],
    replayed: ["↺ 已发过", "↺ Already sent"],
    delivered: ["✓ 已送达", "✓ Delivered"],
    again: ["☕ 再约一次", "☕ Once more?"],
    accept: ["✓ 已接受", "✓ Accepted"],
    decline: ["这次婉拒了", "Declined"],
    closed: ["已关闭", "Closed"],
  },
  sent: {
    queued: [
      (name: string) => `暂时离线 · 联网后自动补发给 ${name}`,
      (name: string) => `Offline for now · goes to ${name} once you are back`,
    ],
    replayed: [
      (name: string) => `这条邀约刚才已经发给 ${name} 了 · 没有重复打扰 TA`,
      (name: string) => `${name} has this invitation already · nothing was sent twice`,
    ],
    delivered: [
      (name: string) => `已送达 ${name} · ${RETRACT_SECONDS}s 内可撤回 →`,
      (name: string) => `Delivered to ${name} · can be taken back for ${RETRACT_SECONDS} s`,
    ],
  },
  onlyPreview: ["预览模式 · 不发送", "Preview · nothing is sent"],
} as const
