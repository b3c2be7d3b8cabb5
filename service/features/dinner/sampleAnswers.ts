/*
 * Gives a community a fixed set of dinner answers for the announced year, by handing storeAnswer
 * one record per listed member. Members are grouped by the answer they share, so status and table
 * number stand once for a whole group.
 */
import { ANNOUNCED_DINNER_YEAR, type DinnerStatus } from "@/core/dinner"
import type { Community } from "../../community"
import { XU } from "../../members/ids"
import { storeAnswer } from "./answers"

const FIRST_TABLE = [
  XU,
  "u-lu-yi-fan",
  "u-su-wan-qing",
  "u-fang-ji-ming",
  "u-daniel-okafor",
  "u-tang-di",
  "u-qiao-an-ran",
  "u-zhou-yu",
]

const GROUPS: { status: DinnerStatus; tableNo: number | null; memberIds: string[] }[] = [
  { status: "yes", tableNo: 1, memberIds: FIRST_TABLE },
  {
    status: "yes",
    tableNo: null,
    memberIds: ["u-han-mu-yang", "u-bai-ning", "u-meng-xi", "u-luo-jia-he", "u-ye-zhi-qiu"],
  },
  { status: "maybe", tableNo: null, memberIds: ["u-shen-zhi-xia", "u-ding-xu", "u-qin-lang", "u-ruan-qing"] },
  { status: "no", tableNo: null, memberIds: ["u-mia-chen", "u-leo-wang"] },
]

/** The first member has yet to answer; the second sits at the one table that is seated. */
export function sampleAnswers(community: Community) {
  // The rest pattern leaves memberIds out of answer, so a stored record holds status, tableNo,
  // year and its own member.
  for (const { memberIds, ...answer } of GROUPS)
    for (const memberId of memberIds)
      storeAnswer(community, { ...answer, year: ANNOUNCED_DINNER_YEAR, memberId })
}
