/*
 * Draws one equally wide segment for each entry of AUTH_TABS and reports a press through setTab.
 * It keeps no state, so the highlight moves only when the parent passes another tab.
 */
import { Pressable, StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { MARITIME } from "@/ui/palette"
import { useText } from "@/ui/texts/locale"
import { AUTH_TABS, type AuthTab } from "./authTab"
import { pressedBySpaceBar } from "./spaceBar"

export function AuthTabBar({ tab, setTab }: { tab: AuthTab; setTab: (tab: AuthTab) => void }) {
  const t = useText()
  return (
    <View role="tablist" style={styles.bar}>
      {AUTH_TABS.map((key) => {
        const isCurrent = key === tab
        // The tab's key also ends its text key, as in auth.signin.tab_roster, so a new tab needs a
        // text of that name. What pressedBySpaceBar returns is spread after onPress and would win
        // over it under the same name.
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => setTab(key)}
            {...pressedBySpaceBar(() => setTab(key))}
            style={[styles.segment, isCurrent && styles.current]}
          >
            <FittedLine smallestScale={0.7} style={[styles.label, isCurrent && styles.currentLabel]}>
              {t(`auth.signin.tab_${key}`)}
            </FittedLine>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    padding: 4,
    gap: 4,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 10,
    backgroundColor: MARITIME.paper,
  },
  segment: { flex: 1, minHeight: 42, alignItems: "center", justifyContent: "center", borderRadius: 7 },
  current: { backgroundColor: MARITIME.ink },
  label: { color: MARITIME.dim, fontSize: 15, fontWeight: "600" },
  currentLabel: { color: MARITIME.onDark },
})
