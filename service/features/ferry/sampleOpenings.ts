/*
 * Fills a community with openings in both directions, so that the lists have something to show.
 * They go through openDirection like a member's own, with times counted back from the community's
 * clock.
 */
import { DU_DIRECTIONS, type DuDirection } from "@/core/ferry"
import type { Community } from "../../community"
import { HOUR_MS } from "../../time"
import { openDirection } from "./openings"

/**
 * A member may stand here only once across both directions, since a second entry would replace the
 * first. The hours set the order in the list: 4 hours ago comes before 27.
 */
const SAMPLES: Record<DuDirection, [memberId: string, hoursAgo: number, topic: string][]> = {
  mentor: [
    [
      "u-lu-yi-fan",
      4,
      "实验室里跑得好好的机器人，进了客户仓库为什么趴窝。头三个客户我都搞砸过，可以一个一个讲。",
    ],
    ["u-qiao-an-ran", 27, "和同学合伙之前，股权怎么分、散伙怎么算。趁你们还是朋友的时候来问。"],
    ["u-he-ting-lan", 52, "博士第四年课题做不出来，换还是熬？我换过一次，也熬过一次，两边的代价都记得。"],
    ["u-yao-jia-yi", 96, "想回县城教书又怕后悔的，来聊。工资条可以给你看，学生写的信也可以。"],
  ],
  mentee: [
    [
      "u-han-mu-yang",
      2,
      "大一，第一次期中考在班里倒数。想问后来还在做物理的人：你们当年是怎么知道自己行的？",
    ],
    [
      "u-ye-zhi-qiu",
      19,
      "作品集里全是老房子改造，没有一栋新楼。投设计院会不会吃亏，想请招过人的前辈翻一遍。",
    ],
    [
      "u-jiang-yu-bai",
      45,
      "法学博士明年毕业，教职和律所各开着一扇门。想听进了律所的人说说，还有没有时间写东西。",
    ],
    ["u-ruan-qing", 70, "实习半年，来访者的事总跟着我回宿舍。做助人工作的前辈，你们下班以后是怎么放下的？"],
  ],
}

export function sampleOpenings(community: Community) {
  for (const direction of DU_DIRECTIONS) {
    for (const [memberId, hoursAgo, topic] of SAMPLES[direction])
      openDirection(community, {
        memberId,
        direction,
        topic,
        updatedAt: community.clock.now() - hoursAgo * HOUR_MS,
      })
  }
}
