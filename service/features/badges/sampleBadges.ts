/*
 * Fills a community with example badges for two known members, by the same awardBadge that real
 * ones go through.
 */
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { DAY_MS } from "../../time"
import { awardBadge, type Badge } from "./badges"

/**
 * Ages are in days before the community's clock, so the samples never grow stale: 6 always means
 * six days before the moment of filling.
 */
const SAMPLES: (Omit<Badge, "id" | "createdAt"> & { daysAgo: number })[] = [
  {
    kind: "deed_meetup",
    memberIds: [LIN, "u-lu-yi-fan"],
    place: "东门咖啡馆",
    occasion: "聊量产的坑",
    daysAgo: 6,
  },
  {
    kind: "deed_meal",
    memberIds: [LIN, "u-han-mu-yang"],
    place: "桃李园",
    occasion: "赶论文那周",
    daysAgo: 19,
  },
  {
    kind: "deed_campus_entry",
    memberIds: [LIN, "u-shen-zhi-xia"],
    place: "西门",
    occasion: "回校看银杏",
    daysAgo: 47,
  },
  { kind: "deed_coffee", memberIds: [LIN, "u-su-wan-qing"], place: "图书馆北馆", occasion: "", daysAgo: 104 },
  {
    kind: "deed_find",
    memberIds: [XU, "u-he-xiao-man"],
    place: "",
    occasion: "找到了田野调查的向导",
    daysAgo: 12,
  },
]

export function sampleBadges(community: Community) {
  // The id comes from the position in the list. A second run finds every id taken and adds
  // nothing.
  for (const [index, { daysAgo, ...badge }] of SAMPLES.entries())
    awardBadge(community, {
      ...badge,
      id: `badge-${index}`,
      createdAt: community.clock.now() - daysAgo * DAY_MS,
    })
}
