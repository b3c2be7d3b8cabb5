/*
 * Reports the network through NetInfo; an `isConnected` of null, not yet known, counts as online.
 */
import { addEventListener } from "@react-native-community/netinfo"
import type { WatchReachability } from "./types"

export const watchReachability: WatchReachability = (onChange) =>
  addEventListener(({ isConnected }) => onChange(isConnected !== false))
