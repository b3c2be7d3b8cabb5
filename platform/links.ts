import { getLinkingURL } from "expo-linking"
import { Linking } from "react-native"
import type { Links } from "./types"

export const links: Links = {
  isStartPageShown: false,
  async startLink() {
    // May be outdated: the activity's first link, though Android has ended the app since and another starts
    // it.
    const first = await Linking.getInitialURL()
    return getLinkingURL() ?? first
  },
  onLink(listener) {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url))
    return () => subscription.remove()
  },
  rewriteStartPage() {},
}
