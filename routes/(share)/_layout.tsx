import { Stack } from "expo-router"

export default function ShareLayout() {
  return <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: "#f1e7d8" } }} />
}
