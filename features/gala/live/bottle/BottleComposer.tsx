/*
 * Draws the form in which a guest picks or writes the question for a bottle. The caller holds the
 * text: a tap on a starter and typing in the field both hand the whole new text to `onChange`, and
 * it comes back as `question`. The lit starter is found by comparing that text, so there is no
 * separate selection to keep in step.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { Field } from "@/ui/Field"
import { Pressable } from "@/ui/Pressable"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { CARD, LINE, ZUR_BLUE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { GALA_BOTTLE_TEXT_MAX } from "./bottleRules"
import { bottleTable } from "./bottleTexts"

type BottleComposerProps = {
  /**
   * Each text is also the React key of its button, so the list must hold no duplicates.
   */
  starters: string[]
  question: string
  /**
   * Judged by the caller. Here it only switches the words and tone of the hint and blocks nothing.
   */
  isLongEnough: boolean
  onChange: (question: string) => void
}

export function BottleComposer({ starters, question, isLongEnough, onChange }: BottleComposerProps) {
  const t = useText(bottleTable)
  return (
    <View style={styles.composer}>
      <Wrap>
        {starters.map((starter, index) => (
          <Pressable
            key={starter}
            aria-label={`${t("gala.bottle.pickA11y", { n: index + 1 })} ${starter}`}
            aria-pressed={starter === question}
            style={[styles.starter, starter === question && styles.chosen]}
            onPress={() => {
              // Tells telemetry that a starter was used, without its text or position. The pick
              // then replaces whatever stood in the field. The match is exact, so editing a single
              // character afterwards unlights the starter.
              track(events.galaBottleAction, { action: "starter" })
              onChange(starter)
            }}
          >
            <GalaCopy variant="small" tone={starter === question ? "onBlue" : "ink"}>
              {starter}
            </GalaCopy>
          </Pressable>
        ))}
      </Wrap>
      <Field
        lines={3}
        limit={GALA_BOTTLE_TEXT_MAX}
        aria-label={t("gala.bottle.editA11y")}
        placeholder={t("gala.bottle.placeholder")}
        value={question}
        onChangeText={onChange}
      />
      <View style={styles.foot}>
        <GalaCopy variant="caption" tone={isLongEnough ? "blue" : "dim"} style={styles.hint}>
          {t(isLongEnough ? "gala.bottle.readyToSend" : "gala.bottle.chooseFirst")}
        </GalaCopy>
        <GalaCopy variant="meta" tone="dim">
          {question.length}/{GALA_BOTTLE_TEXT_MAX}
        </GalaCopy>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  composer: { gap: 8 },
  starter: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 360,
    alignSelf: "stretch",
    justifyContent: "center",
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
    backgroundColor: CARD,
  },
  chosen: { borderColor: ZUR_BLUE, backgroundColor: ZUR_BLUE },
  foot: { flexDirection: "row", gap: 12 },
  hint: { flex: 1 },
})
