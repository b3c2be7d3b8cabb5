import { wholeCount } from "../numbers"

/** The ranks for members invited, in ascending order. */
export const INVITE_LADDER = [
  { threshold: 1, rank: "候补水手", rankEn: "Cadet" },
  { threshold: 2, rank: "水手", rankEn: "Sailor" },
  { threshold: 3, rank: "水手长", rankEn: "Boatswain" },
  { threshold: 4, rank: "三副", rankEn: "Third Officer" },
  { threshold: 6, rank: "二副", rankEn: "Second Officer" },
  { threshold: 8, rank: "大副", rankEn: "Chief Officer" },
  { threshold: 11, rank: "轮机长", rankEn: "Chief Engineer" },
  { threshold: 14, rank: "船务长", rankEn: "Purser", unlock: "摆渡者 · 引荐权" },
  { threshold: 18, rank: "副船长", rankEn: "Deputy Captain", unlock: "可租号" },
  { threshold: 23, rank: "船长", rankEn: "Captain" },
  { threshold: 30, rank: "舰长", rankEn: "Commander" },
] as const

export type InviteRank = (typeof INVITE_LADDER)[number]["rank"]

/** The rank held for a count; whoever has invited nobody stands on the first rung too. */
export function inviteBadgeTier(invited: number | null | undefined) {
  const count = wholeCount(invited)
  const { rank, rankEn } = INVITE_LADDER.findLast(({ threshold }) => count >= threshold) ?? INVITE_LADDER[0]
  return { count, rank, rankEn }
}
