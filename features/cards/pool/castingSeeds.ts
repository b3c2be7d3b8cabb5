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

/** Such a question is no idea itself, and isn't offered to others as one. */
export const isCastingSeed = (question: string): boolean =>
  [USUAL_SEED, ...Object.values(SEED_BY_KIND)].includes(question)
