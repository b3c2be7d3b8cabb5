import { Stack } from "expo-router"

const SHARE_PAPER = "#f1e7d8"

export default function ShareLayout() {
  return <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: SHARE_PAPER } }} />
}
