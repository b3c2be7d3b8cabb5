/*
 * Works out which next steps the viewer has with this guest and shows how a greeting or a coffee
 * invitation went. A relationship brings chat and coffee; without one, a guest with a user id can
 * be greeted; a viewer who isn't signed in is offered the way to sign in. Progress comes from
 * useGreeting and usePersonAction, and the invitation's is read together with the meetup stored on
 * the relationship. Opening a chat or answering an invitation closes the sheet before the parent's
 * callback runs.
 */
import { StyleSheet } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { openProfile } from "@/ui/navigation"
import { FailureLine } from "../look/FailureLine"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { Wrap } from "../look/Wrap"
import { usePersonAction } from "../people/usePersonAction"
import type { GalaMutualPerson } from "../records/me"
import { awaitsAnswer } from "../rules/meetings"
import { useGalaText } from "../texts/galaText"
import type { PersonSheetProps } from "./personSheetProps"
import { useGreeting } from "./useGreeting"

/**
 * Needs an entry for each state the greeting can be in. "failed" leaves the button live, so its
 * label is the way to try again, while "sent" and "already" disable it and bring up a note.
 */
const GREETING_LABELS = {
  idle: "gala.person.greet",
  busy: "gala.person.greetBusy",
  sent: "gala.person.greetSent",
  already: "gala.person.greetAlready",
  failed: "gala.person.greetRetry",
} as const

/** The foot of the person sheet: what the viewer can do next, and how it went. */
export function PersonActions(props: PersonSheetProps) {
  const { person, authed, phase, myTicketId, relationship, sparkLamp, onClose } = props
  const t = useGalaText()
  const trackStep = (step: string, more?: { ok: boolean }) =>
    track(events.galaPhaseAction, { phase, step, surface: "person_sheet", ...more })
  // This hook and the next run on each render, even when no button uses them, since React needs
  // the same hooks in the same order.
  const greeting = useGreeting(person, phase, props.onProgressChange)
  const meet = usePersonAction({
    async send(other: GalaMutualPerson) {
      // Stays false unless onMeet resolves, so a rejected invitation is reported with ok: false.
      // There is no catch: the error has to travel on to usePersonAction, which turns it into the
      // message for FailureLine.
      let ok = false
      try {
        // The await matters: without it the step would be reported as a success before the request
        // had ended, and a rejection would come too late to change that.
        await props.onMeet(other)
        ok = true
      } finally {
        trackStep("person_coffee", { ok })
      }
    },
    failed: t("gala.person.coffeeFailed"),
  })
  // Progress is filed under the ticketId of the relationship that was run, yet looked up by
  // person.id. Both must name the same ticket, or neither the busy state nor a failure would show
  // here.
  const meeting = meet.stateOf(person.id)

  const { name, classLabel } = person
  const isOtherGuest = authed && person.lit && person.id !== myTicketId
  // Undefined for the viewer's own ticket, for a guest who hasn't checked in and for a viewer who
  // isn't signed in, so the greeting and profile buttons need to test only this. Another
  // checked-in guest without a user id gets the notOnboard note instead.
  const userId = isOtherGuest ? person.userId : undefined
  const isGreeted = greeting.state === "sent" || greeting.state === "already"
  const meetupStatus = relationship?.meetup?.status
  // A finished run counts at once, before refreshed data brings the meetup: "done" with no status
  // yet already shows the pending tag in place of the button. With any other status and no
  // finished run, the coffee button stays available.
  const isInvited = meeting?.kind === "done" || meetupStatus === "pending" || meetupStatus === "accept"
  // Null stands for no relationship as well as for no meetup. When an answer is awaited, the
  // button for giving it replaces the invitation tag.
  const isAsked = awaitsAnswer(relationship?.meetup ?? null)
  return (
    <>
      <Wrap>
        {!!relationship?.convId && (
          <GalaBtn
            tone="solid"
            label={t("gala.person.directChat")}
            a11y={t("gala.person.directChatA11y", { name })}
            style={styles.action}
            onPress={() => {
              trackStep("person_chat")
              onClose()
              props.onOpenConversation(relationship)
            }}
          />
        )}
        {relationship && isAsked && (
          <GalaBtn
            label={t("gala.person.coffeeAsked")}
            a11y={t("gala.person.coffeeAskedA11y", { name })}
            style={styles.action}
            onPress={() => {
              onClose()
              props.onAnswerInvitation()
            }}
          />
        )}
        {relationship && isInvited && !isAsked && (
          <GalaTag
            tone="gold"
            label={t(meetupStatus === "accept" ? "gala.person.coffeeAccepted" : "gala.person.coffeePending")}
          />
        )}
        {relationship && !isInvited && (
          <GalaBtn
            label={t(meeting?.kind === "busy" ? "gala.person.coffeeBusy" : "gala.person.coffee")}
            a11y={t("gala.person.coffeeA11y", { name })}
            busy={meeting?.kind === "busy"}
            style={styles.action}
            onPress={() => meet.run(relationship)}
          />
        )}
        {!!userId && !relationship && (
          <>
            <GalaBtn
              tone={isGreeted ? "ghost" : "solid"}
              label={t(GREETING_LABELS[greeting.state])}
              a11y={t("gala.person.greetA11y", { name })}
              busy={greeting.state === "busy"}
              disabled={isGreeted}
              style={styles.action}
              onPress={greeting.send}
            />
            {sparkLamp}
          </>
        )}
        {!!userId && (
          <GalaBtn
            label={t("gala.person.openProfile")}
            a11y={t("gala.person.openProfileA11y", { name })}
            style={styles.action}
            onPress={() => openProfile(userId, { from: "gala" })}
          />
        )}
        {!authed && person.lit && (
          <GalaBtn
            tone="solid"
            label={t("gala.person.greetAfterLogin")}
            a11y={t("gala.person.greetAfterLoginA11y", { name })}
            style={styles.action}
            onPress={() => props.onSignIn(person)}
          />
        )}
        <GalaBtn label={t("gala.common.gotIt")} style={styles.action} onPress={onClose} />
      </Wrap>
      {isGreeted && (
        <GalaCopy role="status" variant="small" tone="dim">
          {t(greeting.state === "sent" ? "gala.person.greetSentNote" : "gala.person.greetAlreadyNote")}
        </GalaCopy>
      )}
      <FailureLine>{meeting?.msg}</FailureLine>
      {isOtherGuest && !userId && (
        <GalaCopy variant="small" tone="dim">
          {t("gala.person.notOnboard", { classLabel })}
        </GalaCopy>
      )}
    </>
  )
}

/**
 * Buttons on a row share its spare width, while the invitation tag goes without this style and
 * keeps its own size.
 */
const styles = StyleSheet.create({ action: { flexGrow: 1 } })
