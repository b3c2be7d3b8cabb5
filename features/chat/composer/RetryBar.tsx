/*
 * Names the question that got no complete answer and puts a retry button beside it. It holds no
 * state: the failure comes from the conversation's status, and asking again is left to onRetry.
 */
import { StyleSheet } from "react-native"
import { Button, type ButtonLook } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { LastFailure } from "../conversation/conversation"

/** Offers the question whose answer failed once more. */
export function RetryBar({ failure, onRetry }: { failure: LastFailure; onRetry: () => void }) {
  const t = useText()
  // An interrupted failure is one where part of the answer had already arrived, so it gets a
  // different sentence from one that brought nothing.
  const wording = failure.interrupted ? "tabs.chat.retry_last_interrupted" : "tabs.chat.retry_last_prefix"
  return (
    <Column style={styles.bar}>
      <Text variant="small" tone="danger" numberOfLines={1} style={styles.text}>
        {t(wording, { text: failure.text })}
      </Text>
      <Button
        label={t("tabs.chat.retry_label")}
        description={t("tabs.chat.retry_a11y")}
        look={RETRY_LOOK}
        size="small"
        onPress={onRetry}
      />
    </Column>
  )
}

const RETRY_LOOK: ButtonLook = {
  box: { paddingHorizontal: 16, borderRadius: 20, borderColor: MARITIME.danger },
  text: { color: MARITIME.danger },
}

/**
 * The text takes the remaining width and is limited to one line, so a long question is cut short
 * and the button keeps its place.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 6 },
  text: { flex: 1 },
})
