/*
 * Lays out one dialog: title, optional message and buttons. It keeps no state and decides nothing
 * about the answer; a press hands the button object itself back through onPress, so the order on
 * screen can differ from the order given.
 */
import { ScrollView, StyleSheet, View } from "react-native"
import { Button } from "../Button"
import { PaperPanel } from "../panels/PaperPanel"
import { Text } from "../Text"
import type { DialogButton } from "./openDialogs"

type DialogCardProps = {
  title: string
  /**
   * An empty string leaves the paragraph out, along with its margin.
   */
  message: string
  buttons: readonly DialogButton[]
  onPress: (button: DialogButton) => void
}

const MAX_SIDE_BY_SIDE = 2

/** Two buttons stand side by side, the way out first; more stand in a column that ends with it. */
function arrange(buttons: readonly DialogButton[]): readonly DialogButton[] {
  // Filtering twice keeps the given order within each group. 确认 and 取消 come out as 取消, 确认; with
  // four answers and a cancel, the four keep their places and the cancel goes last.
  const waysOut = buttons.filter(({ style }) => style === "cancel")
  const others = buttons.filter(({ style }) => style !== "cancel")
  return buttons.length <= MAX_SIDE_BY_SIDE ? [...waysOut, ...others] : [...others, ...waysOut]
}

export function DialogCard({ title, message, buttons, onPress }: DialogCardProps) {
  // Also decides the look of a button without a style: "choice" in a column, where no answer
  // should stand out, and "main" beside a single other button or alone.
  const isColumn = buttons.length > MAX_SIDE_BY_SIDE
  return (
    <PaperPanel texture={false} style={styles.card} contentStyle={styles.content}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.page}>
        <Text role="heading" variant="title" style={styles.title}>
          {title}
        </Text>
        {message !== "" && (
          <Text variant="body" tone="soft" style={styles.message}>
            {message}
          </Text>
        )}
        <View style={[styles.buttons, isColumn ? styles.column : styles.row]}>
          {arrange(buttons).map((button, index) => (
            <Button
              key={index}
              label={button.text}
              look={LOOKS[button.style ?? (isColumn ? "choice" : "main")]}
              onPress={() => onPress(button)}
              style={styles.button}
            />
          ))}
        </View>
      </ScrollView>
    </PaperPanel>
  )
}

const LOOKS = { main: "primary", choice: "secondary", destructive: "danger", cancel: "quiet" } as const

/**
 * The card stops at its parent's height and the scroll area may shrink, so a long message scrolls.
 * The buttons are inside that scroll area and come after the text. In a row they share the spare
 * width, and wrap if their labels don't fit.
 */
const styles = StyleSheet.create({
  card: { width: "100%", maxWidth: 360, maxHeight: "100%" },
  content: { flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  page: { padding: 24 },
  title: { fontSize: 18, lineHeight: 26 },
  message: { marginTop: 10 },
  buttons: { marginTop: 22, gap: 10 },
  row: { flexDirection: "row", flexWrap: "wrap" },
  column: { flexDirection: "column" },
  button: { flexGrow: 1 },
})
