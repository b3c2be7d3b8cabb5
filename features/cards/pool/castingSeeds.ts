import type { UserKind } from "@/core/queries/portraitPct"

const USUAL_SEED = "帮我想一个有意思的问题扔进想法池"
const SEED_BY_KIND: Partial<Record<UserKind, string>> = {
  thinker: "帮我找想法池里值得辩论的一条，或起草一个有争议的观点投进去",
  builder: "帮我找想法池里和我在做的事方向相关的",
  scout: "帮我发现一个我没见过的新方向，投进想法池",
  curator: "帮我找想法池里可以引荐给别人讨论的想法",
}

/** Asks for something to cast, in a way that suits the member's kind. */
export const castingSeed = (kind: UserKind | null): string => (kind && SEED_BY_KIND[kind]) ?? USUAL_SEED

/** "把这个想法投进想法池": it speaks of an idea, and says none. */
const BARE_ORDER = [
  /^(想法池?|点子|念头|[帮请给替我想要把将这那的有一几两个条点刚才投扔抛放丢进到入去里面下吧\s，,。.！!~～])+$/,
  /^(please |let me |i want to )?(toss|cast|throw|put|drop) (this|that|my|an) idea in(to)? the (idea )?pool[\s.!]*$/i,
]

/** Such a question is no idea itself, and isn't offered to others as one. */
export const isCastingSeed = (question: string): boolean =>
  [USUAL_SEED, ...Object.values(SEED_BY_KIND)].includes(question) ||
  BARE_ORDER.some((order) => order.test(question.trim()))
