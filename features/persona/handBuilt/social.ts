/*
 * Builds the result of the social test from two answers: the first picks a family, the third a
 * style, and the pair selects one of sixteen archetypes. build goes from answers to a persona,
 * while personaOf and tagsOf start from a stored title and find the pair again through cellOf.
 * Both ways end in personaAt, so they agree on everything but the description, which needs the
 * answers.
 */
import { ownValue } from "@/core/ownValue"
import { ACCENTS } from "../dimensions/dimensionTest"
import type { Persona, PersonaTest, SocialFamily } from "../scoring/persona"
import { serialText } from "../scoring/serialText"
import { SOCIAL_DESC_CLAUSES, SOCIAL_PROBES } from "./socialProbes"

type SocialStyle = "analyst" | "reflect" | "eval" | "veteran"

/**
 * `tag` has to equal the option's tag in the probes letter for letter; an answer that matches no
 * family falls back to "drive".
 */
type Family = { tag: string; accent: string; sub: string; matchWith: string }

/** Decided by the first question; `tag` is the answer that leads here. */
const FAMILY: Record<SocialFamily, Family> = {
  connect: {
    tag: "高密度社交",
    accent: ACCENTS.gold,
    sub: "人群里充电 · 港口的灯",
    matchWith: "深思型的人 —— 散场以后，TA 还接得住你没说完的那句",
  },
  deep: {
    tag: "内向驱动",
    accent: ACCENTS.mist,
    sub: "向安静借力 · 水下冰山",
    matchWith: "连接型的人 —— TA 替你推开门，又不催你进去",
  },
  explore: {
    tag: "探索型",
    accent: ACCENTS.sage,
    sub: "新鲜感续航 · 出港的帆",
    matchWith: "目标型的人 —— 你发现的岛，TA 能在上面盖起房子",
  },
  drive: {
    tag: "目标驱动",
    accent: ACCENTS.clay,
    sub: "越走越有劲 · 破冰船头",
    matchWith: "探索型的人 —— 你埋头赶路时，TA 会喊你看另一条航线",
  },
}

/** Decided by the third question. */
const STYLES: Record<SocialStyle, { tag: string; blindspot: string }> = {
  analyst: { tag: "研究型", blindspot: "对方只想被抱一下，你却递上了一份原因分析。" },
  reflect: { tag: "自省型", blindspot: "别人随口的一句话，你能在心里开三天研讨会。" },
  eval: { tag: "评估型", blindspot: "分数打得太早，慢热的人等不到你的第二眼。" },
  veteran: { tag: "穿越周期", blindspot: "一句「都会过去的」，常把别人的兴头也带过去了。" },
}

/**
 * Only these fields differ from cell to cell. personaAt takes the accent, subtitle and match from
 * the family and the blind spot from the style.
 */
type SocialArchetype = Pick<Persona, "title" | "rarity" | "quote">

/** The titles are the stored result keys: one that is renamed orphans members' results. */
const PERSONA_MATRIX: Record<SocialFamily, Record<SocialStyle, SocialArchetype>> = {
  connect: {
    analyst: { title: "织网者", rarity: 8, quote: "你们俩应该认识一下，理由我都想好了。" },
    reflect: { title: "共鸣者", rarity: 11, quote: "一屋子的人都在笑，我听见了没笑的那个。" },
    eval: { title: "操盘手", rarity: 5, quote: "所谓巧遇，都是我排好的座位。" },
    veteran: { title: "老江湖", rarity: 4, quote: "人来人往都正常，我这壶茶一直温着。" },
  },
  deep: {
    analyst: { title: "解谜者", rarity: 9, quote: "不是走神，是那个问题不放我走。" },
    reflect: { title: "观星者", rarity: 12, quote: "等灯都熄了，我的天空才亮起来。" },
    eval: { title: "冷读者", rarity: 6, quote: "你说了十句，我记住了那次停顿。" },
    veteran: { title: "隐士", rarity: 7, quote: "热闹我都知道，可山里的雪更好看。" },
  },
  explore: {
    analyst: { title: "拓荒者", rarity: 7, quote: "搜不到攻略的地方，第一篇就由我来写。" },
    reflect: { title: "漫游者", rarity: 10, quote: "每次坐过站，都捡回一点自己。" },
    eval: { title: "猎手", rarity: 5, quote: "看着像闲逛，其实风向早量过了。" },
    veteran: { title: "老船长", rarity: 3, quote: "风浪见多了，听到起锚还是心动。" },
  },
  drive: {
    analyst: { title: "攻坚者", rarity: 9, quote: "再硬的墙也有砖缝，给我一个晚上。" },
    reflect: { title: "修行者", rarity: 8, quote: "跑道上只有两个人：我，和昨天的我。" },
    eval: { title: "指挥官", rarity: 6, quote: "方向我来定，出了事也算我的。" },
    veteran: { title: "老将", rarity: 4, quote: "起跑让你们先，我们第四十公里见。" },
  },
}

/**
 * The key order of FAMILY and STYLES fixes the order of the cells, and with it the serials and the
 * result keys. Reordering either table renumbers personas.
 */
const FAMILIES = Object.keys(FAMILY) as SocialFamily[]
const STYLE_NAMES = Object.keys(STYLES) as SocialStyle[]
/**
 * Families form the outer loop: connect takes indexes 0 to 3, deep 4 to 7, explore 8 to 11 and
 * drive 12 to 15.
 */
const CELLS = FAMILIES.flatMap((fam) => STYLE_NAMES.map((style) => ({ fam, style })))

type Cell = (typeof CELLS)[number]

/**
 * The title alone identifies a cell, so titles must be unique across the matrix: with a duplicate,
 * the first cell would win.
 */
const cellOf = (title: string) => CELLS.find(({ fam, style }) => PERSONA_MATRIX[fam][style].title === title)

function personaAt({ fam, style }: Cell, desc: string): Persona {
  const archetype = PERSONA_MATRIX[fam][style]
  const { sub, accent, matchWith } = FAMILY[fam]
  // Compares the fields because a caller may pass a fresh object, as build does; indexOf would not
  // find that one.
  const index = CELLS.findIndex((cell) => cell.fam === fam && cell.style === style)
  return {
    ...archetype,
    kicker: "你 是",
    subtitle: sub,
    desc,
    glyph: archetype.title.charAt(0),
    accent,
    blindspot: STYLES[style].blindspot,
    matchWith,
    fam,
    serial: serialText(index, CELLS.length),
  }
}

/**
 * Looks up one clause per answer and forms up to three sentences: the first clause, the second and
 * third joined by a comma, then the fourth.
 */
function describe(answers: readonly string[]): string {
  // An answer without a clause adds nothing, and the later clauses move up a place.
  const clauses = SOCIAL_DESC_CLAUSES.flatMap((table, index) => ownValue(table, answers[index] ?? "") ?? [])
  const sentences = [clauses[0], clauses.slice(1, 3).join("，"), clauses[3]]
  // An empty sentence gets no full stop, so no answers at all give an empty string.
  return sentences.map((sentence) => (sentence ? `${sentence}。` : "")).join("")
}

export const SOCIAL_TEST: PersonaTest = {
  id: "social",
  label: "社交人格",
  teaser: "人群里，你是哪种存在",
  probes: SOCIAL_PROBES,
  build(answers) {
    // The answers "探索型" and "评估型" in first and third place give explore and eval, so the title is
    // "猎手" at index 2 * 4 + 2 = 10. With no answers the defaults lead to "攻坚者". The second answer
    // affects only the description.
    const fam = FAMILIES.find((name) => FAMILY[name].tag === answers[0]) ?? "drive"
    const style = STYLE_NAMES.find((name) => STYLES[name].tag === answers[2]) ?? "analyst"
    return personaAt({ fam, style }, describe(answers))
  },
  resultKeys: CELLS.map(({ fam, style }) => PERSONA_MATRIX[fam][style].title),
  // A title doesn't reveal the answers behind it, so the description stays empty. An unknown title
  // gives null.
  personaOf(title) {
    const cell = cellOf(title)
    return cell ? personaAt(cell, "") : null
  },
  // Recovers the two answers that define the cell: "老将" gives "目标驱动" and "穿越周期".
  tagsOf(title) {
    const cell = cellOf(title)
    return cell ? [FAMILY[cell.fam].tag, STYLES[cell.style].tag] : []
  },
}
