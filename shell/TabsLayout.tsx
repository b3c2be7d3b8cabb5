import { Redirect, Tabs } from "expo-router"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { THEME } from "@/ui/palette"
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
  search: ["搜索", "Search"],
} as const

const TAB_BAR_HEIGHT = 58

const TABS: readonly TabIconName[] = ["chat", "activities", "dm", "inbox", "me"]

export function TabsLayout() {
  const t = useOwnTexts(TEXTS)
  const { isLoaded, isSignedIn } = useAuth()
  const { bottom } = useSafeAreaInsets()
  const enabled = isLoaded && isSignedIn
  const counts: Partial<Record<TabIconName, number>> = {
    dm: useDmUnread(enabled),
    inbox: useInboxUnread(enabled),
  }
  if (!isLoaded) return null
  if (!isSignedIn) return <Redirect href="/(auth)/sign-in" />
  return (
    <Tabs
      initialRouteName="chat"
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: THEME.nearBlack,
        tabBarInactiveTintColor: "#9a9a9a",
        tabBarStyle: {
          height: TAB_BAR_HEIGHT + bottom,
          backgroundColor: THEME.background,
          borderTopColor: "#e8e6df",
        },
        tabBarLabel: ({ color, children }) => (
          <Text numberOfLines={1} style={[styles.label, { color }]}>
            {children}
          </Text>
        ),
        tabBarBadgeStyle: {
          minWidth: 16,
          height: 16,
          lineHeight: 16,
          fontSize: 10,
          fontWeight: "700",
          color: THEME.onDark,
          backgroundColor: THEME.accent,
        },
      }}
    >
      {TABS.map((name) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title: t[name],
            tabBarIcon: ({ color }) => <TabIcon name={name} color={String(color)} />,
            tabBarBadge: badgeText(counts[name] ?? 0),
          }}
        />
      ))}
      <Tabs.Screen name="search" options={{ title: t.search, href: null }} />
    </Tabs>
  )
}

const styles = StyleSheet.create({
  label: { fontSize: 10, lineHeight: 14, fontWeight: "600", letterSpacing: 2, textAlign: "center" },
})
