/*
 * Puts one application at each of four stages into a community: draft, submitted, approved and
 * launched. They are written straight into the state, past the checks of the endpoints, because a
 * member's requests can't bring about the last two stages.
 */
import type { FleetApplication } from "@/features/fleet/application/fleetApplication"
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { DAY_MS, isoTime } from "../../time"
import { fleetApplications, SAMPLE_MASCOT_PATH } from "./applications"

/** The first member has a draft that is ready to submit; the second has yet to begin. */
export function sampleApplications(community: Community) {
  // Times count back from the community's clock, so the samples keep their age wherever that clock
  // is set.
  const daysAgo = (days: number) => isoTime(community.clock.now() - days * DAY_MS)
  // The type leaves out the picture, which the loop below adds to each. Within a sample the days
  // must fall from step to step, and updatedAt matches the last one: the launched sample goes 80,
  // 74, 66, 45, and was updated 45 days ago.
  const samples: Record<string, Omit<FleetApplication, "mascotImageUrl">> = {
    [LIN]: {
      status: "draft",
      school: "zu大学",
      program: "自动化系",
      className: "2025 级硕士 2 班",
      mascotName: "阿稳",
      mascotStory:
        "第一次联调，我们的双足机器人摇摇晃晃走了七步，有人说像企鹅。后来它摔了一整个学期，每次都被扶起来再走。阿稳就是它：走得不好看，但一直往前。",
      createdAt: daysAgo(6),
      updatedAt: daysAgo(2),
    },
    "u-shao-yi-ming": {
      status: "submitted",
      school: "北大",
      program: "MBA",
      className: "2025 级 P4 班",
      mascotName: "小班委",
      mascotStory: "开学拓展划船，我们班原地转了三圈，倒数第一。只有它从头到尾举着灯，坚称方向没错。",
      createdAt: daysAgo(9),
      submittedAt: daysAgo(3),
      updatedAt: daysAgo(3),
    },
    "u-fang-ji-ming": {
      status: "approved",
      school: "北大",
      program: "元培学院",
      className: "2023 级 3 班",
      mascotName: "冰糖",
      mascotStory: "大一冬天全班去湖上滑冰，会滑的只有两个人，其余的排成一队挪。那张合照后来成了群头像。",
      createdAt: daysAgo(30),
      submittedAt: daysAgo(21),
      approvedAt: daysAgo(12),
      updatedAt: daysAgo(12),
    },
    "u-lu-yi-fan": {
      status: "launched",
      school: "zu大学",
      program: "电子工程系",
      className: "2010 级 6 班",
      mascotName: "老灯",
      mascotStory:
        "宿舍熄灯以后，楼道里总有一盏应急灯陪我们焊板子。毕业这么多年，谁回北京，群里还是那句：灯给你留着。",
      createdAt: daysAgo(80),
      submittedAt: daysAgo(74),
      approvedAt: daysAgo(66),
      launchedAt: daysAgo(45),
      updatedAt: daysAgo(45),
    },
  }
  // Setting replaces whatever the member had. The picture is stored as a path, and the endpoint
  // makes it a full address when it answers.
  for (const [memberId, sample] of Object.entries(samples))
    fleetApplications(community).set(memberId, { ...sample, mascotImageUrl: SAMPLE_MASCOT_PATH })
}
