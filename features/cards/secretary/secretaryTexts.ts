/**
 * Holds the secretary card's wording in two languages, grouped by its parts: finding a person,
 * wording the topic and handling open proposals. Each text is a pair, Chinese first and English
 * second, and `useOwnTexts` hands a component one side of it, so the order within a pair carries
 * meaning. Where a name or a search goes into the sentence, both sides are functions of the same
 * arguments, because the caller passes them without knowing the language: `goesTo("Lin")` gives
 * "Lin finds 3 times in their inbox; picking one settles it." `as const` keeps the pairs as fixed
 * tuples instead of loose arrays.
 */
export const SECRETARY_TEXTS = {
  stamp: ["AI 秘书", "AI SECRETARY"],
  title: ["三个时间 · 让 TA 选一个", "Three times · they pick one"],
  lead: [
    "我不查日历 · 但我帮你拟 3 个合理候选 · 对方收到后只需回『1/2/3』",
    "I read no calendars · I draft 3 sensible times · they only answer 1, 2 or 3",
  ],
  who: {
    title: ["约谁", "With whom"],
    search: ["输名字找人 · 也可搜公司 / 方向", "Search a name, company or field"],
    loading: ["正在读取圈子名单…", "Reading the member list…"],
    notFound: [
      (search: string) => `没找到「${search}」· 换个名字或方向再搜`,
      (search: string) => `Nobody for “${search}” · try another name or field`,
    ],
    nobody: ["暂时没有可约的同学 · 稍后再试", "Nobody to ask just now · try again later"],
    more: ["还有更多同学 · 直接输名字搜", "There are more · search by name"],
    meet: [(name: string) => `约 ${name}`, (name: string) => `Meet ${name}`],
    selected: ["✓ 已选", "✓ Selected"],
  },
  topic: {
    title: ["想聊什么", "About what"],
    placeholder: [
      "1-2 句就够，像『想请 X 聊 Y，30 分钟』",
      "A line or two, like “30 minutes with X about Y”",
    ],
    sending: ["安排中…", "Arranging…"],
    needsPerson: ["先选一个人", "Choose somebody first"],
    needsTopic: ["写一句想聊什么", "Say what it is about"],
    send: ["AI 拟 3 个时间 · 发出", "Draft 3 times and send"],
    goesTo: [
      (name: string) => `发给 ${name} · TA 在收件箱看到 3 个时间，选一个就算约成。`,
      (name: string) => `${name} finds 3 times in their inbox; picking one settles it.`,
    ],
    goesToNobody: [
      "选一个人，我就按这个主题拟 3 个时间。",
      "Choose somebody, and I'll draft 3 times for this topic.",
    ],
    sent: ["已发出 · 对方会看到 3 个时间 · 选一个就成", "Sent · they will see 3 times and pick one"],
    replayed: ["这条排期已经发过了 · 没有重复打扰对方", "Already sent · they weren't bothered twice"],
    failed: ["发送失败 · 稍后再试", "Not sent · try again later"],
  },
  list: {
    title: ["待办的约会", "Open proposals"],
    loadFailed: [
      "约会列表读取失败 · 这不代表没有人约你",
      "Proposals didn't load · that doesn't mean there are none",
    ],
    somebody: ["同学", "A classmate"],
    to: [(name: string) => `你发给 ${name}`, (name: string) => `You asked ${name}`],
    from: [(name: string) => `${name} 想约你`, (name: string) => `${name} would like to meet`],
    withdraw: ["撤回", "Withdraw"],
    decline: ["都不行", "None of these"],
    toThread: ["去私聊确认时间地点 →", "Settle time and place →"],
    toThreadSpoken: [
      (name: string) => `和 ${name} 私聊确认时间地点`,
      (name: string) => `Settle time and place with ${name}`,
    ],
    chosen: ["时间定下来了 · 私聊确认地点", "The time is set · settle the place in your thread"],
    chooseFailed: ["时间没有选上 · 稍后再试", "The time wasn't picked · try again later"],
    cancelled: ["已取消", "Cancelled"],
    cancelFailed: ["没有取消成功 · 稍后再试", "Not cancelled · try again later"],
  },
} as const
