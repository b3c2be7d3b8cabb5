import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { ScheduleSchool } from "./scheduleCatalog"
import { scheduleSchoolTone } from "./scheduleSchoolTone"

type ScheduleSchoolTabsProps = {
  schools: ScheduleSchool[]
  chosen: number
  onChoose: (index: number) => void
}

export function ScheduleSchoolTabs({ schools, chosen, onChoose }: ScheduleSchoolTabsProps) {
  return (
    <View role="tablist" aria-label="学校" style={styles.bar}>
      {schools.map(({ key, name, total }, index) => {
        const isChosen = index === chosen
        return (
          <Pressable
            key={key || name}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onChoose(index)}
            style={[styles.tab, isChosen ? styles.chosen : { borderBottomColor: scheduleSchoolTone(key) }]}
          >
            <Text variant="heading" tone={isChosen ? "onDark" : "ink"}>
              {name}
            </Text>
            <Text variant="meta" tone={isChosen ? "onDarkDim" : "dim"}>
              {total}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", gap: 8 },
  tab: {
    flex: 1,
    alignItems: "center",
    paddingVertical: 6,
    borderWidth: 2,
    borderBottomWidth: 3,
    borderColor: MARITIME.ink,
    backgroundColor: MARITIME.surface,
  },
  chosen: { backgroundColor: MARITIME.ink },
})
