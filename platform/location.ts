/*
 * Reads and follows the phone's position, by expo-location first and by the phone's own service
 * where that fails. A read that the latter has answered sets `isGoogleMissing`, and from then on
 * reads and new watches go straight to it. Readings of both pass through `toPrecise`, so callers
 * see one shape. Permissions are a matter for expo-location in either case.
 */
import type Geolocation from "@react-native-community/geolocation"
import type { LocationObject } from "expo-location"
import type { Location, PrecisePosition } from "./types"

const READ_TIMEOUT_MS = 20_000
const COARSE_MAX_AGE_MS = 60_000

const load = () => import("expo-location")

type SystemService = typeof Geolocation

/** The phone's own service, for the many phones without Google's, on which expo-location relies. */
async function loadSystemService(): Promise<SystemService> {
  const service = (await import("@react-native-community/geolocation")).default
  // The permission has been asked for.
  service.setRNConfiguration({ skipPermissionRequests: true, locationProvider: "android" })
  return service
}

/** Set once Google's service has failed where the phone's own has not. */
let isGoogleMissing = false

/**
 * The part that the readings of both services have in common.
 */
type Reading = Pick<LocationObject, "timestamp"> & {
  coords: Pick<LocationObject["coords"], "latitude" | "longitude" | "accuracy">
}

const toPrecise = ({ coords: { latitude, longitude, accuracy }, timestamp }: Reading): PrecisePosition => ({
  latitude,
  longitude,
  accuracy,
  timestamp,
})

async function readSystemService(isPrecise: boolean): Promise<PrecisePosition> {
  const service = await loadSystemService()
  const reading = await new Promise<Reading>((resolve, reject) => {
    service.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: isPrecise,
      maximumAge: isPrecise ? 0 : COARSE_MAX_AGE_MS,
      timeout: READ_TIMEOUT_MS,
    })
  })
  // Reached only with a reading in hand. If both services fail, as they may with location switched
  // off, the flag stays as it was and Google's is tried again next time.
  isGoogleMissing = true
  return toPrecise(reading)
}

async function read(isPrecise: boolean): Promise<PrecisePosition> {
  if (isGoogleMissing) return readSystemService(isPrecise)
  const { Accuracy, getCurrentPositionAsync } = await load()
  const options = isPrecise
    ? { accuracy: Accuracy.High }
    : // Otherwise the phone may ask for better positioning, out of the blue.
      { accuracy: Accuracy.Low, mayShowUserSettingsDialog: false }
  // If the second service fails too, its error is the one the caller gets.
  return getCurrentPositionAsync(options).then(toPrecise, () => readSystemService(isPrecise))
}

type Watch = Parameters<Location["watch"]>[0]

async function watchGoogle({ everyMs, everyMeters, onPosition }: Watch) {
  const { Accuracy, watchPositionAsync } = await load()
  const options = { accuracy: Accuracy.High, timeInterval: everyMs, distanceInterval: everyMeters }
  return watchPositionAsync(options, (reading) => onPosition(toPrecise(reading)))
}

async function watchSystemService({ everyMeters, onPosition, onFailure }: Watch) {
  const service = await loadSystemService()
  // A time-out is no reason to give up the watch, so only other errors are reported.
  const watch = service.watchPosition(
    (reading) => onPosition(toPrecise(reading)),
    ({ code, TIMEOUT }) => code !== TIMEOUT && onFailure(),
    { enableHighAccuracy: true, distanceFilter: everyMeters },
  )
  // Takes the shape of expo-location's subscription, so that `watch` can end either kind alike.
  return { remove: () => service.clearWatch(watch) }
}

export const location: Location = {
  permission: async () => (await (await load()).getForegroundPermissionsAsync()).status,

  askPermission: async () => (await (await load()).requestForegroundPermissionsAsync()).granted,

  // Without an `android` part, as on an iPhone, the answer is false.
  isKeptVague: async () =>
    (await (await load()).getForegroundPermissionsAsync()).android?.accuracy === "coarse",

  position: async () => {
    // A rough position will do here, and the phone's own service may give one up to a minute old.
    const { latitude, longitude } = await read(false)
    return { latitude, longitude }
  },

  // The timer spans the whole read, fallback included: if Google's service takes 15 seconds to
  // fail, 5 are left for the phone's own. A reading that comes later is dropped, as the promise is
  // settled by then.
  precisePosition: () =>
    new Promise((resolve, reject) => {
      // expo-location has no time-out, and indoors a read may never end.
      const timer = setTimeout(() => reject(new Error("location_timeout")), READ_TIMEOUT_MS)
      void read(true)
        .then(resolve, reject)
        .finally(() => clearTimeout(timer))
    }),

  watch: ({ onPosition, onFailure, ...distances }) => {
    let isLive = true
    const fail = () => {
      if (isLive) onFailure()
    }
    // Chosen once for the watch's whole life: a start that fails is told to `onFailure`, and the
    // other service isn't tried.
    const start = isGoogleMissing ? watchSystemService : watchGoogle
    // After a failed start this resolves to undefined, hence the `?.` when it is stopped.
    const started = start({
      ...distances,
      onPosition: (position) => isLive && onPosition(position),
      onFailure: fail,
    }).catch(fail)
    return () => {
      // Silences both callbacks at once, even before the watch has started; the subscription can
      // be removed only when the start is through.
      isLive = false
      void started.then((subscription) => subscription?.remove())
    }
  },
}
