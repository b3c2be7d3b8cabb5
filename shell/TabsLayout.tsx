import { Tabs } from "expo-router"
import { useEffect } from "react"
import { Platform } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { fetchScreensAhead } from "@/ui/lazyScreen"
import { Redirect } from "@/ui/Redirect"
import { PageFrame } from "./PageFrame"
import { TABS, TabBar, useTabNames } from "./TabBar"
import { TabScene } from "./TabScene"

/**
 * Android's back key leads from any tab to the chat, then out. In a browser that would make a tap on the chat a step
 * back in its history, and so out of the app where another tab was the first page.
 */
const BACK_BEHAVIOR = Platform.OS === "web" ? "fullHistory" : "firstRoute"

export function TabsLayout() {
  const { isSignedIn } = useAuth()
  // The search has no button in the bar, and is called by its heading.
  const names: Record<string, string | undefined> = useTabNames()
  useEffect(() => (isSignedIn ? fetchScreensAhead() : undefined), [isSignedIn])
  if (!isSignedIn) return <Redirect href="/(auth)/sign-in" />
  return (
    <Tabs
      initialRouteName="chat"
      backBehavior={BACK_BEHAVIOR}
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => (
        <TabScene>
          <PageFrame title={names[route.name]}>{children}</PageFrame>
        </TabScene>
      )}
      tabBar={({ state, navigation }) => {
        // Passes on what a link has told the tab: the navigator would take it away.
        const paramsOf = (tab: string) => state.routes.find(({ name }) => name === tab)?.params
        const inFront = state.routes[state.index]
        return (
          <TabBar
            selected={inFront?.name}
            // Draws the screen while the finger is still down.
            onTouch={(tab) => navigation.preload(tab, paramsOf(tab))}
            onSelect={(tab) => {
              if (tab !== inFront?.name) navigation.navigate(tab, paramsOf(tab))
              else navigation.emit({ type: "tabPress", target: inFront.key, canPreventDefault: true })
            }}
          />
        )
      }}
    >
      {TABS.map((name) => (
        <Tabs.Screen key={name} name={name} />
      ))}
    </Tabs>
  )
}
