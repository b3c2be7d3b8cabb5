import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { events, track } from "@/core/telemetry/track"
import { useText } from "@/ui/texts/locale"
import { FailureLine } from "../../look/FailureLine"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { GalaTag } from "../../look/GalaTag"
import { GOLD, LINE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { classColorOf } from "../../records/classes"
import type { GalaMutualPerson } from "../../records/me"
import { FIRST_ASK } from "../meetTexts"
import { GuestName } from "./GuestName"
import { ledgerTable } from "./ledgerTexts"
import type { MeetAnswer, MeetingState } from "./meetingState"

const ANSWERS = [
  ["accept", "solid"],
  ["decline", "outline"],
] as const

function meetLabel({ request, accepted, waiting, retry }: MeetingState, phase: GalaPhase) {
  if (request?.kind === "busy") return "meetBusy"
  if (accepted) return "meetAccepted"
  if (waiting) return "meetPending"
  return retry ? "meetRetry" : FIRST_ASK[phase]
}

type MutualCardProps = {
  person: GalaMutualPerson & { question: string | null }
  meeting: MeetingState
  phase: GalaPhase
  onOpen: () => void
  onOpenConversation: () => void
  onMeet: () => void
  onAnswer: (action: MeetAnswer["action"]) => void
}

export function MutualCard({ person, meeting, phase, ...on }: MutualCardProps) {
  const t = useText(ledgerTable)
  const { name, question, convId, meetup } = person
  const { request, answer, accepted, incoming, waiting, declined } = meeting
  const answering = answer?.kind === "busy" ? answer.input.action : undefined

  function ask(): void {
    track(events.galaConnectionMeet)
    if (meetup?.status !== "pending") on.onMeet()
  }

  return (
    <View style={[styles.card, { borderLeftColor: classColorOf(person) ?? GOLD }]}>
      <GuestName person={person} onPress={on.onOpen}>
        <GalaTag label={t("gala.greeted.mutualTag")} />
      </GuestName>
      {!!question && (
        <GalaCopy variant="small" numberOfLines={2}>
          {t("gala.connection.questionLead", { q: question })}
        </GalaCopy>
      )}
      {(incoming || accepted) && (
        <GalaCopy role="status" variant="small" tone={incoming ? "red" : "blue"} bold>
          {t(incoming ? "gala.connection.incomingMeet" : "gala.connection.meetAcceptedDetail", { name })}
        </GalaCopy>
      )}
      <Wrap>
        {!!convId && (
          <GalaPillButton
            label={t(accepted ? "gala.connection.openChat" : "gala.connection.question")}
            description={t("gala.connection.questionA11y", { name })}
            onPress={() => {
              track(events.galaConnectionOpenQuestion)
              on.onOpenConversation()
            }}
          />
        )}
        {incoming ? (
          ANSWERS.map(([action, tone]) => (
            <GalaPillButton
              key={action}
              tone={tone}
              label={t(
                answering === action ? "gala.connection.respondBusy" : `gala.connection.${action}Meet`,
              )}
              description={t(`gala.connection.${action}MeetA11y`, { name })}
              disabled={!!answering}
              onPress={() => on.onAnswer(action)}
            />
          ))
        ) : (
          <GalaPillButton
            tone={accepted ? "agreed" : "gold"}
            label={t(`gala.connection.${meetLabel(meeting, phase)}`)}
            description={t("gala.connection.meetA11y", { name })}
            busy={request?.kind === "busy"}
            disabled={waiting || accepted}
            onPress={ask}
          />
        )}
      </Wrap>
      <FailureLine>{request?.msg}</FailureLine>
      <FailureLine>{answer?.msg}</FailureLine>
      {declined && (
        <GalaCopy role="status" variant="small" tone="dim">
          {t("gala.connection.declinedDone")}
        </GalaCopy>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 12,
    paddingTop: 4,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderColor: LINE,
    borderRadius: 8,
  },
})
