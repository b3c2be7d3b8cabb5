export const connectionTexts = {
  notMutual: ["互认状态还没同步，稍后再试", "Your mutual greeting hasn't synced yet — try again shortly"],
  respondMissing: ["这条邀约还没同步好，稍后重试", "This invitation hasn't synced yet — try again shortly"],
  respondFinal: ["这条邀约已经处理过，正在刷新状态", "This invitation was already answered · refreshing"],
  respondFailed: ["没处理成功，可以重试", "That didn't go through — you can try again"],
} as const
