/*
 * Builds ready-made pods to show or measure with: a group that grew out of a shout, a room around
 * a shared tag, three matches at different stages and a crowded room. The builders call the
 * functions that found pods, shouts and matches, then change the returned objects in place. Times
 * are counted back from the community's clock, so the talk looks recent whenever a scene is
 * loaded.
 */
import type { Community } from "../../community"
import { requireKnownMember } from "../../http/context"
import { LIN } from "../../members/ids"
import { HOUR_MS, MINUTE_MS } from "../../time"
import { catchShout } from "../shouts/catchShout"
import { addShout, groupOf } from "../shouts/shouts"
import { matchOverTag, revealInMatch } from "./matches"
import { foundCodeRoom } from "./meetOverTag"
import { addPodMessage, type StoredPod, type StoredPodMessage } from "./pods"

/**
 * Minutes are counted back from now, so a larger number is an older line. A line without a kind is
 * plain text.
 */
type Line = [minutesAgo: number, authorId: string, content: string, kind?: StoredPodMessage["kind"]]

/** The pod began an hour before its first line. The first member has read up to their own last one. */
function fillWithTalk({ clock }: Community, pod: StoredPod, lines: readonly Line[]) {
  const now = clock.now()
  // The first line must be the oldest. In the music group it's 310 minutes old, so the pod dates
  // from 370 minutes ago; without lines it would be one hour old.
  pod.createdAt = now - (lines[0]?.[0] ?? 0) * MINUTE_MS - HOUR_MS
  // Messages that the founding left behind would otherwise be dated later than the talk below
  // them.
  for (const opening of pod.messages) opening.createdAt = pod.createdAt
  for (const [minutesAgo, authorId, content, kind = "text"] of lines) {
    // Whoever writes has read everything above, so their unread marks go before their own line is
    // added.
    for (const { unreadBy } of pod.messages) unreadBy.delete(authorId)
    addPodMessage(pod, { kind, authorId, content, createdAt: now - minutesAgo * MINUTE_MS })
  }
}

const RUAN = "u-ruan-qing"
const YAO = "u-yao-jia-yi"

export function musicGroup(community: Community) {
  const recruit = addShout(community, RUAN, {
    type: "find",
    body: "想凑一个只排三首歌的小乐队，排完就散。我弹吉他，缺人声和打节奏的，会拍箱鼓最好，会拍桌子也行。",
    whenText: "周日 15:00，两小时",
    targetCampus: "zur",
    venueId: "zur-arts-rehearsal",
    groupMode: true,
    sceneKey: "music",
    groupTitle: "音乐搭子 · 艺术教育中心排练室",
    minMembers: 3,
    maxMembers: 5,
  })
  for (const memberId of [YAO, LIN]) catchShout(community, recruit, memberId)
  const group = groupOf(community, recruit)
  // Without a group there is nothing to fill, and the shout keeps its own time.
  if (!group) return
  fillWithTalk(community, group, [
    [310, RUAN, "人齐得比我想的快。先各报一首想排的？别挑太难的，我横按还不稳。"],
    [295, YAO, "《送别》。带学生唱了六年，自己还没好好唱过一回。二声部我来写。"],
    [240, LIN, "我只会打节奏，不过很准，调电机练出来的。排练室我去约，要填几个人？"],
    [46, RUAN, "先填四个，万一还有人接住。"],
    [38, YAO, "谱子周六晚上发这里。林舟你那段只有沙锤，不许加花。"],
  ])
  // This must follow the talk, which is what moves the group's time back.
  recruit.createdAt = group.createdAt
}

const BAI = "u-bai-ning"
const SONG = "u-song-zhi-yao"
const ZHOU = "u-zhou-yu"
const EARLY_RISING = "早起"

export function codeRoom(community: Community) {
  const others = [BAI, SONG, ZHOU]
  for (const id of others) {
    const member = requireKnownMember(community, id)
    member.tags = [...member.tags, EARLY_RISING]
  }
  const room = foundCodeRoom(community, [LIN, ...others], EARLY_RISING, "early-risers")
  // Bai's line at 170 minutes says as much, so the room's state has to agree with the talk.
  room.revealedIds.add(BAI)
  fillWithTalk(community, room, [
    [1_620, ZHOU, "先对一下口径：几点算早起？我五点四十，不是自愿的。"],
    [1_590, BAI, "看季节。鸟几点起，我提前半小时。"],
    [1_500, LIN, "六点。那会儿湖上没风，是一天里唯一能测出干净数据的时候。"],
    [200, SONG, "坦白：我标这个暗号是许愿用的。有没有人愿意叫我一周？"],
    [170, BAI, "叫醒不管，但可以等你。我先亮身份了，省得你到了湖边认不出人。"],
    [95, BAI, "定了：周四 6:20 湖东岸石舫旁，看完鸟去吃第一笼包子。", "outcome"],
  ])
}

/** Each over a tag of the first member's that one other has: new, waiting for them, and mutual. */
export function sampleMatches(community: Community) {
  const matchedHoursAgo = (hours: number, peerId: string, tag: string) => {
    const match = matchOverTag(community, [LIN, peerId], tag)
    // The match is founded first and aged afterwards: 20 hours here puts it 20 hours before the
    // time it was given.
    match.createdAt -= hours * HOUR_MS
    return match
  }
  matchedHoursAgo(2, "u-lu-yi-fan", "机器人")
  revealInMatch(community, matchedHoursAgo(20, "u-he-ting-lan", "帆船"), "u-he-ting-lan")
  const mutual = matchedHoursAgo(75, "u-shen-zhi-xia", "AI Agent")
  // Both sides reveal themselves at the same moment, 5 hours ago, which falls well after the match
  // of 75 hours ago.
  for (const memberId of mutual.memberIds)
    revealInMatch(community, mutual, memberId, community.clock.now() - 5 * HOUR_MS)
}

/** 30 members and 50 messages, for measuring. */
export function crowdedPod(community: Community) {
  const members = [...community.members.values()].slice(0, 30)
  const room = foundCodeRoom(
    community,
    members.map(({ id }) => id),
    "满舱",
    "crowded",
  )
  for (const { id } of members.slice(15)) room.revealedIds.add(id)
  const lines = [...members, ...members]
    .slice(0, 50)
    .map(({ id, bio, seeks }, index): Line => [50 - index, id, (index < 30 ? bio : seeks) || "到。"])
  fillWithTalk(community, room, lines)
}
