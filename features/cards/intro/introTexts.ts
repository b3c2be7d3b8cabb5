/**
 * The words of the introduction card, each as a pair with Chinese first and English second, from
 * which the faces read one language through `useOwnTexts`. Texts that name people are functions,
 * and both of a pair must take the same names in the same order, since the caller doesn't know
 * which it gets. `checking`, `none` and `chain` group the words of one face or drawing. Some
 * spacing belongs to the texts: `tagsAreNoTie` starts with a blank because it is appended to
 * another sentence, and `withTarget` and `withYou` end in a colon because the signs follow
 * directly.
 */
export const INTRO_TEXTS = {
  pickLabel: ["✦ 想引荐给谁", "✦ AN INTRODUCTION TO WHOM"],
  pickHint: [
    "你想认识谁？选一个人，我先查有没有可信中间人。",
    "Whom would you like to meet? Pick one, and I'll look for somebody who knows you both.",
  ],
  otherTarget: ["换想认识的人", "Meet somebody else"],

  checking: {
    label: ["✦ 先查关系证据", "✦ CHECKING THE TIES"],
    text: [
      (target: string) => `我先看有没有真实中间人：桥人要和 ${target} 有互动证据，也要和你有可开口的关系。`,
      (target: string) => `A bridge must really know ${target}, and know you well enough to be asked.`,
    ],
    note: [
      "共同标签只算话题，不算熟。没有证据就不硬凑桥。",
      "Shared tags are a topic, not a tie. No evidence, no bridge.",
    ],
  },

  none: {
    label: ["✦ 不硬凑桥", "✦ NO FORCED BRIDGE"],
    unreadable: [
      "关系证据暂时取不到。现在不该硬凑桥，先走直达更稳。",
      "I can't check the ties just now, so the direct way is safer.",
    ],
    nobody: [
      (target: string) => `没找到同时满足两条证据的人：既跟 ${target} 有真实互动，又跟你有可开口的关系。`,
      (target: string) => `Nobody both really knows ${target} and knows you well enough to be asked.`,
    ],
    tagsAreNoTie: [" 共同标签只能说明有话题，不能说明人熟。", " Shared tags show a topic, not a friendship."],
    advice: [
      (target: string) => `现在最好的动作：直接写一条清楚、低压力的消息给 ${target}。少绕一层，反而更自然。`,
      (target: string) =>
        `Best now: a clear, easy message straight to ${target}. One detour less feels more natural.`,
    ],
    writeDirectly: ["起草直发消息", "Draft a direct message"],
    askLabel: ["问路备选", "OR ASK THE WAY"],
    ask: [
      (asked: string, target: string) =>
        `${asked} 有牵线/与你互动的信号，但没有证据说明 TA 跟 ${target} 熟。只能问路，不能让 TA 代转。`,
      (asked: string, target: string) =>
        `${asked} knows you, but nothing shows a tie to ${target}. Ask for directions, not for an introduction.`,
    ],
    writeToAsk: ["起草问路消息", "Draft a question"],
  },

  label: ["✦ 可信桥 · 有关系证据", "✦ A TRUSTED BRIDGE"],
  chain: {
    you: ["你", "You"],
    asks: ["发起请求", "asking"],
    request: ["请求", "request"],
    decides: ["桥人先判断", "decides first"],
    ifAgreed: ["同意后", "if agreed"],
    undisturbed: ["暂不打扰", "not told yet"],
  },
  why: [
    (bridge: string, target: string) =>
      `这次可以叫借桥：${bridge} 和 ${target} 有真实互动证据，你和 ${bridge} 也有可开口的关系。先问桥人，不直接打扰目标。`,
    (bridge: string, target: string) =>
      `${bridge} really knows ${target}, and you know ${bridge} well enough to ask. The bridge hears of it first.`,
  ],
  evidence: ["可信依据", "THE EVIDENCE"],
  withTarget: [(target: string) => `桥人 ↔ ${target}：`, (target: string) => `Bridge ↔ ${target}: `],
  withYou: [(bridge: string) => `你 ↔ ${bridge}：`, (bridge: string) => `You ↔ ${bridge}: `],
  someContact: ["有互动记录", "have been in touch"],
  draftLabel: [
    (bridge: string) => `✉️ 先发给 ${bridge} 的帮忙请求`,
    (bridge: string) => `✉️ Your request to ${bridge}`,
  ],
  send: [(bridge: string) => `发请求给 ${bridge}`, (bridge: string) => `Ask ${bridge}`],
  sending: ["发送中…", "Sending…"],
  otherBridge: ["换中间人", "Another bridge"],
  sent: [
    (bridge: string, target: string) =>
      `✓ 已发给 ${bridge} · 现在等桥人确认。只有 ${bridge} 同意后，${target} 才会看到这条引荐。`,
    (bridge: string, target: string) => `✓ Sent to ${bridge}. ${target} sees it only once ${bridge} agrees.`,
  ],
  keepNote: ["记下这次引荐 · 跟进 →", "Note it and follow up →"],
  footer: [
    (target: string) =>
      `🔒 只有有证据的中间人才会进入"可信桥"。共同标签只做话题，不作为借桥依据。${target} 在同意前不会收到提醒。`,
    (target: string) =>
      `🔒 Only people with a proven tie count as a bridge; shared tags don't. ${target} hears nothing before the bridge agrees.`,
  ],

  toasts: {
    queued: ["网络暂失 · 引荐请求已入队", "No network · your request is queued"],
    replayed: [
      "这条请求刚才已经发给桥人了 · 没有重复打扰 TA",
      "The bridge has this request already · nothing was sent twice",
    ],
    delivered: ["已发给桥人 · 等对方确认", "Sent to the bridge · waiting for their word"],
  },
  failures: {
    auth: ["登录已失效 · 请重新登录后再发", "Your sign-in has lapsed · sign in and send again"],
    network: ["网络连接失败 · 草稿还在，请重试", "No connection · the draft is kept, try again"],
    invalid: ["这条请求发不出去 · 请检查内容后重试", "This request can't be sent · check it and try again"],
    notfound: ["桥人或目标已不在圈子里 · 请换一位", "One of the two has left the circle · pick another"],
    conflict: ["这条请求的内容变过了 · 请重新发一次", "The request has changed · send it again"],
    rate: ["发得太频繁了 · 稍后再来", "Too many at once · come back in a moment"],
    server: ["服务暂时不可用 · 草稿还在，请稍后重试", "The service is away · the draft is kept, try later"],
    unknown: ["没有发出 · 请稍后重试", "Not sent · try again later"],
  },
} as const
