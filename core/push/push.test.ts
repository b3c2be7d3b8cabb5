/*
 * Drives registration, sign-out and revocation through a fake service and mocked push clients, and
 * reads the results from the answers, the requests sent and the cached registrations. Time is
 * faked, so a test must move the clock itself wherever a time limit or the age of an upload
 * matters. Each test starts with "lin" signed in and an empty store. The later tests turn to the
 * cache rules, the offer in a browser and the queue that registrations run through.
 */
import { getExpoPushTokenAsync, getPermissionsAsync, requestPermissionsAsync } from "expo-notifications"
import JPush from "jpush-react-native"
import { NativeModules, Platform } from "react-native"
import { type Answer, fakeService, heldAnswer, signInAs, status } from "@/testing/fakeService"
import { session } from "../session/session"
import { settings } from "../settings"
import { kv } from "../stores/kv"
import { awaitPushRegistrationIdle, enqueuePushRegistration } from "./pushQueue"
import {
  cachedJPushRegistrationId,
  cachedPlatformPushToken,
  cachedPushRegistrations,
  clearCachedPushRegistrations,
  type DeviceVendor,
  pushStatusSnapshot,
  savePushUpload,
} from "./pushRegistrations"
import { registerForPush, unregisterCurrentDevicePush } from "./registerForPush"
import {
  _resetWebPushArm,
  armWebPushNudge,
  currentWebPushArm,
  disarmWebPushNudge,
  subscribeWebPushArm,
} from "./webPushNudge"
import {
  cachedWebPushUpload,
  clearCachedWebPushRegistration,
  markWebPushDisabled,
  saveWebPushRegistration,
  webPushDisabledLocally,
} from "./webPushRegistration"

const PLATFORM = { vendor: "expo", token: "ExponentPushToken[device]" }
const JPUSH = { vendor: "jpush", token: "jpush-device" }

/**
 * Never settles, so that only a time limit can end the wait for it.
 */
const silence = () => new Promise<never>(() => {})

const accept = () => fakeService.answer({ "/api/push-token": { ok: true } })
const requests = () =>
  fakeService.requests().map(({ method, path, body }) => ({ request: `${method} ${path}`, body }))
const sent = () => requests().map(({ request }) => request)

beforeEach(async () => {
  jest.useFakeTimers()
  settings.pushProjectId = "project"
  settings.jpushAppKey = "a88229e1706ce72898218b0e"
  NativeModules.JPushModule = {}
  accept()
  await signInAs("lin")
  // Emptied last, so that no registration kept by an earlier test counts as cached.
  kv.clearAll()
})

/**
 * Lets promises settle between the timers too; with 0 it only carries pending work on, without
 * moving the clock on.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

test("a device is registered with both services, once a day for each member", async () => {
  const upload = (registration: object) => ({
    request: "POST /api/push-token",
    body: { ...registration, platform: "android" },
  })
  expect(await registerForPush("lin")).toEqual({
    expo: { ok: true, ...PLATFORM, cached: false },
    jpush: { ok: true, ...JPUSH, cached: false },
  })
  // The two uploads may come in either order.
  expect(requests()).toEqual(expect.arrayContaining([upload(PLATFORM), upload(JPUSH)]))
  expect(pushStatusSnapshot("lin")).toEqual({ hasToken: true, lastUploadAt: Date.now() })
  expect(pushStatusSnapshot("mei")).toEqual({ hasToken: false, lastUploadAt: null })

  // One second short of 24 hours the upload still counts; the next second makes it a full day, and
  // both are sent again.
  await pass(86_399_000)
  expect(await registerForPush("lin")).toMatchObject({ expo: { cached: true }, jpush: { cached: true } })
  await pass(1_000)
  expect(await registerForPush("lin")).toMatchObject({ expo: { cached: false }, jpush: { cached: false } })
  await signInAs("mei")
  expect(await registerForPush("mei")).toMatchObject({ expo: { cached: false }, jpush: { cached: false } })
  // The device now belongs to "mei", so nothing kept on it may be revoked in the name of "lin".
  expect(cachedPushRegistrations("lin")).toEqual([])
})

const REFUSED = { granted: false } as Awaited<ReturnType<typeof getPermissionsAsync>>

test.each<[string, () => void, object]>([
  [
    "the member refuses",
    () => {
      // Both the look at the present permission and the question itself have to refuse, or the
      // answer could still turn out as granted.
      jest.mocked(getPermissionsAsync).mockResolvedValueOnce(REFUSED)
      jest.mocked(requestPermissionsAsync).mockResolvedValueOnce(REFUSED)
    },
    { expo: { ok: false, vendor: "expo", reason: "denied" } },
  ],
  [
    "the platform's service is silent",
    () => jest.mocked(getExpoPushTokenAsync).mockImplementationOnce(silence),
    { expo: { reason: "error" }, jpush: { ok: true } },
  ],
  [
    "JPush gives no id",
    () => jest.mocked(JPush.getRegistrationID).mockImplementation((answer) => answer({ registerID: "" })),
    { expo: { ok: true }, jpush: { reason: "no-regid" } },
  ],
  [
    "our own service is down",
    () => {
      // Both ids are at hand here and only their upload fails, which is why the two services
      // report the same reason.
      fakeService.answer({ "POST /api/push-token": status(503) })
    },
    { expo: { reason: "no-network" }, jpush: { reason: "no-network" } },
  ],
])("a registration tells what is missing when %s", async (_name, prepare, result) => {
  prepare()
  const registration = registerForPush("lin")
  // Awaiting the registration first would hang: the silent service is given up only when the clock
  // moves.
  await pass(30_000)
  expect(await registration).toMatchObject(result)
  // Unlike the mocks made for one call, the one without an id would outlast its test, so the usual
  // answer is put back.
  jest.mocked(JPush.getRegistrationID).mockImplementation((answer) => answer({ registerID: JPUSH.token }))
})

describe("signing out", () => {
  // Each row gives the answer to the DELETE, the registrations still cached afterwards and the
  // requests sent. Without an answer of its own, a row keeps the accepting one from the setup.
  test.each<[string, Answer | undefined, { left: object[]; calls: string[] }]>([
    ["ends the notices", undefined, { left: [], calls: ["DELETE /api/push-token", "POST /api/auth/logout"] }],
    [
      "goes on when the service refuses",
      status(500),
      { left: [PLATFORM, JPUSH], calls: ["DELETE /api/push-token", "POST /api/auth/logout"] },
    ],
    ["goes on after 3 s of silence", silence, { left: [PLATFORM, JPUSH], calls: ["DELETE /api/push-token"] }],
  ])("%s, and the next sign-in registers anew", async (_name, answer, { left, calls }) => {
    await registerForPush("lin")
    // Drops the uploads, so that the list of calls begins with the sign-out.
    fakeService.forgetRequests()
    if (answer) fakeService.answer({ "DELETE /api/push-token": answer })
    const signOut = session.signOut()
    // The clock has to move before the sign-out is awaited, or the silent service would hold it
    // for good.
    await pass(3_000)
    await signOut
    expect(sent()).toEqual(calls)
    expect(requests()[0]?.body).toEqual({ registrations: [PLATFORM, JPUSH] })
    // Registrations are cleared only after the service has accepted; after a refusal or silence
    // they stay.
    expect(cachedPushRegistrations("lin")).toEqual(left)

    await signInAs("lin")
    // Uploaded anew even where the registrations were left, because their upload times are
    // forgotten before the DELETE is sent.
    expect(await registerForPush("lin")).toMatchObject({ expo: { cached: false }, jpush: { cached: false } })
  })

  test("revokes what is being uploaded, and never waits for another push service", async () => {
    // Keeps the upload open until it is released, so that the sign-out begins in the middle of it.
    const upload = heldAnswer()
    fakeService.answer({ "POST /api/push-token": upload })
    jest.mocked(getExpoPushTokenAsync).mockImplementationOnce(silence)
    const registration = registerForPush("lin")
    await pass(0)
    const signOut = session.signOut()
    await pass(0)
    // The DELETE waits for the open upload. Sent earlier, it could be overtaken by the upload, and
    // the device would stay registered after the sign-out.
    expect(sent()).toEqual(["POST /api/push-token"])
    upload.release({ ok: true })
    await signOut
    // The other service has given no token yet, so there is nothing of it to revoke and the
    // sign-out has not waited for it.
    expect(requests()[1]).toEqual({ request: "DELETE /api/push-token", body: { registrations: [JPUSH] } })
    // Lets the silent service run into its time limit, to show that the late end of the
    // registration caches nothing.
    await pass(30_000)
    await registration
    expect(cachedPushRegistrations("lin")).toEqual([])
  })
})

test("a device leaves the push services at its member's wish, unless the service refuses", async () => {
  // With nothing registered, the wish is already fulfilled and needs no request.
  expect(await unregisterCurrentDevicePush("lin")).toBe(true)
  expect(requests()).toEqual([])
  await registerForPush("lin")
  fakeService.answer({ "DELETE /api/push-token": status(404) })
  expect(await unregisterCurrentDevicePush("lin")).toBe(false)
  // Both are kept after the refusal, so that the next attempt can still name them.
  expect(cachedPushRegistrations("lin")).toHaveLength(2)
  accept()
  expect(await unregisterCurrentDevicePush("lin")).toBe(true)
  expect(cachedPushRegistrations("lin")).toEqual([])
})

test("nothing is registered or ended for whoever has signed in meanwhile", async () => {
  // Replaced as soon as the promise below is made, since its executor runs at once; the call
  // further down therefore settles that promise.
  let give = (_token: { type: "expo"; data: string }) => {}
  const late = new Promise<Parameters<typeof give>[0]>((resolve) => {
    give = resolve
  })
  jest.mocked(getExpoPushTokenAsync).mockReturnValueOnce(late)
  const registration = registerForPush("lin")
  await pass(0)
  // JPush has finished while "lin" was still signed in, which is why its part succeeds below.
  expect(cachedPushRegistrations("lin")).toEqual([JPUSH])
  await signInAs("mei")
  fakeService.forgetRequests()
  // The token arrives only after the change of member and must not be uploaded under either name.
  give({ type: "expo", data: PLATFORM.token })
  expect(await registration).toMatchObject({ expo: { ok: false }, jpush: { ok: true } })
  expect(await registerForPush("lin")).toMatchObject({ expo: { reason: "no-owner" } })
  expect(await unregisterCurrentDevicePush("lin")).toBe(false)
  // Covers the late token, the new registration and the revocation alike: none of them reached the
  // service.
  expect(requests()).toEqual([])
})

test("the end of a deleted account forgets its registrations alone, without a request", async () => {
  await registerForPush("lin")
  // Written straight to the cache, so that a registration of someone else is there when the
  // account of "lin" ends.
  savePushUpload("jpush", { token: "of-another-member", ownerUserId: "mei", uploadedAt: 1 })
  session.captureAccountDeletionIdentity()
  fakeService.forgetRequests()
  await session.finalizeDeletedAccount("token of lin", "lin")
  expect(requests()).toEqual([])
  expect(cachedPushRegistrations("lin")).toEqual([])
  expect(cachedPushRegistrations("mei")).toHaveLength(1)
})

// Revoking asks for less than reading: a malformed token such as "12345 67890" isn't used, but is
// still named to the service. Too short a text is neither; for JPush, 10 characters pass and 9
// don't.
test.each<[DeviceVendor, string, { read: boolean; revoked: boolean }]>([
  ["expo", "ExponentPushToken[a]", { read: true, revoked: true }],
  ["expo", "ExpoPushToken[a]", { read: true, revoked: true }],
  ["expo", "ExpoPushToken[]", { read: false, revoked: true }],
  ["expo", "short", { read: false, revoked: false }],
  ["jpush", "1234567890", { read: true, revoked: true }],
  ["jpush", "123456789", { read: false, revoked: false }],
  ["jpush", "12345 67890", { read: false, revoked: true }],
])("of a kept %s registration, %j is read and revoked: %j", (vendor, token, { read, revoked }) => {
  savePushUpload(vendor, { token, ownerUserId: "lin", uploadedAt: 1 })
  const cached = vendor === "expo" ? cachedPlatformPushToken : cachedJPushRegistrationId
  expect([cached("lin"), cached("mei")]).toEqual([read ? token : null, null])
  expect(cachedPushRegistrations("lin")).toEqual(revoked ? [{ vendor, token }] : [])
})

test("a newer token outlives the end of the one before", () => {
  savePushUpload("expo", { token: "ExponentPushToken[new]", ownerUserId: "lin", uploadedAt: 1 })
  // Clearing compares tokens, not just vendor and owner, so a late answer about the old token
  // can't remove the new one.
  expect(clearCachedPushRegistrations("lin", [{ vendor: "expo", token: "ExponentPushToken[old]" }])).toBe(
    false,
  )
  expect(cachedPlatformPushToken("lin")).toBe("ExponentPushToken[new]")
})

test("a browser's registration is its owner's, and sixteen members may want none", () => {
  const endpoint = "https://push.example/1"
  expect(saveWebPushRegistration("lin", "short")).toBe(false)
  expect(saveWebPushRegistration("lin", endpoint, 5)).toBe(true)
  expect([cachedWebPushUpload("lin"), cachedWebPushUpload("mei")]).toEqual([
    { endpoint, uploadedAt: 5 },
    null,
  ])
  // One character more makes it another endpoint, and the kept one stays.
  expect(clearCachedWebPushRegistration("lin", `${endpoint}0`)).toBe(false)
  expect(clearCachedWebPushRegistration("lin", endpoint)).toBe(true)
  expect(cachedWebPushUpload("lin")).toBeNull()

  const members = Array.from({ length: 17 }, (_, index) => `member ${index}`)
  members.forEach(markWebPushDisabled)
  // One member more than the list holds: the earliest mark, that of "member 0", makes room for the
  // last.
  expect(members.filter(webPushDisabledLocally)).toEqual(members.slice(1))
  // A new registration also takes back the member's earlier wish for none.
  saveWebPushRegistration("member 16", endpoint)
  expect(webPushDisabledLocally("member 16")).toBe(false)
})

test("a send lets a browser offer its notices, and never a phone", () => {
  const listener = jest.fn()
  subscribeWebPushArm(listener)
  armWebPushNudge("meetup")
  expect(currentWebPushArm()).toBeNull()

  const platform = jest.replaceProperty(Platform, "OS", "web")
  armWebPushNudge("meetup")
  expect(currentWebPushArm()).toBe("meetup")
  disarmWebPushNudge()
  expect(currentWebPushArm()).toBeNull()
  _resetWebPushArm()
  armWebPushNudge("idea")
  // Only arming and disarming in the browser are heard. The attempt on the phone changes nothing,
  // and after the reset the listener is no longer told.
  expect(listener).toHaveBeenCalledTimes(2)
  // Put back, or the tests that follow would run as if in a browser.
  platform.restore()
})

test("the push queue is idle once nothing joins it any more", async () => {
  const done: string[] = []
  const failing = enqueuePushRegistration(async () => {
    // Joins while the first task is still running. That task's failure must not keep the second
    // from its turn.
    void enqueuePushRegistration(() => done.push("second"))
    throw new Error("first")
  })
  await expect(failing).rejects.toThrow("first")
  // Idle means that the task added meanwhile has ended too, not just the one known at the start.
  await awaitPushRegistrationIdle()
  expect(done).toEqual(["second"])
})
