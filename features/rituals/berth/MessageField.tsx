/*
 * Edits the invitation's text, with a live count and an optional link to draft it again. It keeps
 * no state: each change goes up through a callback and comes back as the message.
 */
import { StyleSheet, View } from "react-native"
import { Field, FieldLabel } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import {
  inviteMessageIsSendable,
  MEETUP_MESSAGE_MAX,
  MEETUP_MESSAGE_MIN,
  normalizeInviteMessage,
} from "./inviteDraft"

/**
 * Serves as the visible label and as the accessible name, by which the card's tests find the
 * field.
 */
const LABEL = "将要发出的原文（可改）"

type MessageFieldProps = {
  message: string
  isLocked: boolean
  onChange: (message: string) => void
  /** Absent while there is nothing to draft anew. */
  onRedraft?: () => void
}

export function MessageField({ message, isLocked, onChange, onRedraft }: MessageFieldProps) {
  // Spaces at the ends do not count: four characters padded with spaces still get this warning,
  // five do not. A non-empty warning also turns the count line to the danger tone.
  const shortfall = inviteMessageIsSendable(message) ? "" : ` · 至少 ${MEETUP_MESSAGE_MIN} 字才能发出`
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <FieldLabel>{LABEL}</FieldLabel>
        {onRedraft && (
          <TextLink label="重新代拟" bold color={MARITIME.purple} hitSlop={10} onPress={onRedraft} />
        )}
      </View>
      <Field
        aria-label={LABEL}
        lines={4}
        limit={MEETUP_MESSAGE_MAX}
        value={message}
        readOnly={isLocked}
        onChangeText={onChange}
      />
      <Text variant="meta" tone={shortfall ? "danger" : "dim"} style={styles.count}>
        {normalizeInviteMessage(message).length} / {MEETUP_MESSAGE_MAX} 字{shortfall}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  head: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 12 },
  count: { alignSelf: "flex-end" },
})
