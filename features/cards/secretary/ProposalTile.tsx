/*
 * Shows one proposal: who it is to or from, its status and topic, and a button for each proposed
 * time. What can be pressed depends on the direction and the status. Only the receiver of a
 * pending proposal can choose a time, while either side can end it. Once a time is chosen and a
 * conversation exists, a button leads to the thread. Presses on a time or on the ending button go
 * to the parent, which does the writing.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { type SecretaryProposal, secretaryQuery } from "@/core/queries/secretary"
import { events, track } from "@/core/telemetry/track"
import { Button, type ButtonLook } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { FIELD_BG, FIELD_LINE, HAIR, MBtn, PICKED_FILL } from "../kit/maritime"
import { SECRETARY_TEXTS } from "./secretaryTexts"
import { slotTime } from "./slotTime"

type ProposalTileProps = {
  proposal: SecretaryProposal
  /**
   * True only while a choice for this very proposal is under way.
   */
  isChoosing: boolean
  /**
   * True while any proposal of the list is being cancelled, not just this one.
   */
  isCancelling: boolean
  /**
   * Takes the position in proposal.slots, counted from 0.
   */
  onChoose: (index: number) => void
  onCancel: () => void
  style?: StyleProp<ViewStyle>
}

export function ProposalTile(props: ProposalTileProps) {
  const { proposal, isChoosing, isCancelling, onChoose, onCancel, style } = props
  const { id, status, chosenIdx, convId, meetupId } = proposal
  const t = useOwnTexts(SECRETARY_TEXTS).list
  const [language] = useLocale()
  // Whatever is not "out" is treated as received, also a proposal that states no direction.
  const isOwn = proposal.direction === "out"
  // An empty name falls back as well as a missing peer, since || also passes over "".
  const name = proposal.peer?.name || t.somebody

  function goToThread(): void {
    track(events.intentTrigger)
    openThread({ id: convId, meetupId })
  }

  return (
    <View style={[styles.tile, style]}>
      <Text variant="caption" tone="brass" bold>
        {(isOwn ? t.to : t.from)(name)} · {status}
      </Text>
      <Text variant="body">{proposal.topic}</Text>
      {!isOwn && (
        <UgcContentActions
          targetType="secretary"
          targetId={id}
          testIDPrefix={`secretary-${id}`}
          refreshes={[secretaryQuery()]}
          style={styles.report}
        />
      )}
      {proposal.slots.map((slot, index) => {
        const time = slotTime(slot, language)
        // With chosenIdx 1, three slots read "1. …", "✓ …" and "3. …". The line is also the key,
        // and the number in it keeps two slots with the same time apart.
        const line = index === chosenIdx ? `✓ ${time}` : `${index + 1}. ${time}`
        return (
          <Button
            key={line}
            label={line}
            size="small"
            look={index === chosenIdx ? CHOSEN_SLOT : SLOT}
            disabled={isOwn || status !== "pending" || isChoosing}
            onPress={() => onChoose(index)}
          />
        )
      })}
      {status === "pending" && (
        <MBtn
          label={isOwn ? t.withdraw : t.decline}
          disabled={isCancelling || isChoosing}
          onPress={onCancel}
        />
      )}
      {status === "chosen" && !!convId && (
        <MBtn primary label={t.toThread} description={t.toThreadSpoken(name)} onPress={goToThread} />
      )}
    </View>
  )
}

/**
 * The disabled part greys the times that can't be pressed, as on the sender's own proposal or
 * after one was chosen.
 */
const SLOT: ButtonLook = {
  box: { justifyContent: "flex-start", borderColor: FIELD_LINE, backgroundColor: MARITIME.surface },
  text: { color: MARITIME.ink, textAlign: "left" },
  disabled: {
    box: { borderColor: HAIR, backgroundColor: "transparent" },
    text: { color: MARITIME.dim, fontWeight: "400" },
  },
}

/**
 * Has to stand after SLOT, whose parts it reads when the module loads. Its disabled part is empty
 * so that the chosen time keeps its colours: by then the status is usually no longer pending,
 * which disables the button.
 */
const CHOSEN_SLOT: ButtonLook = {
  box: { ...SLOT.box, borderColor: MARITIME.brass, backgroundColor: PICKED_FILL },
  text: SLOT.text,
  disabled: {},
}

const styles = StyleSheet.create({
  tile: {
    gap: 6,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: HAIR,
    backgroundColor: FIELD_BG,
  },
  // Its buttons are taller than they look.
  report: { marginVertical: -6 },
})
