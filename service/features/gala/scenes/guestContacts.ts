/*
 * Lets guests get in touch with one another in a scene: requests for help, bottles and a search
 * for company. Samples name people as the roster does, and `guest` turns a name into the id of the
 * member who lit it, so the guests must be admitted first. Requests and bottles are set back by
 * some hours, so that they don't all seem written at the scene's start.
 */
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { type GalaAidKey, galaAidPayload } from "@/features/gala/live/aid/aidRules"
import type { Community } from "../../../community"
import { HOUR_MS } from "../../../time"
import { addBottle, answerBottle } from "../../letters/bottles"
import { activateIntent } from "../../relays/intents"
import { addShout } from "../../shouts/shouts"
import { GALA_RELAY_ITEM } from "../relayItem"
import { ticketNamed } from "./admit"

type AidSample = { by: string; key: GalaAidKey; text: string; when?: string }
type BottleSample = { from: string; to: string; content: string; answer?: string }

const BEFORE_THE_EVENING: AidSample[] = [
  {
    by: "戚长风",
    key: "ride",
    text: "宁波过来，三点二十到南站。一个人一个箱子，车我叫，找两位分摊。",
    when: "28 日 15:30",
  },
  {
    by: "祝闻远",
    key: "room",
    text: "东门外订了个标间，空一张床。我不打呼，就是五点半要起来跑步。",
    when: "28 日一晚",
  },
  {
    by: "俞静姝",
    key: "bring",
    text: "谁家有折叠凳？我们班有位同学刚做完膝盖手术，合影时想让她坐着。",
    when: "开场前，签到台",
  },
  {
    by: "柯以宁",
    key: "find",
    text: "走完过欧盟器械注册的人。我只有三个问题，问完就放你去吃饭。",
    when: "茶歇",
  },
]

/**
 * These give no `when`, so they fit scenes on either side of the evening.
 */
const AT_ANY_TIME: AidSample[] = [
  { by: "蒲松亭", key: "bring", text: "想借九八年那本校友通讯录一观，只核一个人名的写法，当面翻完即还。" },
  { by: "常致远", key: "find", text: "懂羊的。不是玩笑，光伏板底下草长太快，我打算养六百只。" },
]

const BETWEEN_OTHERS: BottleSample[] = [
  {
    from: "霍启帆",
    to: "邢若楠",
    content: "接了父亲的厂第四年，老师傅还是只听他的。有人熬过这一段吗，后来是怎么变的？",
  },
  {
    from: "俞静姝",
    to: "蒲松亭",
    content: "每天陪别人的父母，自己的半年没回去看了。你上一次和家里好好吃饭是什么时候？",
    answer: "清明。母亲做了六个菜，我校了一下午稿。你这一问，我把票买了。",
  },
]

const WITH_LIN: BottleSample[] = [
  { from: "祝闻远", to: "林舟", content: "如果给你一整年，不用挣钱也不用交代，你会住到哪儿去，每天做什么？" },
  {
    from: "林舟",
    to: "戚长风",
    content: "样机在实验室里从不出错，一到现场就趴窝。你们第一次把东西交给真正的用户时，怕不怕？",
    answer: "怕。我在吊机底下守了九个通宵。别等它不出错，先让司机有你的电话。",
  },
]

function guest(community: Community, name: string): string {
  const { lighting } = ticketNamed(community, name)
  if (!lighting) throw new Error(`"${name}" has not lit their name.`)
  return lighting.memberId
}

function ask(community: Community, samples: AidSample[]) {
  // The first request is made 3 hours older, the second 6, the fourth 12. Every call counts from
  // the start again, so the two lists overlap in age when a scene uses both.
  for (const [index, { by, key, text, when }] of samples.entries()) {
    // A sample for which no payload comes back is passed over without an error.
    const payload = galaAidPayload(key, text, when, GALA_EVENT_ID)
    if (payload) addShout(community, guest(community, by), payload).createdAt -= (index + 1) * 3 * HOUR_MS
  }
}

function cast(community: Community, samples: BottleSample[]) {
  for (const [index, { from, to, content, answer }] of samples.entries()) {
    // The second bottle is 10 hours old and its answer 9: an answer comes an hour after its bottle
    // and so still lies in the past.
    const createdAt = community.clock.now() - (index + 1) * 5 * HOUR_MS
    const ends = { fromUserId: guest(community, from), toUserId: guest(community, to) }
    const bottle = addBottle(community, {
      ...ends,
      content,
      createdAt,
      context: { type: "gala", id: GALA_EVENT_ID },
    })
    if (answer) answerBottle(community, bottle, answer, createdAt + HOUR_MS)
  }
}

/**
 * Both take the same item and goal that a member's own request to the relay names, so they can
 * turn up as that member's candidates.
 */
function lookForCompany(community: Community) {
  const { itemId, title } = GALA_RELAY_ITEM
  for (const name of ["邢若楠", "常致远"])
    activateIntent(community, {
      memberId: guest(community, name),
      source: "tolva",
      itemId,
      title,
      goal: "go_together",
    })
}

/** Guests ask for help, cast bottles and look for company. */
export function guestsReachOut(community: Community) {
  ask(community, AT_ANY_TIME)
  cast(community, BETWEEN_OTHERS)
  lookForCompany(community)
}

export const guestsPlanTheirTrips = (community: Community) => ask(community, BEFORE_THE_EVENING)

/** One waits for Lin's answer, and one of Lin's own has been answered. */
export const linsBottles = (community: Community) => cast(community, WITH_LIN)
