/*
 * Fills a community with three whispers, one for each stage of consent: the writer alone, nobody,
 * and both, which unlocks it.
 */
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { HOUR_MS } from "../../time"
import { addWhisper } from "./whispers"

const SAMPLES = [
  {
    fromUserId: "u-han-mu-yang",
    toUserId: LIN,
    hoursAgo: 5,
    revealed: ["u-han-mu-yang"],
    body: "开放日那天我问了一个特别傻的问题，你蹲下来讲了十分钟。本来已经在看转系的表了，现在想再学一年试试。",
  },
  {
    fromUserId: LIN,
    toUserId: XU,
    hoursAgo: 31,
    revealed: [],
    body: "早市那部片子，收摊以后空镜头多留的那几秒，别听他们的，不要剪。",
  },
  {
    fromUserId: "u-gu-si-yuan",
    toUserId: LIN,
    hoursAgo: 140,
    revealed: ["u-gu-si-yuan", LIN],
    body: "上周四把你们的小船从湖边拖进棚里的是我。模式说夜里有七级风，难得它报准了一次。",
  },
]

export function sampleWhispers(community: Community) {
  for (const { hoursAgo, revealed, ...whisper } of SAMPLES) {
    const createdAt = community.clock.now() - hoursAgo * HOUR_MS
    // A fresh set for each run keeps later reveals out of SAMPLES. Adding directly, without the
    // endpoint, sends no arrival notice.
    addWhisper(community, { ...whisper, createdAt, revealedBy: new Set(revealed) })
  }
}
