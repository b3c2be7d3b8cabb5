/*
 * Shows each member this month's curator and theme and the next month's curator, and lets the
 * current curator set the theme. Reading is not passive: termOf gives a month to a host the first
 * time it is asked for, and from then on the term is kept in the community's state. What a viewer
 * gets is put together per request, so names and themes can be withheld without changing the
 * stored term.
 */
import { randomUUID } from "node:crypto"
import * as v from "valibot"
import type { CuratorRotation } from "@/features/cards/curator/curatorQuery"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import type { Member } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { isBlockedBetween, visibleTo } from "../safety/blocks"
import { type Term, termOf, terms } from "./terms"

const ThemeSchema = v.object({ theme: requiredText(200) })

const UNSEEN = { name: "一位同学", initials: "·", school: "圈内" }

/** A curator in shadow or across a block keeps the month, without a name. */
function curatorSeenBy(community: Community, viewer: Member, { curatorId }: Term) {
  const curator = visibleTo(viewer, community).find(({ id }) => id === curatorId)
  const { name, initials, school } = curator ? memberCard(curator) : UNSEEN
  // Compares ids instead of using the card found above, so it stays right when the curator is
  // shown as unnamed.
  return { name, initials, school, mine: curatorId === viewer.id }
}

const withoutInitials = ({ name, school, mine }: ReturnType<typeof curatorSeenBy>) => ({ name, school, mine })

function themeSeenBy(community: Community, viewer: Member, { curatorId, theme }: Term) {
  // Without a theme there is nothing to hide, so across a block an unset theme reads as empty and
  // not as hidden.
  const isHidden = !!theme && isBlockedBetween(community, viewer.id, curatorId)
  return {
    theme: isHidden ? "该主题已隐藏" : (theme?.text ?? ""),
    isUserAuthored: !!theme && !isHidden,
    viewerIsAuthor: curatorId === viewer.id,
    ugcTargetType: "curator_theme",
    ugcTargetId: theme?.id ?? "",
  }
}

function rotationSeenBy(community: Community, viewer: Member): CuratorRotation {
  // This month has to be asked for first, since months are given out in the order of the calls.
  // With hosts A and B who have not served, A gets this month and B, now waiting longer, the next.
  const [current, next] = [termOf(community), termOf(community, { monthsAhead: 1 })]
  if (!current || !next) return { current: null, next: null }
  return {
    current: {
      monthKey: current.monthKey,
      ...curatorSeenBy(community, viewer, current),
      ...themeSeenBy(community, viewer, current),
    },
    next: withoutInitials(curatorSeenBy(community, viewer, next)),
  }
}

const router = memberRouter()

router.get("/api/curator", (c) => c.json(rotationSeenBy(c.var.community, c.var.member)))

router.post("/api/curator", async (c) => {
  const { theme } = await readBody(c, ThemeSchema)
  const term = termOf(c.var.community)
  // Without any host the term is undefined, which equals no member's id, so everybody is refused.
  if (term?.curatorId !== c.var.member.id) throw refusal(403, "只有本月主理人可以定主题")
  // Changes the stored term itself. Each wording gets a new id, so the id of a replaced one no
  // longer leads to an author below.
  term.theme = { id: randomUUID(), text: theme }
  return c.json({ ok: true })
})

function sampleTheme(community: Community) {
  const term = termOf(community)
  const text = "你本来差一点就去做的那件事。带一样和它有关的东西来，我们围着桌子挨个讲。"
  if (term) term.theme = { id: randomUUID(), text }
}

export const curator: Feature = {
  endpoints: [router],
  defaultSteps: [sampleTheme],
  authors: {
    curator_theme: (community, themeId) =>
      [...terms(community).values()].find(({ theme }) => theme?.id === themeId)?.curatorId,
  },
  exportMember: (community, { id }) => ({
    curatorTerms: [...terms(community).values()].filter(({ curatorId }) => curatorId === id),
  }),
  // The months of a member who leaves become free, and termOf gives them out anew when they are
  // next asked for.
  forgetMember: (community, { id }) => deleteWhere(terms(community), ({ curatorId }) => curatorId === id),
}
