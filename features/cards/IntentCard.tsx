/*
 * Picks the card that goes with a chat reply and loads its code on demand. While the reply
 * streams, `ComingIntentCard` preloads the likely card; afterwards `IntentCard` asks in turn
 * whether the card is meant for this member, whether a lock holds it back and whether people
 * already found may show in spite of the lock. Both resolve the kind through `cardKindOf`, so
 * without a lock the card shown is the one preloaded.
 */
import { useQuery } from "@tanstack/react-query"
import { type ComponentType, useEffect, useSyncExternalStore } from "react"
import { View } from "react-native"
import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMatches } from "@/core/chat/messages"
import { useMembersWith } from "@/core/queries/members"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { usePortraitPct, useUserKind } from "@/core/queries/portraitPct"
import { events, track } from "@/core/telemetry/track"
import { reloadPage } from "@/platform/page"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { loadOnDemand, PartFailed } from "@/ui/LoadOnDemand"
import { nextPortraitStep } from "@/ui/portraitCompletion"
import { useOwnTexts } from "@/ui/texts/locale"
import { CARD_KINDS, isMeantFor, lockOn } from "./cardKinds"
import type { TurnOfCard } from "./kit/turnOfCard"
import { useIsWrittenIn } from "./kit/writtenIn"
import { LockedCardImpl } from "./locks/LockedCard"
import type { Lock } from "./locks/locks"
import { peopleFoundFor } from "./match/people"
import { loadReadingCards, missingReader } from "./sentenceReader"

/**
 * `preload` starts the import without rendering. All cards take the same props, the reply's turn,
 * so the caller need not know which one it draws.
 */
type CardOnDemand = ComponentType<TurnOfCard> & { preload: () => void }

/**
 * The `Record` type demands an entry for each intent, so a new kind fails to compile until it is
 * given a card or an explicit `undefined`, which draws nothing. Entries that go through
 * `loadReadingCards` share that one loader, while the others import their own module.
 */
const CARDS: Readonly<Record<IntentKind, CardOnDemand | undefined>> = {
  // The chat itself asks on.
  profile_build: undefined,
  briefing: loadOnDemand(async () => (await import("./briefing/BriefingCard")).BriefingCardImpl),
  broker_online: loadOnDemand(async () => (await import("./brokers/BrokerOnlineCard")).BrokerOnlineCardImpl),
  credit: loadOnDemand(async () => (await import("./credit/CreditCard")).CreditCardImpl),
  events_related: loadOnDemand(
    async () => (await import("./relatedEvents/EventsRelatedCard")).EventsRelatedCardImpl,
  ),
  fate: loadOnDemand(async () => (await loadReadingCards()).FateCardImpl),
  partner: loadOnDemand(async () => (await import("./partner/PartnerGuideCard")).PartnerGuideCardImpl),
  pop_quiz: loadOnDemand(async () => (await import("./popQuiz/PopQuizCard")).PopQuizCardImpl),
  proximity: loadOnDemand(async () => (await import("./proximity/ProximityCard")).ProximityCardImpl),
  shadow: loadOnDemand(async () => (await import("./shadow/ShadowCard")).ShadowCardImpl),
  trait: loadOnDemand(async () => (await import("./trait/TraitCard")).TraitCardImpl),
  weekly_recap: loadOnDemand(async () => (await import("./weeklyRecap/WeeklyRecapCard")).WeeklyRecapCardImpl),
  match: loadOnDemand(async () => (await loadReadingCards()).MatchCardImpl),
  idea: loadOnDemand(async () => (await loadReadingCards()).IdeaCardImpl),
  idea_browse: loadOnDemand(async () => (await import("./pool/IdeaBrowseCard")).IdeaBrowseCardImpl),
  bounty: loadOnDemand(async () => (await loadReadingCards()).BountyCardImpl),
  secretary: loadOnDemand(async () => (await loadReadingCards()).SecretaryCardImpl),
  whisper: loadOnDemand(async () => (await import("./whisper/WhisperCard")).WhisperCardImpl),
  du: loadOnDemand(async () => (await import("./ferry/DuMentorCard")).DuMentorCardImpl),
  direct_meetup: loadOnDemand(async () => (await loadReadingCards()).DirectMeetupCardImpl),
  opener: loadOnDemand(async () => (await loadReadingCards()).OpenerCardImpl),
  intro: loadOnDemand(async () => (await loadReadingCards()).IntroCardImpl),
  meetup: loadOnDemand(async () => (await loadReadingCards()).GroupMeetupCardImpl),
  near_miss: loadOnDemand(async () => (await import("./nearMiss/NearMissCard")).NearMissCardImpl),
  memo: loadOnDemand(async () => (await loadReadingCards()).MemoCardImpl),
  event_recap: loadOnDemand(async () => (await import("./eventRecap/EventRecapCard")).EventRecapCardImpl),
  annual_dinner: loadOnDemand(async () => (await import("./dinner/AnnualDinnerCard")).AnnualDinnerCardImpl),
  disagree: loadOnDemand(async () => (await import("./stance/DisagreeCard")).DisagreeCardImpl),
  mind_change: loadOnDemand(async () => (await import("./stance/MindChangeCard")).MindChangeCardImpl),
  silent_answer: loadOnDemand(async () => (await import("./silence/SilentAnswerCard")).SilentAnswerCardImpl),
  fake_asleep: loadOnDemand(async () => (await import("./silence/FakeAsleepCard")).FakeAsleepCardImpl),
  time_capsule: loadOnDemand(async () => (await import("./capsule/TimeCapsuleCard")).TimeCapsuleCardImpl),
  annual_snapshot: loadOnDemand(
    async () => (await import("./snapshot/AnnualSnapshotCard")).AnnualSnapshotCardImpl,
  ),
  badges: loadOnDemand(async () => (await import("./badges/BadgesCard")).BadgesCardImpl),
  curator: loadOnDemand(async () => (await import("./curator/CuratorCard")).CuratorCardImpl),
  rehearsal: loadOnDemand(async () => (await import("./guidance/RehearsalCard")).RehearsalCardImpl),
  regret: loadOnDemand(async () => (await import("./guidance/RegretCard")).RegretCardImpl),
}

/**
 * Merely an extra during streaming, so a failed load leaves the place empty.
 */
const ComingInvitation = loadOnDemand(async () => (await loadReadingCards()).ComingInvitation, {
  Failure: () => null,
})

/**
 * An empty list has length 0 and keeps the intent's own card; one person found is enough to turn a
 * kind that gives way into `match`.
 */
const cardKindOf = (intent: IntentKind, matches: ChatMatches | undefined): IntentKind =>
  CARD_KINDS[intent].givesWayToPeople && matches?.items?.length ? "match" : intent

type IntentCardProps = TurnOfCard & { kind: IntentKind }

/** Stands in the card's place while the reply streams, and fetches what it will need meanwhile. */
export function ComingIntentCard({ kind, ...turn }: IntentCardProps) {
  const cardKind = cardKindOf(kind, turn.matches)
  // Matches may arrive while the reply streams. The kind then changes to `match`, and the effect
  // runs again to fetch that card as well.
  useEffect(() => void CARDS[cardKind]?.preload(), [cardKind])
  // The need goes in as a flag because a hook may not be called conditionally.
  useMembersWith(turn.personId, !!CARD_KINDS[cardKind].needsDirectory)
  return cardKind === "direct_meetup" && <ComingInvitation {...turn} />
}

/** The card that turns a finished reply into something to do, if the member's intent calls for one. */
export function IntentCard({ kind, ...turn }: IntentCardProps) {
  // The hooks stand above the early returns, as their order must be the same in every render.
  const pct = usePortraitPct()
  const userKind = useUserKind()
  const [isWrittenIn] = useIsWrittenIn()
  // Runs for a card that is refused or locked too, so the event counts intents rather than cards
  // shown. With `kind` as its dependency, further renders of the same intent do not repeat it.
  useEffect(() => {
    track(events.intentTrigger, { kind })
  }, [kind])

  if (!isMeantFor(kind, userKind)) return null
  // While the profile is on its way every card is open, and no lock may take what was written meanwhile.
  const lock = isWrittenIn ? undefined : lockOn(kind, userKind, pct)
  // Those who have been found can be invited without the card that is still locked.
  const showsPeople = lock && peopleFoundFor(turn).length > 0
  if (lock && !showsPeople) return <LockedBy lock={lock} pct={pct} />
  // Under a lock, found people lead to `match` whether or not the kind is marked as giving way. An
  // opener at 14 percent whose reply has found someone thus shows that person instead of the lock.
  const Card = CARDS[showsPeople ? "match" : cardKindOf(kind, turn.matches)]
  // This tests the intent, not the resolved kind: an intent that gave way to `match` has people by
  // then, while a plain `match` may come without any matches.
  if (!Card || (kind === "match" && !turn.matches)) return null
  // A card that throws while rendering is caught here and does not take the surrounding chat down
  // with it.
  return (
    <ErrorCatcher>
      <View testID="intent-card">
        <Card {...turn} />
      </View>
    </ErrorCatcher>
  )
}

/** Below a reply without a card, which may lack it only because nothing could read the question. */
export function UnreadQuestion() {
  // Both functions are handed over unbound, so they must work without `this`; `subscribe` should
  // also stay the same function, or React subscribes anew.
  const isMissing = useSyncExternalStore(missingReader.subscribe, missingReader.get)
  // Where the platform offers no `reloadPage`, nothing is shown, as the retry would have nothing
  // to call.
  return isMissing && reloadPage && <PartFailed onRetry={reloadPage} />
}

/**
 * Stands in while the profile loads, if it fails to load, and when it has no next step to name.
 */
const ANY_STEP = ["补名片、做人格测评", "Fill in your card and take persona tests"] as const

function LockedBy({ lock, pct }: { lock: Lock; pct: number }) {
  // A profile fetched within the last minute is used as it is, so several locked cards in one chat
  // need not ask again. Without retries, a failure settles on the general step at once.
  const { data: profile } = useQuery({ ...ownProfileQuery(), staleTime: 60_000, retry: false })
  const step = (profile && nextPortraitStep(profile)?.step) ?? ANY_STEP
  // The step and the lock's words arrive as language pairs and are known only at render, so they
  // are resolved here and not from a constant table.
  const t = useOwnTexts({ feature: lock.feature, step, why: lock.why })
  return (
    <LockedCardImpl
      feature={t.feature}
      hint={`${t.step} → ${t.why}`}
      threshold={lock.threshold}
      current={pct}
    />
  )
}
