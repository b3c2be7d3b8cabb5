import { useSyncExternalStore } from "react"
import { type GalaPhase, galaPhaseLocal } from "@/core/gala/clock"
import { MINUTE_MS } from "@/core/shanghaiTime"
import { galaDateKey } from "../rules/dailyOrder"

const LOOKS_EVERY_MS = 1_000

function subscribe(onChange: () => void) {
  const timer = setInterval(onChange, LOOKS_EVERY_MS)
  return () => clearInterval(timer)
}

const wholeMinute = () => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS

/** The time to the minute, on which every stage of the evening begins. Only its caller is drawn anew. */
export const useGalaNow = (): number => useSyncExternalStore(subscribe, wholeMinute)

/** The device's own day, by which the recommendations change. */
export const useGalaDayKey = (): string => useSyncExternalStore(subscribe, () => galaDateKey(Date.now()))

/** The phase by the device's clock alone. */
export const useLocalPhase = (): GalaPhase =>
  useSyncExternalStore(subscribe, () => galaPhaseLocal(Date.now()))
