/*
 * Holds the fixed data of the lanes: looks with their colours and pictures, and texts in Chinese
 * and English under matching keys. A lane is made by spreading the look and the chosen texts of
 * one key into the same component, texts last, so a property name used in both would let the text
 * replace the look's value. `countdown` is the exception among the texts: it has no look and
 * supplies the gala lane's `meta`.
 */
import { counted } from "@/core/numbers"
import { MARITIME } from "@/ui/palette"

/** `overlay` is the tint's colour, and how dense it is at the left edge, behind the text's end and at the right edge. */
export const ENTRY_LANE_LOOKS = {
  undertow: {
    index: "01",
    eyebrow: "UNDERTOW",
    accent: MARITIME.brassLight,
    overlay: ["#040b11", 0.98, 0.82, 0.06],
    art: require("@/assets/lanes/undertow.webp"),
  },
  field: {
    index: "02",
    eyebrow: "FIELD",
    accent: "#d88262",
    overlay: ["#120d0a", 0.98, 0.82, 0.04],
    art: require("@/assets/lanes/field.webp"),
  },
  du: {
    index: "03",
    eyebrow: "DU CROSSING",
    accent: MARITIME.brass,
    overlay: ["#0e0c08", 0.98, 0.82, 0.05],
    art: require("@/assets/du/estuary-crossing-image2-v2.webp"),
  },
  gala: {
    index: "04",
    eyebrow: "GALA",
    accent: "#b6892f",
    overlay: ["#1c160e", 0.94, 0.72, 0.04],
    art: require("@/assets/lanes/gala.webp"),
  },
} as const

/**
 * Taken from the data, so a new lane is covered without a change here. Because of `as const`,
 * `overlay` is a tuple of one colour and three numbers, and the picture can take it apart with
 * each part's type known; a plain array would mix strings and numbers.
 */
export type LaneLook = (typeof ENTRY_LANE_LOOKS)[keyof typeof ENTRY_LANE_LOOKS]

/**
 * Each pair is Chinese first, English second. The gala has no `meta` because its caption changes
 * with the days left, while the other lanes have to keep all six texts for the spread to satisfy
 * the lane's props. `before` holds functions, as it needs the number: 7 gives “7 天后 · 北京”, and the
 * English one leaves the number and its noun to `counted`. `tonight` and `after` are plain
 * strings, to be used without a call.
 */
export const LANE_TEXTS = {
  undertow: {
    title: ["潮面上递名片，潮下说真话", "Profiles above, honest stories below"],
    description: [
      "offer 真相、行业内幕、情感树洞、同学八卦。匿名只对同学，先看一眼，再决定要不要留下自己的故事。",
      "Offer truths, industry context, private feelings, or campus stories. Anonymous to classmates only; look first, then decide whether to add your own.",
    ],
    action: ["进潮下围观", "Enter Undertow"],
    accessibilityLabel: ["潮下 · 所有人问所有人", "Undertow · everyone asks everyone"],
    meta: ["匿名海域 · 仅同学可见", "ANONYMOUS · CLASSMATES ONLY"],
    artAlt: [
      "dodi提灯夜巡，海面下浮现回声航图",
      "Vovirud Izire patrols by lantern as an echo chart appears below the water",
    ],
  },
  field: {
    title: ["下楼就能玩一局", "A field session just downstairs"],
    description: [
      "组队闯点位、打卡解线索、出战报海报，顺手把同校的人认全。差几个人，就能把这一局开起来。",
      "Team up, check in at locations, solve clues, and create a report poster while meeting people from your school.",
    ],
    action: ["看有哪些局", "View sessions"],
    accessibilityLabel: ["实景局 · 下楼就能玩一局", "Field sessions · play on campus"],
    meta: ["真实组队 · 校园现场发生", "REAL TEAMS · ON CAMPUS"],
    artAlt: [
      "dodi展开校园航图，用罗盘指向集合信标",
      "Vovirud Izire opens a campus chart and points a compass to the meeting beacon",
    ],
  },
  du: {
    title: ["带着一个具体问题过河", "Cross with one concrete question"],
    description: [
      "校友开放一段亲历，在校生带来一个具体问题。不打分、不排名，先看彼此意愿，再决定要不要连接。",
      "Alumni offer lived experience; students bring a concrete question. No scores or rankings—check mutual willingness before connecting.",
    ],
    action: ["去渡口看看", "Open the crossing"],
    accessibilityLabel: [
      "渡 · 跨届传承，带着一个具体问题过河",
      "Du · cross-year mentorship with a concrete question",
    ],
    meta: ["跨届传承 · 同意后再连接", "CROSS-YEAR · CONNECT AFTER CONSENT"],
    artAlt: [
      "两岸灯火之间，一叶渡船载着提问的人过河",
      "A ferry carries a question between lights on both banks",
    ],
  },
  gala: {
    title: ["南北汇源，rezo", "North and south, reunited"],
    description: [
      "2026 & 2025 级zu MBA 首次南北团圆会。对上暗号，在名单里点亮你的名字，领一张只属于你的票。",
      "The first north–south reunion for Revarovu MBA classes of 2026 and 2025. Match the code, light up your name, and claim your ticket.",
    ],
    action: ["进入专场", "Open gala"],
    accessibilityLabel: ["8·28 团圆会专场", "August 28 reunion gala"],
    artAlt: [
      "zu二校门淡墨小景，荷叶与金线水波",
      "Ink scene of Revarovu’s Old Gate with lotus leaves and gold ripples",
    ],
  },
  countdown: {
    before: [
      (days: number) => `${days} 天后 · 北京`,
      (days: number) => `In ${counted(days, "day")} · Beijing`,
    ],
    tonight: ["就在今晚 · 北京", "Tonight · Beijing"],
    after: ["点亮你换过花瓣的人", "Light up the people you met"],
  },
} as const
