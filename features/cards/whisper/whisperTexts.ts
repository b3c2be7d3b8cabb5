/**
 * Holds the wording of the whisper card and its rows in pairs, Chinese first and English second.
 * `revealFailed` takes the reason as a value: with `later` as the reason, the English reads "Not
 * revealed · try again later". WhisperCard.test.tsx looks for several of the Chinese strings
 * literally, so rewording those means changing the test too.
 */
export const WHISPER_TEXTS = {
  kicker: ["● WHISPER · 双盲悄悄话", "● WHISPER · DOUBLE-BLIND"],
  rule: [
    '· 发时对方只看到"匿名" · 双方都愿意揭盖才解锁 · 任一方不愿一直匿到永远',
    '· They see only "Anonymous" · Names show once both agree · If either declines, it stays that way for good',
  ],
  write: ["写一条悄悄话", "Write a whisper"],
  loadFailed: [
    "悄悄话列表读取失败 · 这不代表没有人给你写过",
    "Whispers didn't load · that doesn't mean nobody wrote",
  ],
  empty: [
    "你还没收到 / 发出过悄悄话。点『写一条悄悄话』,输入对方名字就能匿名发。",
    "No whispers yet. Tap “Write a whisper” and enter a name to send one anonymously.",
  ],
  to: ["你发给", "To"],
  from: ["来自", "From"],
  anonymous: ["匿名", "Anonymous"],
  revealed: ["✓ 已揭盖", "✓ Revealed"],
  profile: ["看档案", "See profile"],
  waiting: ["等对方揭盖…", "Waiting for them to reveal…"],
  reveal: ["我愿意揭盖", "I'm willing to reveal"],
  bothRevealed: ["两端都揭盖 · 已显示身份", "Both revealed · names are shown"],
  oneRevealed: ["你已揭盖 · 等对方", "You revealed · waiting for them"],
  revealFailed: [(reason: string) => `没能揭盖 · ${reason}`, (reason: string) => `Not revealed · ${reason}`],
  later: ["稍后再试", "try again later"],
} as const
