/*
 * Edits the answers of a poll as a row of text fields. The parent owns the list: typing, adding
 * and removing each pass it a new array and leave the old one untouched. The buttons for adding
 * and removing vanish at the limits, which keeps the count within `POLL_OPTIONS` as long as it
 * starts there.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Field, FieldLabel } from "@/ui/Field"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { POLL_OPTIONS } from "../record/vocabulary"

type PollOptionFieldsProps = { options: string[]; onChange: (options: string[]) => void }

export function PollOptionFields({ options, onChange }: PollOptionFieldsProps) {
  // The place serves as the key because options may be equal or empty, and a key made from the
  // text would change with each letter and cost the field its focus. Since the values come from
  // the parent, removing place 1 from "a", "b", "c" leaves "a", "c", and the second field then
  // shows "c".
  return (
    <View style={styles.fields}>
      <FieldLabel>选项（2–6 项）</FieldLabel>
      {options.map((option, place) => (
        <Field
          key={place}
          placeholder={`选项 ${place + 1}`}
          limit={POLL_OPTIONS.length}
          value={option}
          onChangeText={(typed) => onChange(options.map((text, at) => (at === place ? typed : text)))}
        >
          {options.length > POLL_OPTIONS.least && (
            <Pressable
              aria-label={`删除选项 ${place + 1}`}
              onPress={() => onChange(options.filter((_text, at) => at !== place))}
              style={styles.remove}
            >
              <Icon name="close" color={MARITIME.dim} />
            </Pressable>
          )}
        </Field>
      ))}
      {options.length < POLL_OPTIONS.most && (
        <Button
          look="link"
          size="small"
          icon="add"
          label="加一项"
          onPress={() => onChange([...options, ""])}
          style={styles.add}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fields: { gap: 8 },
  remove: { alignItems: "center", justifyContent: "center" },
  add: { alignSelf: "flex-start" },
})
