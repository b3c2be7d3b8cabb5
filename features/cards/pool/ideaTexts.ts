/**
 * Holds the words of the idea card as pairs, Chinese first and English second, with functions
 * where a number or a tone goes into the sentence. A count of 1 changes more than the number in
 * `lead`: it promises that only one member sees the idea, while other counts also announce the
 * public pool. The keys under `failed` are the classes that `classifyWriteFailure` returns, and
 * those under `toast` are the outcomes that the card picks from, so renaming one breaks its
 * lookup. The tone labels are read by index, so their order matters.
 */
export const IDEA_TEXTS = {
  label: ["✦ 想法池 · 扔个瓶子看谁接", "✦ IDEA POOL · See who picks up your bottle"],
  onlyOne: ["只 1 人", "1 person"],
  lead: [
    (count: number) =>
      `写一句你正在琢磨的事——AI 会挑圈内最可能有回响的 ${count} 个人,${count === 1 ? "只转给 TA 看" : "先转给 TA 们,也匿名公开在想法池"}。`,
    (count: number) =>
      `Write down what you are mulling over. It goes ${count === 1 ? "only to the one member likeliest to respond" : `first to the ${count} members likeliest to respond, and stands unsigned in the public pool`}.`,
  ],
  placeholder: [
    "例：AI Agent 这波能不能做 B 端审核工作流…",
    "Say: could AI agents run a company's review workflow…",
  ],
  preview: [(tone: string) => `● ${tone} 版本`, (tone: string) => `● ${tone} version`],
  likely: ["可能会回响的人", "Likely to respond"],
  likeliest: ["最可能回响的人", "Likeliest to respond"],
  send: ["投出", "Cast it"],
  sending: ["投出中…", "Casting…"],
  changeTone: ["换语气", "Change tone"],
  toOne: ["只投给 1 人", "Only 1 person"],
  toThree: ["投给 3 人", "To 3 people"],
  nowOne: ["只投给 1 个最合的", "Only to the best fit"],
  nowThree: ["恢复到 3 人", "Back to 3 people"],
  queued: [
    (count: number) => `⏳ 网络暂失 · 瓶子已入队 · 联网后自动投给 ${count} 人。`,
    (count: number) => `⏳ Offline · the bottle is queued and goes to ${count} once you are back online.`,
  ],
  sent: [
    (count: number) => `✓ 已投出 · 只在 TA ${count === 1 ? "" : "们"}"接"之后才会出现你是谁。`,
    (_count: number) => "✓ Cast · they learn who you are only after picking it up.",
  ],
  nextStep: ["推下一步行动 →", "Find the next step →"],
  rebuttal: ["找最强反驳 →", "Find the best rebuttal →"],
  toast: {
    queued: ["网络暂失 · 瓶子已入队 · 联网后自动投", "Offline · the bottle is queued and goes out later"],
    replayed: ["这一投刚才已经投过了 · 没有重复打扰对方", "Already cast · nobody was bothered twice"],
    sent: ["已投入想法池 · 看 inbox", "Cast into the pool · see your inbox"],
    sentToOne: ["已投给 1 人 · 看 inbox", "Cast to 1 person · see your inbox"],
  },
  failed: {
    auth: ["登录已失效 · 请重新登录后再投", "Your session has ended · sign in and cast it again"],
    network: ["网络连接失败 · 想法还在，请重试", "No connection · your idea is still here, try again"],
    invalid: ["这条投不出去 · 请检查内容后重试", "This can't be cast · check the text and try again"],
    notfound: ["选中的人已不在圈子里 · 请换一批", "These people have left the circle · try others"],
    conflict: ["这一投的内容变过了 · 请重新投一次", "The text has changed · cast it again"],
    rate: ["投得太频繁了 · 稍后再来", "Too many at once · come back later"],
    server: [
      "服务暂时不可用 · 想法还在，请稍后重试",
      "The service is down · your idea is still here, try later",
    ],
    unknown: ["没有投出 · 请稍后重试", "Not cast · try again later"],
  },
} as const

/** In the order of `IDEA_TONE_LABELS`. */
export const ENGLISH_TONE_LABELS = ["Default", "Politer", "Blunter", "Question only"] as const
