import { useQueryClient } from "@tanstack/react-query"
import type { ComponentType } from "react"
import { useHiddenItems } from "@/ui/useHiddenItems"
import { useNow } from "@/ui/useNow"
import { useUnsent } from "@/ui/useUnsent"
import { refreshAll } from "@/ui/useWrite"
import { type DmOrigin, type DmThreadMeta, dmMetaQuery, everyDmMeta } from "../dm/thread"
import { AgreedBanner } from "./AgreedBanner"
import { DoneBanner } from "./DoneBanner"
import type { MeetupCardProps, PlanDraft, ReviewDraft } from "./meetupCard"
import { PlanCard } from "./PlanCard"
import { PlanProposalBanner } from "./PlanProposalBanner"
import { type DmPlanState, isRelayPlan, meetupOf, planStateOf } from "./planState"
import { ReviewCard } from "./ReviewCard"
import { UnlinkedRelayNotice } from "./UnlinkedRelayNotice"
import { usePlanWrite } from "./usePlanWrite"

const CARDS: Record<DmPlanState, ComponentType<MeetupCardProps>> = {
  none: PlanCard,
  unlinked: UnlinkedRelayNotice,
  proposed: PlanProposalBanner,
  "agreed-future": AgreedBanner,
  "agreed-past": ReviewCard,
  reviewed: DoneBanner,
}

const EMPTY_DRAFT: PlanDraft = { place: "" }

/** What the member does in this visit with one of the conversation's meetups. */
const UNTOUCHED = {
  isEditing: false,
  draft: EMPTY_DRAFT,
  reviewDraft: { notes: "" } as ReviewDraft,
  hasNewBadge: false,
}
type Visit = typeof UNTOUCHED
type Visits = ReadonlyMap<string | null, Visit>

type MeetupPlanProps = {
  conversationId: string
  thread: DmThreadMeta
  /** As the screen's address names it; it tells which of the conversation's records is shown. */
  relayCaseId?: string
  peerName: string
}

/** When and where the two members of a conversation meet, as one card. */
export function MeetupPlan({ thread, ...props }: MeetupPlanProps) {
  // The record turns to the next meetup once that is planned. Whoever is noting how this one went finishes first.
  const [noted, setNoted] = useUnsent<DmThreadMeta | null>(`noted ${props.conversationId}`, null)
  const shown = noted && noted.meetupId !== thread.meetupId ? noted : thread
  return shown.origin && <PlanOfOrigin thread={shown} origin={shown.origin} onNoting={setNoted} {...props} />
}

type PlanOfOriginProps = MeetupPlanProps & {
  origin: DmOrigin
  /** Takes the record of the meetup that the member writes about, and null once they have done so. */
  onNoting: (thread: DmThreadMeta | null) => void
}

function PlanOfOrigin(props: PlanOfOriginProps) {
  const { conversationId, thread, relayCaseId, peerName, origin, onNoting } = props
  const cache = useQueryClient()
  const now = useNow()
  const { isHidden, hide } = useHiddenItems()
  const { meetupId } = thread
  // By meetup: the record can turn to another while the member writes.
  const [visits, setVisits] = useUnsent<Visits>(`meetups ${conversationId}`, new Map())
  const { isEditing, ...visit } = visits.get(meetupId) ?? UNTOUCHED
  const change = (part: Partial<Visit>) =>
    setVisits((all) => new Map(all).set(meetupId, { ...(all.get(meetupId) ?? UNTOUCHED), ...part }))
  const closeForm = () => change({ isEditing: false, draft: EMPTY_DRAFT })
  const planWrite = usePlanWrite({ conversationId, meetupId }, origin, closeForm)

  const state = planStateOf(thread, now)
  const Card = isEditing && state !== "unlinked" ? PlanCard : CARDS[state]
  const planId = origin.planUgcTargetId
  const isReported = planId !== null && isHidden("meetup_plan", planId)
  const meetup = meetupOf(origin)

  function edit() {
    if (isRelayPlan(origin)) return change({ isEditing: true })
    // Forgotten here only: what the service holds comes back with the next record, unless a new plan replaced it.
    cache.setQueryData(
      dmMetaQuery(conversationId, relayCaseId).queryKey,
      (record) => {
        if (!record?.origin) return record
        return { ...record, origin: { ...record.origin, agreedAt: null, agreedLocation: null } }
      },
      // Outdated, so that the thread asks for it when it is opened next.
      { updatedAt: 0 },
    )
  }

  function hideReported() {
    if (planId) hide("meetup_plan", planId)
    refreshAll(cache, [everyDmMeta(conversationId)])
  }

  return (
    <Card
      conversationId={conversationId}
      peerName={peerName}
      thread={thread}
      origin={origin}
      meetup={isReported ? { ...meetup, place: null } : meetup}
      now={now}
      isEditing={isEditing}
      onEdit={edit}
      onKeep={closeForm}
      {...visit}
      onDraft={(draft) => change({ draft })}
      planWrite={planWrite}
      onReviewDraft={(reviewDraft) => {
        change({ reviewDraft })
        onNoting(reviewDraft.notes ? thread : null)
      }}
      onReviewed={({ hasNewBadge }) => {
        change({ hasNewBadge })
        onNoting(null)
      }}
      reportId={!isReported && origin.planViewerIsAuthor === false ? planId : null}
      onReported={hideReported}
    />
  )
}
