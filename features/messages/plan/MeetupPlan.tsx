import { useQuery, useQueryClient } from "@tanstack/react-query"
import { type ComponentType, useState } from "react"
import { useNow } from "@/ui/useNow"
import { useUnsent } from "@/ui/useUnsent"
import { refreshAll, type SentForm } from "@/ui/useWrite"
import { type DmOrigin, type DmThreadMeta, dmMetaQuery, everyDmMeta } from "../dm/thread"
import { AgreedBanner } from "./AgreedBanner"
import { DoneBanner } from "./DoneBanner"
import { draftAt, type MeetupCardProps, type PlanDraft, type ReviewDraft } from "./meetupCard"
import { PlanCard } from "./PlanCard"
import { PlanProposalBanner } from "./PlanProposalBanner"
import { type DmPlanState, meetupOf, planStateOf } from "./planState"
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
  /** Which plan they began to change. */
  editedPlan: "",
  draft: EMPTY_DRAFT,
  reviewDraft: { notes: "" } as ReviewDraft,
  isReflecting: false,
  hasNewBadge: false,
}
type Visit = typeof UNTOUCHED
/** And with which they have last done something. */
type Entry = { visits: ReadonlyMap<string | null, Visit>; touched: string | null }

const UNTOUCHED_PLAN: Entry = { visits: new Map(), touched: null }

const nameOfPlan = ({ meetupId, origin }: DmThreadMeta): string =>
  JSON.stringify([meetupId, origin && [origin.planVersion, meetupOf(origin)]])

/** Whether the meetup's card holds something that the member has begun, and neither sent nor closed. */
function isBegun(record: DmThreadMeta, visit: Visit, now: number): boolean {
  const { isEditing, draft, reviewDraft, isReflecting } = visit
  if (isEditing) return true
  const state = planStateOf(record, now)
  if (state === "none") return draft.place !== "" || draft.choice !== undefined
  if (state === "agreed-past") return reviewDraft.notes !== "" || reviewDraft.sentiment !== undefined
  return state === "reviewed" && isReflecting
}

type MeetupPlanProps = {
  conversationId: string
  thread: DmThreadMeta
  peerName: string
}

/** When and where the two members of a conversation meet, as one card. */
export function MeetupPlan({ thread, ...props }: MeetupPlanProps) {
  const { conversationId } = props
  const now = useNow()
  const [{ visits, touched }, form] = useUnsent<Entry>(`meetups ${conversationId}`, UNTOUCHED_PLAN)
  const [isTouchedNow, setIsTouchedNow] = useState(false)
  /** A change that failed in an earlier visit doesn't hide what the other has proposed since. */
  function visitIn(all: Entry["visits"], id: string | null): Visit {
    const visit = all.get(id) ?? UNTOUCHED
    const isSamePlan = isTouchedNow || visit.editedPlan === nameOfPlan(thread)
    return { ...visit, isEditing: visit.isEditing && isSamePlan }
  }
  function visitOf(id: string | null): Visit {
    const visit = visitIn(visits, id)
    return { ...visit, draft: draftAt(visit.draft, now) }
  }

  // The thread's record turns to another meetup once that is planned. Whoever has begun something about this one
  // finishes first: its own record is therefore read beside the thread's. A held copy wouldn't do, since it would neither
  // learn that the note is saved nor which version of the plan a refused write has to name.
  const { data: own } = useQuery({
    ...dmMetaQuery(conversationId, touched ?? undefined),
    enabled: touched !== null,
    initialData: () => (touched !== null && touched === thread.meetupId ? thread : undefined),
  })
  const isHeld = !!own && touched !== thread.meetupId && isBegun(own, visitOf(touched), now)
  const shown = isHeld ? own : thread
  const meetupId = isHeld ? touched : thread.meetupId

  function change(part: Partial<Visit>) {
    setIsTouchedNow(true)
    form.set(({ visits: all }) => ({
      visits: new Map(all).set(meetupId, { ...visitIn(all, meetupId), ...part }),
      touched: meetupId,
    }))
  }
  return (
    shown.origin && (
      <PlanOfOrigin
        thread={shown}
        origin={shown.origin}
        now={now}
        visit={visitOf(meetupId)}
        onChange={change}
        form={form}
        {...props}
      />
    )
  )
}

type PlanOfOriginProps = MeetupPlanProps & {
  origin: DmOrigin
  now: number
  visit: Visit
  onChange: (part: Partial<Visit>) => void
  form: SentForm
}

function PlanOfOrigin(props: PlanOfOriginProps) {
  const { conversationId, thread, peerName, origin, now, onChange, form } = props
  const { isEditing, isReflecting, ...visit } = props.visit
  const cache = useQueryClient()
  // For this visit only: the card that goes is also the way to change what the two have agreed on.
  const [reported, setReported] = useState<readonly string[]>([])
  const closeForm = () => onChange({ isEditing: false, draft: EMPTY_DRAFT })
  const planWrite = usePlanWrite({ conversationId, meetupId: thread.meetupId }, origin, {
    form,
    onWritten: closeForm,
  })

  const state = planStateOf(thread, now)
  const Card = isEditing && state !== "unlinked" ? PlanCard : CARDS[state]
  const planId = origin.planUgcTargetId
  const isReported = planId !== null && reported.includes(planId)
  const meetup = meetupOf(origin)

  function hideReported() {
    if (planId) setReported((others) => [...others, planId])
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
      onEdit={() => onChange({ isEditing: true, editedPlan: nameOfPlan(thread) })}
      onKeep={closeForm}
      {...visit}
      onDraft={(draft) => onChange({ draft })}
      planWrite={planWrite}
      form={form}
      onReviewDraft={(reviewDraft) => onChange({ reviewDraft })}
      onReviewed={onChange}
      onReflecting={(isOpen) => {
        if (isOpen !== isReflecting) onChange({ isReflecting: isOpen })
      }}
      reportId={!isReported && origin.planViewerIsAuthor === false ? planId : null}
      onReported={hideReported}
    />
  )
}
