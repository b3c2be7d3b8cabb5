/*
 * Offers the text scales as a wrapping row of radio buttons. useTextScale holds the current scale:
 * a press stores a new one there, and the next render marks the button that equals it.
 */
import { StyleSheet, View } from "react-native"
import { TEXT_SCALES, useTextScale } from "@/ui/textScale"
import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "./Section"
import { SegBtn } from "./SegBtn"

export function TextSizeRow() {
  const t = useText()
  const [current, setTextScale] = useTextScale()
  // Serves as the visible title and as the accessible name of the radio group, so the two can't
  // drift apart.
  const title = t("settings.display.text_size")
  return (
    <ControlRow wraps>
      <RowTexts title={title} hint={t("settings.display.text_size_hint")} />
      <View role="radiogroup" aria-label={title} style={styles.choices}>
        {TEXT_SCALES.map((scale) => (
          <SegBtn
            key={scale}
            label={t(`settings.display.text_size_${scale}`)}
            isActive={scale === current}
            onPress={() => setTextScale(scale)}
          />
        ))}
      </View>
    </ControlRow>
  )
}

const styles = StyleSheet.create({ choices: { flexDirection: "row", flexWrap: "wrap", gap: 8 } })
