/**
 * Covers failed or late replies to an invitation and the opening drafts of a chat. The three draft
 * texts wrap the same {{q}} for before, during and after the event, so the phase alone picks the
 * wrapper. askMeQuestion uses {{q}} twice, first as a quote and then as the question itself, so
 * filling only the first occurrence would leave a raw placeholder.
 */
export const connectionTexts = {
  notMutual: ["互认状态还没同步，稍后再试", "Your mutual greeting hasn't synced yet — try again shortly"],
  respondMissing: ["这条邀约还没同步好，稍后重试", "This invitation hasn't synced yet — try again shortly"],
  respondFinal: ["这条邀约已经处理过，正在刷新状态", "This invitation was already answered · refreshing"],
  respondFailed: ["没处理成功，可以重试", "That didn't go through — you can try again"],
  draftLive: ["现场先交换一问：{{q}}", "Let's trade one question here: {{q}}"],
  draftAfter: [
    "想把团圆会的这次认识接下去：{{q}}",
    "I'd like to carry this reunion connection forward: {{q}}",
  ],
  draftBefore: ["会前先交换一问：{{q}}", "Let's trade one question before the event: {{q}}"],
  askMeQuestion: [
    "你在名片里说可以问「{{q}}」——我想从这里开始：{{q}}",
    "Your card says I can ask about “{{q}}” — so I'll start there: {{q}}",
  ],
} as const
