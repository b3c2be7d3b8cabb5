/*
 * Adds gala actions to a letter whose context is the current gala event, and renders nothing for
 * other letters. The way back is offered on each such letter, the conversation once there is an
 * answer and a thread id, and adoption to the sender of an answered letter that is not adopted
 * yet. Presses are tracked before they act. Adoption marks the letter in the cached inbox, which
 * replaces the button with a line of text.
 */
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { events } from "@/core/telemetry/events"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { openGala } from "@/ui/openGala"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { type BottleLetter, bottleInboxQuery } from "../bottleLetters"

/**
 * Returns a press handler that records the action first, as the act may leave the screen. It calls
 * act without arguments, so the press event does not reach adopt.run as input.
 */
const tracked = (action: string, act: () => void) => () => {
  track(events.galaBottleAction, { action })
  act()
}

/** Under a letter that was cast at the gala: back there, into the conversation, or into the pair's shared record. */
export function BottleGalaHandoff({ letter, side }: { letter: BottleLetter; side: "received" | "sent" }) {
  const t = useText(bottleTexts)
  const { id, context, status, dmId, adopted } = letter
  // Both type and id must match: a gala letter with the id "other" gets no block, nor does a
  // letter without context.
  if (context?.type !== "gala" || context.id !== GALA_EVENT_ID) return null
  // A letter that is only delivered may already carry a dmId, so that id alone does not open the
  // conversation.
  const isAnswered = status === "replied"
  return (
    <View style={styles.block}>
      <Text variant="meta" tone="gold" bold>
        {t("bottle.galaSource")}
      </Text>
      <Text variant="caption" tone="onDarkDim">
        {t("bottle.galaHandoffHint")}
      </Text>
      <View style={styles.buttons}>
        <Button
          look="onDark"
          size="small"
          label={t("bottle.galaReturn")}
          description={t("bottle.galaReturnA11y")}
          onPress={tracked("home_return", () => openGala("bottle"))}
        />
        {isAnswered && !!dmId && (
          <Button
            look="gold"
            size="small"
            label={t("bottle.galaDm")}
            onPress={tracked("home_dm", () => openThread({ id: dmId, meetupId: null }))}
          />
        )}
        {isAnswered && side === "sent" && !adopted && <AdoptButton bottleId={id} />}
      </View>
      {adopted && (
        <Text variant="caption" tone="gold">
          {t(side === "sent" ? "bottle.galaAdopted" : "bottle.galaAdoptedByPeer")}
        </Text>
      )}
    </View>
  )
}

/**
 * Goes away once the letter is marked as adopted, since the block above renders it for unadopted
 * letters alone.
 */
function AdoptButton({ bottleId }: { bottleId: string }) {
  const t = useText(bottleTexts)
  // The inbox is read again after a failure too, so the card can catch up with what the service
  // has on record.
  const adopt = useWrite({
    send: () => postAction("/api/bottle/adopt", { bottleId }),
    refreshes: [bottleInboxQuery()],
    refreshesOnFailure: true,
    done: t("bottle.galaAdoptedToast"),
    failed: () => t("bottle.galaAdoptFail"),
    // Marks the letter at once, without depending on the next read. With b, c and d in the sent
    // list and d adopted, d is copied with the mark while b and c stay the same objects. An inbox
    // that is not cached stays undefined and is left alone. The received list needs no change, as
    // adoption is offered on sent letters.
    onDone: (_answer, _input, cache) =>
      cache.setQueryData(
        bottleInboxQuery().queryKey,
        (inbox) =>
          inbox && {
            ...inbox,
            sent: inbox.sent.map((letter) =>
              letter.id === bottleId ? { ...letter, adopted: true } : letter,
            ),
          },
      ),
  })
  return (
    <Button
      look="onDark"
      size="small"
      label={t(adopt.isRunning ? "bottle.galaAdopting" : "bottle.galaAdopt")}
      busy={adopt.isRunning}
      onPress={tracked("home_adopt", adopt.run)}
    />
  )
}

const styles = StyleSheet.create({
  block: { gap: 6, marginTop: 4, padding: 14, borderRadius: 6, backgroundColor: MARITIME.inkSoft },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 4 },
})
