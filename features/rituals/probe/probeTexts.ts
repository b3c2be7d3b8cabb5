/*
 * Holds the wording of the probe components as pairs, Chinese first and English second, some of
 * them grouped under sameAnswer and sameSide. Components pass the whole table to useOwnTexts and
 * use what comes back as single texts, so both halves of a pair must be of the same kind: two
 * strings, or two functions with the same parameters. The order within a pair carries the
 * language, as nothing else in the table marks it.
 */
import { counted } from "@/core/numbers"
/**
 * Some entries are fragments whose spaces matter: sameAnswer.peer is appended directly to a masked
 * name, giving "name · same answer", so it has to keep its leading space. Arrows and signs aren't
 * uniform either: divideRemains contains its own ⚔ and ↓, while ProbeResult puts them around
 * divideNext, and adding them here would show them twice. The count texts are functions because
 * English needs a singular and a plural, which counted picks, whereas Chinese takes the bare
 * number. The const assertion keeps each entry a fixed pair rather than an array of unknown
 * length.
 */
export const PROBE_TEXTS = {
  title: ["✦ 今日一问", "✦ DAILY PROBE"],
  saved: ["✦ 今日一问 · 已收入卡册", "✦ DAILY PROBE · SAVED TO CARDS"],
  review: ["重看观察 · 再次生成分享海报 ›", "Review insight · generate the share poster again ›"],
  answered: ["✓ 一问已答", "✓ Daily probe answered"],
  already: [
    "这一问你已在别处答过 · 这是你当时的答案",
    "You already answered this elsewhere · this is your original answer",
  ],
  divideRemains: [
    "⚔ 下面还有一道「今日分水岭」· 站个队 ↓",
    "⚔ One daily divide remains below · pick a side ↓",
  ],
  divideNext: [
    "接着来一道「今日分水岭」· 站个队，看清北怎么裂",
    "Next: a daily divide · pick a side and see how opinions split",
  ],
  insight: ["✦ AI 的观察", "✦ AI INSIGHT"],
  distribution: ["✦ 全船怎么选的", "✦ HOW EVERYONE ANSWERED"],
  youAreHere: [" · 你在这", " · you are here"],
  share: ["把这题甩进清北群", "Share this probe with alumni"],
  copied: ["已复制 · 甩进清北群 ⚓", "Copied · share it with your alumni group ⚓"],
  notCopied: ["复制失败，稍后再试", "Copy failed · try again later"],
  meter: ["懂你，才好帮你", "Understanding you improves help"],
  complete: [
    "画像已补满 · 每天答一题，漾就更跟得上此刻的你",
    "Profile complete · one daily answer keeps SilTPath aligned with who you are now",
  ],
  sameAnswer: {
    count: [
      (count: number) => `${count} 位船员今天和你答同边`,
      (count: number) => `${counted(count, "person", "people")} chose your answer today`,
    ],
    teaser: [
      (count: number, label: string) => `今天有 ${count} 位船员和你答同边 · 其中一位也在找${label}`,
      (count: number, label: string) =>
        `${counted(count, "person", "people")} chose your answer today · one is also looking for ${label}`,
    ],
    peer: [" · 同边船员", " · same answer"],
    findMore: ["去搜更多人 →", "Find more people →"],
    meet: ["去认识他们 →", "Meet them →"],
  },
  sameSide: {
    heading: ["✦ 同题回响 · 亮身份才能互见", "✦ SAME-QUESTION ECHOES · REVEAL TO CONNECT"],
    echo: ["也在想这个问题", "thinking about this too"],
    reveal: ["亮身份 · 让同题的人看见我", "Reveal identity · let matching respondents see me"],
    revealSpoken: ["亮身份，让同题的人看见我", "Reveal identity to people with the same answer"],
    consent: ["双向同意前彼此都脱敏 · 对方也亮才互见", "Both sides stay masked until each person opts in"],
    revealFailed: ["网络不通 · 再点一次试试", "Network unavailable · tap again"],
    revealing: ["正在亮身份…", "Revealing identity…"],
    thin: [
      "已亮身份。同题还亮的人还不多，等 TA 们来。",
      "Identity revealed. Not enough people have opted in yet; check back later.",
    ],
    roster: [
      "同岸已亮身份的人 · 双向都亮才互见真名",
      "People on the same side · real names appear only after mutual opt-in",
    ],
    ask: ["递亮身份", "Request reveal"],
    askSpoken: ["递出亮身份请求", "Send identity-reveal request"],
    asking: ["递出中…", "Sending…"],
    asked: ["已递出 · 等 TA 亮", "Sent · waiting for them"],
    askFailed: ["网络不通 · 稍后再试", "Network unavailable · try again later"],
    openThread: ["去私聊", "Open DM"],
    openThreadSpoken: ["私聊 ", "Message "],
  },
} as const
