import { Linking } from "react-native"
import type { Links } from "./types"

export const links: Links = {
  isStartPageShown: false,
  startLink: () => Linking.getInitialURL(),
  onLink(listener) {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url))
    return () => subscription.remove()
  },
  rewriteStartPage() {},
}
