/*
 * Stacks this group's pages without the navigator's header, passing framePage as their common
 * layout.
 */
import { Stack } from "expo-router"
import { framePage } from "@/shell/framePage"

export default function AuthLayout() {
  return <Stack screenLayout={framePage} screenOptions={{ headerShown: false }} />
}
