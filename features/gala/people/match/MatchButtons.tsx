/*
 * Renders the actions for one suggested guest, from the greeting to the next match. Labels, busy
 * marks and disabled states are derived from the standing that useMatchRelations builds, and
 * presses go either to that standing's own greet and plan or to the panel's callbacks. The meeting
 * button needs a mutual relation, whereas the lamp is offered while there is no relation at all.
 */
import type { GalaPhase } from "@/core/gala/clock"
import { events, track } from "@/core/telemetry/track"
import { useText } from "@/ui/texts/locale"
import { GalaPillButton } from "../../look/GalaPillButton"
import { Wrap } from "../../look/Wrap"
import type { GalaPanelProps } from "../../panels/panelInputs"
import type { GalaTicket } from "../../records/wall"
import { GuestLamp } from "../GuestLamp"
import { FIRST_ASK } from "../meetTexts"
import { matchTable } from "./matchTexts"
import { trackDeskStep } from "./trackDeskStep"
import type { MatchStanding } from "./useMatchRelations"

/**
 * A known relation outranks a greeting under way, so "greetBusy" shows just for a guest without
 * one. Whatever is not mutual reads as sent.
 */
function greetLabel({ relation, isGreeting }: MatchStanding) {
  if (relation) return relation.state === "mutual" ? "gala.match.continueQuestion" : "gala.match.sent"
  return isGreeting ? "gala.person.greetBusy" : "gala.person.greet"
}

/**
 * The order matters: an invitation to the member can be pending too, and { isAsked: true,
 * meetupStatus: "pending" } must give "meetAsked", the label that leads to answering. A status
 * other than accept or pending falls through to the first request, "meetLive" in the live phase,
 * and so can be asked again.
 */
function planLabel({ relation, isPlanning }: MatchStanding, mode: GalaPhase) {
  if (relation?.isAsked) return "meetAsked"
  if (relation?.meetupStatus === "accept") return "meetAccepted"
  if (relation?.meetupStatus === "pending") return "meetPending"
  return isPlanning ? "meetBusy" : FIRST_ASK[mode]
}

type MatchButtonsProps = Pick<
  GalaPanelProps<"dailyMatch">,
  "onOpenConversation" | "onOpenProfile" | "onSparkConversation" | "onAnswerInvitation"
> & {
  ticket: GalaTicket
  standing: MatchStanding
  mode: GalaPhase
  /** Absent where there is only one match. */
  onNext?: () => void
}

export function MatchButtons({ ticket, standing, mode, onNext, ...on }: MatchButtonsProps) {
  const t = useText(matchTable)
  const { name } = ticket
  const { relation } = standing
  const plan = planLabel(standing, mode)
  const planA11y = mode === "after" ? "gala.connection.meetA11y" : "gala.match.planMeetA11y"
  // Wraps a press so that the desk step is recorded before the action runs. The meeting button
  // stays outside it because it sends its own event.
  const tracked = (act: () => void) => () => {
    trackDeskStep("people")
    act()
  }

  // A mutual relation can lack a convId. Pressing then greets again, and the reply may bring the
  // id that opens the conversation next time.
  function greetOrTalk(): void {
    if (relation?.state === "mutual" && relation.convId) on.onOpenConversation(relation.convId, ticket)
    else standing.greet()
  }

  return (
    <Wrap>
      <GalaPillButton
        tone="solid"
        label={t(greetLabel(standing))}
        description={t("gala.person.greetA11y", { name })}
        busy={standing.isGreeting}
        disabled={relation?.state === "sent"}
        onPress={tracked(greetOrTalk)}
      />
      {relation?.state === "mutual" && (
        <GalaPillButton
          tone={plan === "meetAccepted" ? "agreed" : "gold"}
          label={t(`gala.connection.${plan}`)}
          description={t(plan === "meetAsked" ? "gala.connection.meetAskedA11y" : planA11y, {
            name,
          })}
          busy={standing.isPlanning}
          disabled={plan !== FIRST_ASK[mode] && plan !== "meetAsked"}
          onPress={() => {
            // Answering returns early, so "plan_meet" is counted just for invitations that the
            // member sends.
            if (plan === "meetAsked") return on.onAnswerInvitation()
            track(events.galaBeforeAction, { step: "plan_meet", surface: "pre_match_relationship" })
            standing.plan()
          }}
        />
      )}
      {!relation && <GuestLamp ticket={ticket} onConversation={on.onSparkConversation} />}
      <GalaPillButton
        label={t("gala.match.open")}
        description={t("gala.match.openA11y", { name })}
        onPress={tracked(() => on.onOpenProfile(ticket))}
      />
      {onNext && (
        <GalaPillButton
          tone="text"
          label={t("gala.match.next")}
          description={t("gala.match.nextA11y")}
          takesFastTaps
          onPress={tracked(onNext)}
        />
      )}
    </Wrap>
  )
}
