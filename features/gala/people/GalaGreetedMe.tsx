/*
 * Draws the ledger of greetings: a headline and stage counts, then the blocks for received, sent
 * and mutual greetings that have something to show. Three person actions (waving back, asking to
 * meet and answering such a request) run separately, and their state is looked up by ticket id for
 * the person concerned. For mutual people, meetingState joins the recorded meetup with the state
 * of the request and of the answer. Opening profiles and conversations is left to the props.
 */
import { StyleSheet } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { Rows } from "@/ui/Rows"
import { useText } from "@/ui/texts/locale"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaPillButton } from "../look/GalaPillButton"
import { PanelLead } from "../look/PanelLead"
import { useIsBelow } from "../look/useIsBelow"
import type { GalaPanelProps } from "../panels/panelInputs"
import { LedgerBlock } from "./ledger/LedgerBlock"
import { ledgerTable } from "./ledger/ledgerTexts"
import { MutualCard } from "./ledger/MutualCard"
import { type MeetAnswer, meetingState } from "./ledger/meetingState"
import { ReceivedGreeting } from "./ledger/ReceivedGreeting"
import { SentGreetings } from "./ledger/SentGreetings"
import { StageStrip } from "./ledger/StageStrip"
import { usePersonAction } from "./usePersonAction"

/**
 * Named because headlineOf reads the same props as the component.
 */
type Props = GalaPanelProps<"greetedMe">

/**
 * The order is the priority, with greetings that wait for the member's reply first. With none
 * received, two mutual and three sent, the result is Mutual, not Waiting. The returned word
 * completes a text key in the title, so a new word needs a text of its own.
 */
function headlineOf({ greeted, mutualCount, sent }: Props) {
  if (greeted.length > 0) return "Incoming"
  if (mutualCount > 0) return "Mutual"
  return sent.length > 0 ? "Waiting" : "Empty"
}

/**
 * The surface sets these steps apart from those of the relay panel, which sends the same event.
 */
const trackStep = (step: string) => track(events.galaBeforeAction, { step, surface: "response_ledger" })

/** The member's greetings as one line, sent, received and mutual, with the next step for each person. */
export function GalaGreetedMe(props: Props) {
  // mutualCount and mutualPeople arrive separately. The headline, the stage strip and the count
  // line follow the number, while the cards and hasNobody follow the list.
  const { greeted, sent, mutualCount, mutualPeople, onOpen } = props
  const t = useText(ledgerTable)
  const isNarrow = useIsBelow(700)
  const waves = usePersonAction({ send: props.onWaveBack, failed: t("gala.greeted.waveFailed") })
  const requests = usePersonAction({ send: props.onMeet, failed: t("gala.connection.meetFailed") })
  // An action takes a single value here, so the chosen answer travels inside it and is taken out
  // again as the second argument.
  const answers = usePersonAction({
    send: (answer: MeetAnswer) => props.onRespondMeet(answer, answer.action),
    failed: t("gala.connection.respondFailed"),
  })
  // Nothing is drawn without the record. The return stands below the hooks so that their order
  // stays the same when the record arrives.
  if (props.isRecordMissing) return null

  const headline = headlineOf(props)
  // Greetings already sent don't count here. A member who has just sent some sees them listed and
  // is still offered the button, then worded as finding another person.
  const hasNobody = greeted.length === 0 && mutualPeople.length === 0
  // Used for sent greetings and mutual people. A received greeting calls onOpen directly and so
  // isn't counted as opening a connection.
  const openConnection = (ticketId: string) => {
    track(events.galaConnectionOpenProfile)
    onOpen(ticketId)
  }

  return (
    <GalaCard arc="blue" testID="gala-greeting-ledger">
      <PanelLead
        eyebrow={t("gala.greeted.workbenchKicker")}
        title={t(`gala.greeted.workbench${headline}`)}
        lead={t("gala.greeted.workbenchSub")}
        tone="blue"
      />
      <StageStrip
        counts={{ Sent: sent.length, Received: greeted.length, Mutual: mutualCount }}
        isNarrow={isNarrow}
      />
      {mutualCount > 0 && (
        <GalaCopy variant="small" tone="blue" bold>
          {t(mutualCount === 1 ? "gala.greeted.mutualCountOne" : "gala.greeted.mutualCount", {
            n: mutualCount,
          })}
        </GalaCopy>
      )}
      {greeted.length > 0 && (
        <LedgerBlock
          kicker={t("gala.greeted.kicker")}
          tone="red"
          title={t(greeted.length === 1 ? "gala.greeted.titleOne" : "gala.greeted.title", {
            n: greeted.length,
          })}
          sub={t("gala.greeted.sub")}
        >
          <Rows items={greeted} keyOf={({ ticketId }) => ticketId}>
            {(person) => (
              <ReceivedGreeting
                person={person}
                wave={waves.stateOf(person.ticketId)}
                isNarrow={isNarrow}
                onOpen={() => onOpen(person.ticketId)}
                onWaveBack={() => waves.run(person)}
              />
            )}
          </Rows>
        </LedgerBlock>
      )}
      {greeted.length === 0 && sent.length > 0 && <SentGreetings sent={sent} onOpen={openConnection} />}
      {hasNobody && headline === "Empty" && (
        <LedgerBlock title={t("gala.greeted.emptyTitle")} sub={t("gala.greeted.emptySub")} />
      )}
      {hasNobody && (
        <GalaPillButton
          tone="solid"
          label={t(sent.length > 0 ? "gala.greeted.findAnother" : "gala.greeted.findPeople")}
          description={t("gala.greeted.findPeople")}
          style={styles.find}
          onPress={() => {
            // Tracked before the callback, which may lead away from this panel.
            trackStep("signal")
            props.onFindPeople()
          }}
        />
      )}
      {mutualPeople.length > 0 && (
        <LedgerBlock
          kicker={t("gala.connection.kicker")}
          title={t("gala.connection.title")}
          sub={t("gala.connection.sub")}
        >
          {mutualPeople.map((person) => (
            <MutualCard
              key={person.ticketId}
              person={person}
              meeting={meetingState(
                person.meetup,
                requests.stateOf(person.ticketId),
                answers.stateOf(person.ticketId),
              )}
              phase={props.phase}
              onOpen={() => openConnection(person.ticketId)}
              onOpenConversation={() => props.onOpenConversation(person)}
              onMeet={() => requests.run(person)}
              onAnswer={(action) => {
                // The action becomes part of the step's name, so each kind of answer is counted by
                // itself.
                trackStep(`meet_${action}`)
                // The person's fields are spread in because the action needs the person as well as
                // the choice. The action comes last and so wins over a field of the same name.
                answers.run({ ...person, action })
              }}
            />
          ))}
        </LedgerBlock>
      )}
    </GalaCard>
  )
}

/**
 * Keeps the button at the width of its label instead of stretching it across the card.
 */
const styles = StyleSheet.create({
  find: { alignSelf: "flex-start" },
})
