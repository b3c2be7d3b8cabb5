/*
 * Plays a phone on which Google's service fails and the system's own answers, and checks that
 * single reads and a watch both use the latter. The order matters: the first read sets the flag on
 * which the later steps rest.
 */
import { getCurrentPositionAsync, watchPositionAsync } from "expo-location"
import { location } from "./location"

const mockReading = { coords: { latitude: 39.99, longitude: 116.31, accuracy: 12 }, timestamp: 1 }
const mockService = {
  setRNConfiguration: jest.fn(),
  getCurrentPosition: (answer: (reading: object) => void) => answer(mockReading),
  watchPosition: jest.fn((tell: (reading: object) => void) => {
    tell(mockReading)
    return 7
  }),
  clearWatch: jest.fn(),
}
// Jest lifts this call above the imports, and lets the factory use an outer variable only if its
// name begins with `mock`.
jest.mock("@react-native-community/geolocation", () => ({ __esModule: true, default: mockService }))

test("a phone without Google's services has a position all the same, and is followed", async () => {
  jest.mocked(getCurrentPositionAsync).mockRejectedValueOnce(new Error("API_NOT_CONNECTED"))
  const place = { latitude: 39.99, longitude: 116.31 }
  expect(await location.position()).toEqual(place)
  expect(await location.precisePosition()).toEqual({ ...place, accuracy: 12, timestamp: 1 })
  // Still one call: the precise read went straight to the phone's own service.
  expect(getCurrentPositionAsync).toHaveBeenCalledTimes(1)

  const onPosition = jest.fn()
  const stop = location.watch({ everyMs: 0, everyMeters: 5, onPosition, onFailure: () => {} })
  // The watch starts behind a dynamic import, so its first reading comes a little later.
  await new Promise(setImmediate)
  expect(onPosition).toHaveBeenCalledWith({ ...place, accuracy: 12, timestamp: 1 })
  stop()
  await new Promise(setImmediate)
  expect(mockService.clearWatch).toHaveBeenCalledWith(7)
  expect(watchPositionAsync).not.toHaveBeenCalled()
})
