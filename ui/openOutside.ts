import { Linking } from "react-native"

/** Opens a web address in the browser; where there is none, only `onFail` is called. */
export function openOutside(address: string, onFail?: () => void): void {
  Linking.openURL(address).catch(() => onFail?.())
}
