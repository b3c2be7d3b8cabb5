/*
 * Holds the field in which a new letter is written and sends it off. The draft is kept as unsent
 * text, and both the openers and the field change it. Pressing send passes on the draft as typed;
 * it is trimmed and cut on its way into the request. After success the sent text is cleared and
 * the parent is told, so that the scene can change.
 */
import { StyleSheet, View } from "react-native"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { bottleInboxQuery, castBottle } from "../bottleLetters"
import { LETTER_LIMITS } from "../letterLimits"
import { Openers } from "../parts/Openers"
import { contentOf, letterFailure } from "./letterWrites"

export function LetterWriter({ onSent }: { onSent: () => void }) {
  const t = useText(bottleTexts)
  const [draft, form] = useUnsent("letter", "")
  const cast = useWrite({
    form,
    // Takes the text given at the press, not the current draft, which may have changed by then.
    send: (typed: string, call) => castBottle(contentOf(typed), call),
    refreshes: [bottleInboxQuery()],
    done: t("bottle.toastDelivered"),
    failed: letterFailure({ refused: t("bottle.toastSendFallback"), network: t("bottle.toastNetwork") }),
    onDone: () => armWebPushNudge("bottle"),
    // Clears what was sent and no more: words typed while the letter was under way stay in the
    // field.
    onDoneHere: () => {
      form.clearSent()
      onSent()
    },
  })
  // Counts the trimmed text, so three characters among spaces still leave the button disabled. Two
  // emoji of two UTF-16 units each reach the least length of 4. From 501 to 520 the counter turns
  // red, but the letter can still be sent and is cut.
  const { length } = draft.trim()

  return (
    <View style={styles.writer}>
      <Openers
        surface="bottle"
        hint={t("bottle.guidanceHint")}
        text={draft}
        limit={LETTER_LIMITS.typed}
        onChange={form.set}
      />
      <PaperPanel contentStyle={styles.panel}>
        <Field
          label={t("bottle.writeEyebrow")}
          placeholder={t("bottle.draftPlaceholder")}
          lines={4}
          limit={LETTER_LIMITS.typed}
          value={draft}
          onChangeText={form.set}
        />
        <View style={styles.foot}>
          <Text variant="meta" tone="dim" style={length > LETTER_LIMITS.sent && styles.overrun}>
            {length} / {LETTER_LIMITS.sent}
          </Text>
          <Button
            label={t(cast.isRunning ? "bottle.sending" : "bottle.sendCta")}
            busy={cast.isRunning}
            disabled={length < LETTER_LIMITS.leastLetter}
            onPress={() => cast.run(draft)}
          />
        </View>
      </PaperPanel>
      <Text variant="caption" tone="dim" centered>
        {t("bottle.sendHelp")}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  writer: { gap: 8 },
  panel: { gap: 12, padding: 18 },
  foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
  },
  overrun: { color: MARITIME.vermilion, fontWeight: "700" },
})
