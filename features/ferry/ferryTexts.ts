/**
 * Holds the ferry's wording, each entry a pair with Chinese first and English second. The first
 * table is keyed by direction and the second serves the page as a whole. Components pass a table
 * to `useOwnTexts` and read plain strings from the result, as the direction tabs do. Both
 * directions need the same keys, down to those of `samples`, because a reader picks the direction
 * at run time and then asks for a field by name. Swapping a pair would show the wrong language
 * without any type error.
 */
export const DU_DIRECTION_COPY = {
  mentor: {
    eyebrow: ["ALUMNI · OFFER", "ALUMNI · OFFER"],
    title: ["我能给", "I can offer"],
    role: ["校友 / 研究生", "Alumni / graduates"],
    desc: [
      "开放一段你走过的路，让正在路口的人来问。",
      "Open a road you have walked to those now at its start.",
    ],
    prompt: ["你愿意具体聊什么？", "What exactly would you talk about?"],
    placeholder: [
      "例如：从大厂产品转 AI 创业，愿意聊判断窗口与第一批客户",
      "Say: left a big firm for an AI start-up; glad to talk timing and first customers",
    ],
    submit: ["开放「我能给」", "Open “I can offer”"],
    candidates: ["正在找过来人的同学", "Students looking for a guide"],
    nobody: ["还没有同学挂出具体问题。", "No student has posted a question yet."],
    samples: {
      product: ["AI 产品落地", "Shipping AI products"],
      jobs: ["投行与咨询求职", "Banking and consulting jobs"],
      study: ["读博还是工作", "A PhD or a job"],
      founding: ["创业第一批客户", "A start-up's first customers"],
    },
  },
  mentee: {
    eyebrow: ["STUDENT · SEEK", "STUDENT · SEEK"],
    title: ["我想找", "I am seeking"],
    role: ["在校学生", "Students"],
    desc: [
      "带着一个具体问题，找到真的走过这段路的人。",
      "Bring one real question to somebody who has been there.",
    ],
    prompt: ["你此刻卡在哪个具体问题？", "Where exactly are you stuck?"],
    placeholder: [
      "例如：研二想转 AI 产品，想找做过 0→1 的校友聊一次作品集取舍",
      "Say: moving into AI products; I'd like a builder's eye on my portfolio",
    ],
    submit: ["挂出「我想找」", "Post “I am seeking”"],
    candidates: ["此刻愿意分享的过来人", "Guides who are open just now"],
    nobody: ["还没有校友开放这个方向。", "No alumni have opened this side yet."],
    samples: {
      product: ["转行 AI 产品", "Moving into AI products"],
      jobs: ["互联网内推准备", "Preparing for a referral"],
      study: ["海外读博选择", "Choosing a PhD abroad"],
      founding: ["从校园到创业", "From campus to founding"],
    },
  },
} as const

/**
 * Wording that does not depend on the chosen side. Opening and pausing each have a text for
 * success and one for failure, so a change to one outcome usually needs a look at its partner.
 * `lead`, `opened` and `toMessages` all send the reader to Messages for replies and have to keep
 * agreeing on that.
 */
export const FERRY_TEXTS = {
  label: ["✦ 渡 · 跨届 mentorship", "✦ THE FERRY · Mentoring across the years"],
  lead: [
    "校友开放「我能给」，在校生挂出「我想找」。不打分、不排名；有人发来邀请，会落进消息。",
    "Alumni open what they can offer, students post what they seek. No scores, no ranking; invitations land in your messages.",
  ],
  submitting: ["提交中…", "Submitting…"],
  toMessages: ["回应去哪里？打开消息 →", "Where do replies go? Open messages →"],
  opened: ["已开放 · 有人发来邀请会进「消息」", "Open · invitations will land in Messages"],
  openFailed: ["提交失败 · 稍后再试", "Not submitted · try again later"],
  paused: ["已暂停开放 · 之前的消息仍保留", "Paused · earlier messages are kept"],
  pauseFailed: ["暂停失败 · 稍后再试", "Not paused · try again later"],
} as const
