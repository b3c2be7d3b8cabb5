/*
 * Draws an activity's place and time as two tags, the place filled with its school's tone and the
 * time coloured by how near it is. An absent school or an empty time gets no tag.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { filledTag, Tag } from "@/ui/Tag"
import { schoolTone, whenColor } from "./look"

/** Where and when, above an activity's title. */
export function ActivityBadges({ school, when }: { school: string | undefined; when: string }) {
  return (
    <View style={styles.line}>
      {!!school && <Tag square bold label={school} tone={filledTag(schoolTone(school))} />}
      {!!when && <Tag square bold label={when} tone={{ color: whenColor(when), fill: MARITIME.surface }} />}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
})
