/*
 * Holds the wording of the one-to-one invitation card and its toasts, in Chinese and English. An
 * entry is a pair with the Chinese first, made of plain strings or of functions that take a name,
 * a meal, a reason or a message. The cards read it through `useOwnTexts` and the write through
 * `ownTexts`. Several groups are looked up by value, so their keys must match the meal kinds, the
 * send steps and the outcomes.
 */
import { ALREADY_SENT, ANSWERS, WAITS_FOR_ANSWER } from "../kit/draftedInvitation"

/**
 * `change` works on a finished letter: it keeps a greeting at the start through `$1` and puts the
 * note behind it. "Hi Ann! Coffee?" becomes "Hi Ann! About my last invitation: Coffee?", and
 * without a greeting the note comes first. Draft greetings must therefore keep to these patterns.
 * The card also compares this text with what was sent, so a new wording no longer matches changes
 * sent in the old one.
 */
export const DIRECT_TEXTS = {
  meals: { 喝咖啡: ["喝咖啡", "coffee"], 吃饭: ["吃饭", "a meal"], 喝一杯: ["喝一杯", "a drink"] },
  other: ["见面", "a meetup"],
  label: [(meal: string) => `✦ 1-on-1 ${meal} 请求`, (meal: string) => `✦ 1-on-1 · ${meal}`],
  title: [
    (name: string, meal: string) => `给 ${name} 发${meal}请求`,
    (name: string, meal: string) => `Invite ${name} for ${meal}`,
  ],
  chooseLabel: ["✦ 约哪一位", "✦ INVITE WHICH ONE"],
  chooseHint: ["叫这个名字的不止一位。你想约谁？", "Several members have this name. Whom do you mean?"],
  field: ["邀请文案", "The invitation"],
  send: ["发出邀请", "Send invitation"],
  retry: ["重试", "Retry"],
  edit: ["改文案", "Edit"],
  closeEditor: ["收起", "Done"],

  status: {
    ready: [
      (name: string) => `还没有发出 · 看一眼再发给 ${name}`,
      (name: string) => `Not sent yet · read it over before it goes to ${name}`,
    ],
    sending: [(name: string) => `正在送到 ${name} 的收件箱…`, (name: string) => `On its way to ${name}…`],
    queued: [
      (name: string) => `暂离线 · 已入队 · 联网后自动补发给 ${name}`,
      (name: string) => `Offline · queued · goes to ${name} once you are back`,
    ],
    replayed: ALREADY_SENT,
    delivered: WAITS_FOR_ANSWER,
    ...ANSWERS,
    earlier: [
      (name: string) => `${name} 那里已有一份你的邀请 · 等回应`,
      (name: string) => `${name} has another invitation of yours · no answer yet`,
    ],
    accepted: [
      (name: string) => `${name} 已经答应了上一次 · 改了要告诉 TA`,
      (name: string) => `${name} has said yes to your last invitation · tell them what changes`,
    ],
    failed: [
      (name: string) => `上次没有确认送达 · 重试不会重复打扰 ${name}`,
      (name: string) => `Delivery wasn't confirmed · a retry won't reach ${name} twice`,
    ],
  },
  notSent: [(reason: string) => `没有发出 · ${reason}`, (reason: string) => `Not sent · ${reason}`],
  toasts: {
    queued: [
      (name: string) => `网络暂失 · 已入队,恢复后自动补发给 ${name}`,
      (name: string) => `No network · queued for ${name}`,
    ],
    replayed: ALREADY_SENT,
    delivered: [
      (name: string) => `已送达 ${name} · 看 TA`,
      (name: string) => `Delivered to ${name} · see profile`,
    ],
  },
  replace: ["换成这份", "Send this instead"],
  sendChange: ["再发一条，告诉 TA", "Send this as a change"],
  change: [
    (message: string) => message.replace(/^([^，。！\n]{1,8}你好，)?/, "$1之前约的想改一下："),
    (message: string) => message.replace(/^(Hi [^!]+! )?/, "$1About my last invitation: "),
  ],
  next: {
    builder: ["帮我记一笔 →", "Make a note →"],
    mover: ["另约一个 →", "Invite another →"],
    thinker: ["想清楚要聊什么 →", "Think it through →"],
    curator: ["拉第三个人 →", "Bring a third →"],
    scout: ["了解 TA →", "Learn about them →"],
  },
} as const
