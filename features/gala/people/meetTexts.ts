import { connectionTexts } from "../texts/areas/connection"

/** The first request for the ten minutes, by the page's phase. */
export const FIRST_ASK = { before: "meetBefore", live: "meetLive", after: "meetAfter" } as const

/** The area `connection`, with the words for the ten minutes that the match card and the ledger share. */
export const meetTexts = {
  ...connectionTexts,
  meetBefore: ["约当晚见", "Meet on the night"],
  meetLive: ["现场见 10 分钟", "Meet here for 10 minutes"],
  meetAfter: ["再约 10 分钟", "Plan another 10 minutes"],
  meetA11y: ["邀请 {{name}} 见面聊 10 分钟", "Invite {{name}} to talk for 10 minutes"],
  meetBusy: ["发送中…", "Sending…"],
  meetPending: ["我已发出 · 等 TA 确认", "Sent · waiting for their yes"],
  meetAsked: ["TA 约了你 · 去回应", "They invited you · answer"],
  meetAskedA11y: ["回应 {{name}} 的见面邀请", "Answer {{name}}'s invitation to meet"],
  meetAccepted: ["已约好", "It's agreed"],
  meetFailed: ["邀请没发出去，可以重试", "The invitation didn't go out — you can try again"],
} as const
