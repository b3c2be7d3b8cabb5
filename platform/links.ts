import { getLinkingURL } from "expo-linking"
import { Linking } from "react-native"
import type { Links } from "./types"

export const links: Links = {
  isStartPageShown: false,
  async startLink() {
    // The activity's first link, also where Android has ended the app since and another one starts it again.
    const first = await Linking.getInitialURL()
    return getLinkingURL() ?? first
  },
  onLink(listener) {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url))
    return () => subscription.remove()
  },
  rewriteStartPage() {},
}
