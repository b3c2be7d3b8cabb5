import type { Location, PrecisePosition } from "./types"

const COARSE_MAX_AGE_MS = 60_000
/** While a watch runs, Chromium holds back a read that takes no earlier position until the device next moves. */
const WATCHED_MAX_AGE_MS = 10_000
const READ_TIMEOUT_MS = 15_000

let runningWatches = 0

const toPrecise = ({
  coords: { latitude, longitude, accuracy },
  timestamp,
}: GeolocationPosition): PrecisePosition => ({
  latitude,
  longitude,
  accuracy,
  timestamp,
})

const locate = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: READ_TIMEOUT_MS, ...options })
  }).then(toPrecise)

const locateCoarsely = () => locate({ maximumAge: COARSE_MAX_AGE_MS })

const isRefusal = (error: unknown) =>
  error instanceof GeolocationPositionError && error.code === error.PERMISSION_DENIED

const permission: Location["permission"] = async () => {
  const { state } = await navigator.permissions.query({ name: "geolocation" })
  return state === "prompt" ? "undetermined" : state
}

export const location: Location = {
  permission,

  // A browser asks when the position is wanted. Not to find one is no refusal.
  askPermission: async () =>
    (await permission().catch(() => "undetermined")) === "granted" ||
    locateCoarsely().then(
      () => true,
      (error) => !isRefusal(error),
    ),

  // A page can't tell.
  isKeptVague: async () => false,

  position: locateCoarsely,

  precisePosition: () =>
    locate({ enableHighAccuracy: true, maximumAge: runningWatches > 0 ? WATCHED_MAX_AGE_MS : 0 }),

  watch: ({ onPosition, onFailure }) => {
    const id = navigator.geolocation.watchPosition(
      (position) => onPosition(toPrecise(position)),
      // After any other error the watch goes on, and tells of the next position that it finds.
      (error) => isRefusal(error) && onFailure(),
      { enableHighAccuracy: true },
    )
    runningWatches += 1
    return () => {
      runningWatches -= 1
      navigator.geolocation.clearWatch(id)
    }
  },
}
