import { useQueryClient } from "@tanstack/react-query"
import { type ComponentType, useState } from "react"
import { useHiddenItems } from "@/ui/useHiddenItems"
import { useNow } from "@/ui/useNow"
import { useUnsent } from "@/ui/useUnsent"
import { refreshAll } from "@/ui/useWrite"
import { type DmOrigin, type DmThreadMeta, dmMetaQuery, everyDmMeta } from "../dm/thread"
import { AgreedBanner } from "./AgreedBanner"
import { DoneBanner } from "./DoneBanner"
import type { MeetupCardProps, PlanDraft } from "./meetupCard"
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

type MeetupPlanProps = {
  conversationId: string
  thread: DmThreadMeta
  /** As the screen's address names it; it tells which of the conversation's records is shown. */
  relayCaseId?: string
  peerName: string
}

/** When and where the two members of a conversation meet, as one card. */
export function MeetupPlan({ thread, ...props }: MeetupPlanProps) {
  return thread.origin && <PlanOfOrigin thread={thread} origin={thread.origin} {...props} />
}

function PlanOfOrigin(props: MeetupPlanProps & { origin: DmOrigin }) {
  const { conversationId, thread, relayCaseId, peerName, origin } = props
  const cache = useQueryClient()
  const now = useNow()
  const [isEditing, setIsEditing] = useUnsent(`plan is open ${conversationId}`, false)
  const { isHidden, hide } = useHiddenItems()
  const [draft, setDraft] = useUnsent(`plan ${conversationId}`, EMPTY_DRAFT)
  const [hasNewBadge, setHasNewBadge] = useState(false)
  const closeForm = () => {
    setIsEditing(false)
    setDraft(EMPTY_DRAFT)
  }
  const planWrite = usePlanWrite(conversationId, origin, closeForm)

  const state = planStateOf(thread, now)
  const Card = isEditing && state !== "unlinked" ? PlanCard : CARDS[state]
  const planId = origin.planUgcTargetId
  const isReported = planId !== null && isHidden("meetup_plan", planId)
  const meetup = meetupOf(origin)

  function edit() {
    if (isRelayPlan(origin)) return setIsEditing(true)
    // Forgotten here only: what the service holds comes back with the next record, unless a new plan replaced it.
    cache.setQueryData(dmMetaQuery(conversationId, relayCaseId).queryKey, (record) => {
      if (!record?.origin) return record
      return { ...record, origin: { ...record.origin, agreedAt: null, agreedLocation: null } }
    })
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
      draft={draft}
      onDraft={setDraft}
      planWrite={planWrite}
      hasNewBadge={hasNewBadge}
      onNewBadge={() => setHasNewBadge(true)}
      reportId={!isReported && origin.planViewerIsAuthor === false ? planId : null}
      onReported={hideReported}
    />
  )
}
