import { useFocusEffect } from "expo-router"
import { type Href, openPage } from "./navigation"

/** A page that gives way to another. Expo Router's own `Redirect` to a tab would open a second set of tabs. */
export function Redirect({ href }: { href: Href }) {
  useFocusEffect(() => openPage(href, { replace: true }))
  return null
}
