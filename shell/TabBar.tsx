/*
 * Draws the row of tabs at the bottom of the screen, with unread badges on two of them. The bar
 * keeps no selection itself: `selected` comes in from the parent, and touches and presses go back
 * out through the two callbacks. Names and badge labels follow the member's language, and the
 * counts come from hooks that are held back during the first render.
 */
import { useDeferredValue } from "react"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { TabIcon, type TabIconName } from "./TabIcon"
import { badgeText, useDmUnread, useInboxUnread } from "./unreadCounts"

const TEXTS = {
  chat: ["聊", "Chat"],
  activities: ["逛", "Explore"],
  dm: ["私信", "DM"],
  inbox: ["收件", "Inbox"],
  me: ["我", "Me"],
} as const

/**
 * An entry may be a function: a badge of "3" is read out as "3 unread", where the bare number
 * would say little.
 */
const BADGE_TEXTS = {
  unread: [(count: string) => `${count} 条未读`, (count: string) => `${count} unread`],
} as const

const HEIGHT = 58
const INACTIVE = "#9a9a9a"
const EDGE = "#e8e6df"

/** The tabs that have a button, from left to right. */
export const TABS: readonly TabIconName[] = ["chat", "activities", "dm", "inbox", "me"]

/**
 * Exported so that other code can call the tabs by the same names as the bar.
 */
export const useTabNames = () => useOwnTexts(TEXTS)

type TabBarProps = {
  selected: string | undefined
  /** A finger is on the tab, and may yet leave it. */
  onTouch: (tab: TabIconName) => void
  /**
   * Called on a completed press, after `onTouch`; a touch that slides off the tab brings `onTouch`
   * alone.
   */
  onSelect: (tab: TabIconName) => void
}

export function TabBar({ selected, onTouch, onSelect }: TabBarProps) {
  const names = useTabNames()
  const t = useOwnTexts(BADGE_TEXTS)
  const { bottom } = useSafeAreaInsets()
  // The first frame doesn't wait for what the badges ask the service.
  const isDrawn = useDeferredValue(true, false)
  // Both hooks run on every render, first with false and then with true, as hooks may not be
  // skipped. Tabs without an entry count as 0 below.
  const counts: Partial<Record<TabIconName, number>> = {
    dm: useDmUnread(isDrawn),
    inbox: useInboxUnread(isDrawn),
  }
  // The inset is added to the height and again as padding: with 34 at the bottom the bar is 92
  // high, and the tabs keep the same 58, top border included.
  return (
    <View role="tablist" style={[styles.bar, { height: HEIGHT + bottom, paddingBottom: bottom }]}>
      {TABS.map((name) => {
        // When `selected` is undefined or names a route without a button, no tab is marked.
        const isSelected = name === selected
        const color = isSelected ? MARITIME.nearBlack : INACTIVE
        const badge = badgeText(counts[name] ?? 0)
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={isSelected}
            onPressIn={() => onTouch(name)}
            onPress={() => onSelect(name)}
            style={styles.tab}
          >
            <TabIcon name={name} color={color} />
            {badge && (
              <Text role="img" aria-label={t.unread(badge)} allowFontScaling={false} style={styles.badge}>
                {badge}
              </Text>
            )}
            <Text numberOfLines={1} style={[styles.label, { color }]}>
              {names[name]}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * The badge starts 4 to the right of the tab's middle, over the icon's corner, and takes no room
 * in the column. Its radius is half its height, so one digit sits in a circle and longer text in a
 * pill.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    borderTopWidth: 1,
    borderTopColor: EDGE,
    backgroundColor: MARITIME.background,
  },
  tab: { flex: 1, alignItems: "center", justifyContent: "center", gap: 2 },
  label: { fontSize: 10, lineHeight: 14, fontWeight: "600", letterSpacing: 2 },
  badge: {
    position: "absolute",
    top: 4,
    left: "50%",
    marginLeft: 4,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: "hidden",
    fontSize: 10,
    lineHeight: 16,
    fontWeight: "700",
    textAlign: "center",
    color: MARITIME.onDark,
    backgroundColor: MARITIME.vermilion,
  },
})
