import { shanghaiCalendar } from "@/core/shanghaiTime"
import type { VoyageReport } from "@/features/voyage/report/voyageReport"
import { SCHOOL_TONE } from "@/ui/palette"
import type { Community } from "../../community"
import type { VoyageMoment } from "../../featureHooks"
import type { Member } from "../../members/member"

type Kind = VoyageMoment["kind"]

/** The captain's word on each kind, the weightiest first. `who` names the others, the latest first. */
const SENTENCES: Record<Kind, (count: number, who: string) => string> = {
  badges: (count, who) => `你和${who}真的见了面，${count} 枚徽章我替你收在舱里。`,
  meetups: (count, who) => `约成了 ${count} 个局，对面是${who}。开口这件事，你已经不用我催了。`,
  bottlesAccepted: (count) => `${count} 只漂流瓶靠了岸。海这么大，偏偏是你接住了。`,
  convSurvived: (count, who) => `有 ${count} 段对话没停在寒暄上，你和${who}聊出了下文。`,
  expeditions: (count) => `你离开甲板 ${count} 回，用脚量了校园。鞋上的泥也算航迹。`,
  convStarted: (count, who) => `海图上多了 ${count} 条新航线，通向${who}。`,
  nightReplies: (count) => `夜深以后你还发出 ${count} 条消息。灯我给你留着，觉也要睡。`,
}

/** What counts as going ashore: something done with others, beyond talk. */
const LANDINGS: readonly Kind[] = ["badges", "meetups", "bottlesAccepted", "expeditions"]
const BETWEEN_SCHOOLS = { color: "#8a3d55", leanLabel: "两校之间，来往相当" }

/** Counted through the years, so that the one before is one less. */
function quarterOf(time: number): number {
  const { year, month } = shanghaiCalendar(time)
  return year * 4 + Math.floor((month - 1) / 3)
}

function namesOf(peers: Member[]): string {
  const names = peers
    .slice(0, 2)
    .map(({ name }) => name || "一位同学")
    .join("、")
  return peers.length > 2 ? `${names}等 ${peers.length} 人` : names
}

/** The colour of the school to which most of the quarter's company belongs. */
function hueOf(member: Member, peers: Member[]): VoyageReport["hue"] {
  if (peers.length === 0) return null
  const leading = [...SCHOOL_TONE].find(
    ([school]) => peers.filter((peer) => peer.school === school).length > peers.length / 2,
  )
  if (!leading) return BETWEEN_SCHOOLS
  const [school, color] = leading
  return { color, leanLabel: school === member.school ? "多在本校的近海" : "常往对岸去" }
}

/** The running quarter, and until something has happened in it the last one; null where both are empty. */
export function quarterReport(
  community: Community,
  member: Member,
  allMoments: VoyageMoment[],
): VoyageReport | null {
  const running = quarterOf(community.clock.now())
  const quarter = allMoments.some(({ at }) => quarterOf(at) === running) ? running : running - 1
  const moments = allMoments
    .filter(({ at }) => quarterOf(at) === quarter)
    .sort((one, other) => other.at - one.at)
  if (moments.length === 0) return null

  const peersOf = (some: VoyageMoment[]) =>
    [...new Set(some.map(({ peerId }) => peerId))].flatMap((id) => community.members.get(id ?? "") ?? [])
  const tallies = Object.entries(SENTENCES).flatMap(([kind, sentence]) => {
    const ofKind = moments.filter((moment) => moment.kind === kind)
    return ofKind.length > 0
      ? { kind, count: ofKind.length, text: sentence(ofKind.length, namesOf(peersOf(ofKind))) }
      : []
  })
  const narrative = tallies.map(({ text }) => text)
  const landings = moments.filter(({ kind }) => LANDINGS.includes(kind)).length
  return {
    quarterKey: `${Math.floor(quarter / 4)}-Q${(quarter % 4) + 1}`,
    headline: landings > 0 ? { label: "次靠岸", value: landings } : null,
    hue: hueOf(member, peersOf(moments)),
    narrative,
    posterNarrative: narrative.slice(0, 3),
    metrics: Object.fromEntries(tallies.map(({ kind, count }) => [kind, count])),
  }
}
