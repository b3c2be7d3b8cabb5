/*
 * Draws a row of equally wide tabs and keeps no state of its own: the parent passes the chosen
 * index in, a press hands an index back through `onChoose`, and the look changes only once the
 * parent renders with it.
 */
import { StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"

type SchoolTabsProps = {
  /**
   * `name` is also the React key, so no two schools may share one. A `count` of 0 is still
   * printed; only undefined hides it.
   */
  schools: readonly { name: string; color: string; count?: number }[]
  /** The place of the chosen one. */
  chosen: number
  onChoose: (index: number) => void
  /** The frame of a tab, for a page with a look of its own. */
  tabStyle?: ViewStyle
}

/** A printed box for each school, underlined in its colour. */
export function SchoolTabs({ schools, chosen, onChoose, tabStyle }: SchoolTabsProps) {
  // Later styles win: `tabStyle` can change the frame, but neither the coloured underline nor the
  // chosen tab's dark ground.
  return (
    <View role="tablist" aria-label="学校" style={styles.bar}>
      {schools.map(({ name, color, count }, index) => {
        const isChosen = index === chosen
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onChoose(index)}
            style={[
              styles.tab,
              tabStyle,
              { borderBottomWidth: 3, borderBottomColor: color },
              isChosen && styles.chosen,
            ]}
          >
            <Text variant="heading" tone={isChosen ? "onDark" : "ink"}>
              {name}
            </Text>
            {count !== undefined && (
              <Text variant="meta" tone={isChosen ? "onDarkDim" : "dim"}>
                {count}
              </Text>
            )}
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", gap: 10 },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: 6,
    borderWidth: 2,
    borderColor: MARITIME.ink,
    backgroundColor: MARITIME.surface,
  },
  chosen: { backgroundColor: MARITIME.ink, shadowOpacity: 0, elevation: 0 },
})
