import type { PartnerScene } from "@/shell/pending/partnerInvite"

/** Each kind of partner with its place guide, in the order of the tiles. */
export const PARTNER_KINDS = [
  { scene: "food", glyph: "食", route: "/spots" },
  { scene: "study", glyph: "学", route: "/study-spots" },
  { scene: "walk", glyph: "行", route: "/walk-spots" },
  { scene: "sport", glyph: "动", route: "/sports-spots" },
  { scene: "boardgame", glyph: "弈", route: "/boardgame-spots" },
  { scene: "music", glyph: "乐", route: "/music-spots" },
] as const

/** The first that fits wins. */
const SCENE_WORDS: readonly [PartnerScene, RegExp][] = [
  ["study", /自习|学习|学搭子/],
  ["walk", /散步|走走|逛搭子/],
  ["boardgame", /桌游|棋|掼蛋|uno/i],
  ["music", /音乐|乐器|排练|练琴|演出|听歌/],
  ["sport", /运动|跑步|球|健身/],
]

export const preferredScene = (query = ""): PartnerScene =>
  SCENE_WORDS.find(([, words]) => words.test(query))?.[0] ?? "food"
