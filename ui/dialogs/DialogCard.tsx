import { Pressable, ScrollView, StyleSheet, View } from "react-native"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"
import { PaperPanel } from "../panels/PaperPanel"
import { Text } from "../Text"
import type { DialogButton } from "./openDialogs"

type DialogCardProps = {
  title: string
  message: string
  buttons: readonly DialogButton[]
  onPress: (button: DialogButton) => void
}

const MAX_SIDE_BY_SIDE = 2

/** Two buttons stand side by side, the way out first; more stand in a column that ends with it. */
function arrange(buttons: readonly DialogButton[]): readonly DialogButton[] {
  const waysOut = buttons.filter(({ style }) => style === "cancel")
  const others = buttons.filter(({ style }) => style !== "cancel")
  return buttons.length <= MAX_SIDE_BY_SIDE ? [...waysOut, ...others] : [...others, ...waysOut]
}

export function DialogCard({ title, message, buttons, onPress }: DialogCardProps) {
  const isColumn = buttons.length > MAX_SIDE_BY_SIDE
  return (
    <PaperPanel texture={false} style={styles.card} contentStyle={styles.content}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {message !== "" && <Text style={styles.message}>{message}</Text>}
        <View style={[styles.buttons, isColumn ? styles.column : styles.row]}>
          {arrange(buttons).map((button, index) => {
            const look = LOOKS[button.style ?? (isColumn ? "choice" : "main")]
            return (
              <Pressable
                key={index}
                role="button"
                onPress={() => onPress(button)}
                style={({ pressed }) => [styles.button, look.button, pressed && styles.pressed]}
              >
                <Text style={[styles.label, look.label]}>{button.text}</Text>
              </Pressable>
            )
          })}
        </View>
      </ScrollView>
    </PaperPanel>
  )
}

const LOOKS = {
  main: StyleSheet.create({
    button: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
    label: { color: MARITIME.brassLight },
  }),
  choice: StyleSheet.create({
    button: { borderColor: MARITIME.brass, backgroundColor: MARITIME.surface },
    label: { color: MARITIME.ink },
  }),
  destructive: StyleSheet.create({
    button: { borderColor: MARITIME.red, backgroundColor: MARITIME.red },
    label: { color: MARITIME.onDark },
  }),
  cancel: StyleSheet.create({
    button: { borderColor: MARITIME.line },
    label: { color: MARITIME.dim },
  }),
}

const styles = StyleSheet.create({
  card: { width: "100%", maxWidth: 360, maxHeight: "100%" },
  content: { flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  page: { padding: 24 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 18, lineHeight: 26, fontWeight: "900" },
  message: { marginTop: 10, color: MARITIME.inkSoft, fontSize: 14, lineHeight: 22 },
  buttons: { marginTop: 22, gap: 10 },
  row: { flexDirection: "row", flexWrap: "wrap" },
  column: { flexDirection: "column" },
  button: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: 46,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
  },
  pressed: { opacity: 0.7 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: "700", textAlign: "center" },
})
