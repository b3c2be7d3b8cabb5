import type { Location, Position } from "./types"

const POSITION_MAX_AGE_MS = 60_000

const locate = () =>
  new Promise<Position>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      { maximumAge: POSITION_MAX_AGE_MS },
    )
  })

const isRefusal = (error: unknown) =>
  error instanceof GeolocationPositionError && error.code === error.PERMISSION_DENIED

export const location: Location = {
  permission: async () => {
    const { state } = await navigator.permissions.query({ name: "geolocation" })
    return state === "prompt" ? "undetermined" : state
  },

  // A browser asks when the position is wanted. Not to find one is no refusal.
  askPermission: () =>
    locate().then(
      () => true,
      (error) => !isRefusal(error),
    ),

  position: locate,
}
