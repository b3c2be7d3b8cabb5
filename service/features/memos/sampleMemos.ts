/*
 * Fills a community with a few ready-made memos, turning each sample's age into a creation time on
 * the community's own clock.
 */
import { tagsOfMemo } from "@/core/memoTags"
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS, HOUR_MS } from "../../time"
import { addMemo } from "./memos"

/** Lin's, the oldest first; the last two are from one supper. */
const SAMPLES = [
  {
    aboutUserId: "u-lu-yi-fan",
    age: 6 * DAY_MS,
    text: "他说样机能跑不算数，连着跑三百个小时不坏才算。 #有料 #量产",
  },
  {
    aboutUserId: "u-he-ting-lan",
    age: 2 * DAY_MS,
    text: "船停在淀山湖，还没出过海。答应给她讲一次潮汐表，记得带上朱家尖的海图。",
  },
  {
    aboutUserId: "u-zhou-yu",
    age: 21 * HOUR_MS,
    text: "电池别自己攒，他认识一家肯接五十组小单的厂。 #量产 #想合作",
  },
  {
    aboutUserId: "u-lu-yi-fan",
    age: 20 * HOUR_MS,
    text: "先别想卖给家里，酒店洗衣房一天叠两千条一样的毛巾，那才是第一个客户。 #有料 #下次再约",
  },
]

export function sampleMemos(community: Community) {
  for (const { age, ...memo } of SAMPLES) {
    // Ages rather than fixed dates keep the samples recent: with 21 hours, the memo was written 21
    // hours before the clock's present.
    const createdAt = community.clock.now() - age
    addMemo(community, { ...memo, writerId: LIN, tags: tagsOfMemo(memo.text), createdAt })
  }
}
