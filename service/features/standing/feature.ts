/*
 * Joins titles, favours and credit to the service. Titles are kept by member id and favours under
 * keys of their own, both in the community's state, while credit is worked out when asked for. The
 * scene fills in samples; the endpoints, profiles and export read them, and forgetting a member
 * removes them.
 */
import type { TitlesRecord } from "@/core/queries/titles"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import { creditOf, creditPortraitOf } from "./creditPortrait"
import { type Favour, favours, helpGivenBy, titles } from "./standing"

const SAMPLE_FAVOURS: Favour[] = [
  { helperId: LIN, helpedId: "u-han-mu-yang", kind: "advice" },
  { helperId: XU, helpedId: "u-daniel-okafor", kind: "errand" },
  { helperId: XU, helpedId: "u-he-xiao-man", kind: "introduction" },
  { helperId: "u-lu-yi-fan", helpedId: LIN, kind: "advice" },
  { helperId: "u-lu-yi-fan", helpedId: "u-su-wan-qing", kind: "advice" },
  { helperId: "u-lu-yi-fan", helpedId: "u-zhou-yu", kind: "introduction" },
  { helperId: "u-fang-ji-ming", helpedId: "u-bai-ning", kind: "introduction" },
]

function membersOfStanding(community: Community) {
  // The keys come from the position in the list, so running this step again sets the same entries
  // and adds none.
  for (const [index, favour] of SAMPLE_FAVOURS.entries()) favours(community).set(`favour-${index}`, favour)
  titles(community)
    .set(LIN, { pinText: "早班瞭望员", isCurrent: true })
    .set(XU, { pinText: "城市领路人", isCurrent: true })
    .set("u-lu-yi-fan", { pinText: "首任领航员", isCurrent: false })
}

const router = memberRouter()

// A member without a title gets an explicit null, since JSON would leave out an undefined field.
router.get("/api/titles", (c) =>
  c.json({ title: titles(c.var.community).get(c.var.member.id) ?? null } satisfies TitlesRecord),
)

router.get("/api/credit", (c) => c.json(creditPortraitOf(c.var.community, c.var.member.id)))

/** What members have earned besides their invitations; the search and the profiles show it. */
export const standing: Feature = {
  endpoints: [router],
  // The credit fields are added only when members look at their own profile. For another viewer,
  // or none, the condition is false and spreading it adds nothing.
  profileFields: (community, { id }, viewer) => ({
    helped: helpGivenBy(community, id),
    title: titles(community).get(id),
    ...(viewer?.id === id && creditOf(community, id)),
  }),
  scenes: { standing: { steps: [membersOfStanding] } },
  defaultSteps: [membersOfStanding],
  exportMember: (community, { id }) => ({
    helped: helpGivenBy(community, id),
    title: titles(community).get(id) ?? null,
  }),
  // Returns how many records went, with favours removed on either side. With the samples,
  // forgetting Lin gives 3: a title, a favour done and a favour received.
  forgetMember: (community, { id }) =>
    Number(titles(community).delete(id)) +
    deleteWhere(favours(community), ({ helperId, helpedId }) => helperId === id || helpedId === id),
}
