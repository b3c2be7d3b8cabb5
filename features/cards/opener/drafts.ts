/*
 * Builds the words of an opener, and the request that has one rewritten. A draft comes from a
 * fixed template, chosen first by whether the person's card has tags and then by tone and length.
 * The rewrite request describes the person and the style instead of passing on the current text.
 */
import type { MemberCard } from "@/core/queries/members"
import { nameWith } from "../kit/occupation"

/**
 * The order is the one in which the tone button goes round.
 */
const TONES = ["默认", "轻松", "正式"] as const
export type Tone = (typeof TONES)[number]

/**
 * Past the end the lookup gives undefined and starts over: 正式 is at 2, `TONES[3]` is missing, so
 * 默认 follows.
 */
export const toneAfter = (tone: Tone): Tone => TONES[TONES.indexOf(tone) + 1] ?? TONES[0]

type Given = { times: string; ownName: string }
/**
 * The nested records make the compiler demand both lengths for each tone.
 */
type Templates<Contents> = Record<Tone, Record<"long" | "short", (contents: Contents & Given) => string>>

const ABOUT_TAGS: Templates<{ name: string; tag1: string; tag2: string }> = {
  默认: {
    long: ({ name, tag1, tag2, times }) =>
      `${name}你好。\n看到你最近在做 ${tag1} 方向，很感兴趣，想请教下你们在 ${tag2} 踩过的坑。\n${times}你方便吗？约你喝杯咖啡。`,
    short: ({ name, tag1, times }) => `${name}你好，想请教 ${tag1} 的一些坑，${times}约你咖啡？`,
  },
  轻松: {
    long: ({ name, tag1, tag2, times }) =>
      `${name}hi！你那边 ${tag1} 的方向我一直在追——想找个时间不聊商业、就聊一下你们怎么踩过 ${tag2} 那些坑的 😊\n${times}，哪个方便？`,
    short: ({ name, tag1, times }) => `${name}hi！想约你聊 ${tag1}，${times}方便吗 😊`,
  },
  正式: {
    long: ({ name, tag1, tag2, times, ownName }) =>
      `${name}你好，我是圈子里的${ownName || "同学"}。\n关注到你在 ${tag1} 方向有持续投入，我当前正围绕 ${tag2} 推进一个相近的课题，希望能和你当面请教 30 分钟。\n如方便，${times}均可。`,
    short: ({ name, tag1, times }) => `${name}你好，希望就 ${tag1} 请教 30 分钟，${times}均可。`,
  },
}

/** To somebody whose card doesn't say what they do. */
const WITHOUT_TAGS: Templates<{ name: string }> = {
  默认: {
    long: ({ name, times }) =>
      `${name}你好。\n想认识你，也想听听你最近在忙什么。\n${times}你方便吗？约你喝杯咖啡。`,
    short: ({ name, times }) => `${name}你好，想认识你，${times}约你咖啡？`,
  },
  轻松: {
    long: ({ name, times }) =>
      `${name}hi！早就想认识你——想找个时间不聊商业、就聊聊最近各自在忙什么 😊\n${times}，哪个方便？`,
    short: ({ name, times }) => `${name}hi！想约你聊聊，${times}方便吗 😊`,
  },
  正式: {
    long: ({ name, times, ownName }) =>
      `${name}你好，我是圈子里的${ownName || "同学"}。\n希望能和你当面认识，聊 30 分钟。\n如方便，${times}均可。`,
    short: ({ name, times }) => `${name}你好，希望和你当面聊 30 分钟，${times}均可。`,
  },
}

export type DraftStyle = { tone: Tone; short: boolean }

/**
 * A single tag serves as both: with only "AI" both places in the template read "AI". Without tags
 * both are undefined, and the wording that mentions none is used; an empty tag has the same
 * effect.
 */
export function buildDraft(
  { name, tags: [tag1, tag2 = tag1] }: MemberCard,
  { tone, short }: DraftStyle,
  given: Given,
): string {
  const length = short ? "short" : "long"
  return tag1 && tag2
    ? ABOUT_TAGS[tone][length]({ name, tag1, tag2, ...given })
    : WITHOUT_TAGS[tone][length]({ name, ...given })
}

export function openerRewriteSeed(
  { name, role, company, tags }: MemberCard,
  { tone, short }: DraftStyle,
): string {
  // False without tags, and the filter below drops it together with an empty role or company, so
  // no stray commas remain. Of the tags a, b and c only a and b are named.
  const interests = tags.length > 0 && `关注 ${tags.slice(0, 2).join("、")}`
  const who = nameWith(name, [role, company, interests].filter(Boolean).join("，"))
  return `帮我给 ${who}写一段${tone}风格的开场白，${short ? "50 字以内，" : ""}开门见山，不要模板感，结尾带上约咖啡的邀请`
}
