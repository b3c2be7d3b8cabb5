import { Redirect, Tabs } from "expo-router"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { TABS, TabBar } from "./TabBar"

export function TabsLayout() {
  const { isLoaded, isSignedIn } = useAuth()
  if (!isLoaded) return null
  if (!isSignedIn) return <Redirect href="/(auth)/sign-in" />
  return (
    <Tabs
      initialRouteName="chat"
      screenOptions={{ headerShown: false }}
      tabBar={({ state, navigation }) => {
        // A tab keeps what a link has told it; the navigator would take that away.
        const paramsOf = (tab: string) => state.routes.find(({ name }) => name === tab)?.params
        return (
          <TabBar
            selected={state.routes[state.index]?.name}
            // Draws the screen while the finger is still down.
            onTouch={(tab) => navigation.preload(tab, paramsOf(tab))}
            onSelect={(tab) => navigation.navigate(tab, paramsOf(tab))}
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
