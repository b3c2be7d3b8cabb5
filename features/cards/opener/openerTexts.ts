/*
 * Holds the opener's words in both languages, for the card, its send block, its draft buttons and
 * the copying alike. The components read it through `useOwnTexts`, which gives them one language.
 * The length of the window for taking back is filled in from the shared constant, so that the
 * words follow when it changes.
 */
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { ALREADY_SENT, ANSWERS, WAITS_FOR_ANSWER } from "../kit/draftedInvitation"

/**
 * Each pair is Chinese first, then English, and where one is a function the other must take the
 * same argument. Several keys are looked up by value and can't be renamed alone: `tones` by the
 * tone of the draft, `outcomes` and `toasts` by what became of a send, `answers` by the status of
 * the invitation. `next` has no mover, whose follow-up uses `shorterStill`.
 */
export const OPENER_TEXTS = {
  pickLabel: ["✦ 给谁写开场白", "✦ AN OPENER FOR WHOM"],
  pickHint: ["告诉我名字，我就当场起草——偏自然不像模板。", "Give me a name and I'll draft it on the spot."],
  pick: [(name: string) => `给 ${name} 写一条`, (name: string) => `Write to ${name}`],

  label: [(tone: string) => `✍️ 草稿 · 可编辑 · ${tone}`, (tone: string) => `✍️ DRAFT · editable · ${tone}`],
  shortMark: [" · 短", " · short"],
  tones: { 默认: ["默认", "plain"], 轻松: ["轻松", "casual"], 正式: ["正式", "formal"] },
  placeholder: ["改成你的口吻", "Make it sound like you"],

  copy: ["复制 · COPY", "COPY"],
  copyAndGo: ["⚡ 复制去发", "⚡ Copy and go"],
  copied: ["✓ 已复制", "✓ Copied"],
  nothingToCopy: ["先写一句再复制", "Write a line before you copy"],
  copiedToast: ["已复制 · 去发吧", "Copied · go and send it"],
  copyFailed: ["复制失败 · 长按草稿区选中", "Couldn't copy · press and hold the draft"],

  send: ["✦ 直接发约咖啡 →", "✦ Send as a coffee invitation →"],
  sendAgain: ["✦ 再约一次 →", "✦ Invite them once more →"],
  sendNote: [
    (name: string) => `把上面这段 · 直接送到 ${name} 的收件箱`,
    (name: string) => `The words above go straight to ${name}`,
  ],
  sending: [(name: string) => `正在送到 ${name} 的收件箱…`, (name: string) => `On its way to ${name}…`],
  notSent: [(reason: string) => `✕ 没有发出 · ${reason}`, (reason: string) => `✕ Not sent · ${reason}`],
  outcomes: {
    queued: [
      (name: string) => `⏳ QUEUED · 联网后自动补发给 ${name}`,
      (name: string) => `⏳ QUEUED · goes to ${name} once you are back online`,
    ],
    replayed: ALREADY_SENT,
    delivered: [
      (name: string) => `已送达 ${name} 的收件箱 · 想反悔去 /inbox 我发出 撤回(${RETRACT_SECONDS}s 内)`,
      (name: string) => `Delivered to ${name} · your inbox can take it back for ${RETRACT_SECONDS} s`,
    ],
  },
  waits: WAITS_FOR_ANSWER,
  answers: ANSWERS,
  toasts: {
    queued: [
      (name: string) => `暂时离线 · 联网后自动补发给 ${name}`,
      (name: string) => `Offline for now · goes to ${name} once you are back`,
    ],
    replayed: ALREADY_SENT,
    delivered: [
      (name: string) => `已送达 ${name} 的收件箱 · ${RETRACT_SECONDS}s 内可撤回`,
      (name: string) => `Delivered to ${name} · can be taken back for ${RETRACT_SECONDS} s`,
    ],
  },

  otherTone: ["换个语气", "Another tone"],
  shorter: ["更短", "Shorter"],
  fullLength: ["恢复长度", "Full length"],
  rewrite: ["✨ AI 重写", "✨ AI rewrite"],
  shorterStill: ["AI 再短一点", "AI, shorter still"],
  next: {
    thinker: ["加一个真问题", "Add a real question"],
    curator: ["以组局为由", "Invite to my table"],
    builder: ["带项目背景", "Mention my project"],
  },
} as const
