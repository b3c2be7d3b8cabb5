import { Linking } from "react-native"

/** Opens a web address in the browser; where there is none, nothing happens. */
export function openOutside(address: string): void {
  Linking.openURL(address).catch(() => {})
}
