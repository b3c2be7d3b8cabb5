/*
 * Loads the JPush package only where its native module is present, and otherwise gives undefined.
 */
import { NativeModules } from "react-native"
import type { LoadJPush } from "./types"

export const loadJPush: LoadJPush = async () =>
  NativeModules.JPushModule ? (await import("jpush-react-native")).default : undefined
