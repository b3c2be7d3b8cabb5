/*
 * Stacks the share pages without a header, each framed by framePage and laid on one paper colour.
 */
import { Stack } from "expo-router"
import { framePage } from "@/shell/framePage"

const SHARE_PAPER = "#f1e7d8"

export default function ShareLayout() {
  return (
    <Stack
      screenLayout={framePage}
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: SHARE_PAPER } }}
    />
  )
}
