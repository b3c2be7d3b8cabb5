/*
 * Drives voice input through the real `Composer`, with the recorder, the file system and the
 * service replaced by fakes. `pressAndHold` renders and presses, `release` lets go, and the tests
 * then look at the uploads, the toasts and what was written to the field. The fakes count live
 * recorders and files in `mockPhone`, which must be back at nothing after each test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from "expo-audio"
import { nativeUserActivity } from "@/core/activity/userActivity"
import { session } from "@/core/session/session"
import { FIRST_RUN_SEED } from "@/shell/startUp/firstRun"
import { type Answer, fakeService, heldAnswer, signInAs, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { openPage } from "@/ui/navigation"
import { Composer } from "../composer/Composer"

/**
 * Jest lifts `jest.mock` above the other code and lets its factories use outer variables only if
 * their names begin with `mock`.
 */
const mockPhone = { files: new Set<string>(), liveRecorders: 0 }

jest.mock("expo-audio", () => ({
  getRecordingPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestRecordingPermissionsAsync: jest.fn(),
  setAudioModeAsync: async () => {},
  RecordingPresets: {},
  AudioModule: {
    AudioRecorder: class {
      uri = "file:///cache/recording.m4a"
      startedAt?: number
      prepareToRecordAsync = async () => mockPhone.files.add(this.uri)
      /**
       * The length comes from the clock, so the time that a test lets pass during the hold is the
       * length of the recording.
       */
      getStatus = () => ({ durationMillis: this.startedAt ? Date.now() - this.startedAt : 0 })
      record() {
        this.startedAt = Date.now()
        mockPhone.liveRecorders++
      }
      async stop() {
        this.startedAt = undefined
        mockPhone.liveRecorders--
      }
      release() {}
    },
  },
}))

jest.mock("expo-file-system", () => ({
  // An arrow function can't be called with `new`; this one can, and the object it returns becomes
  // the result.
  File: function File(uri: string) {
    return { base64: async () => "c291bmQ=", delete: () => mockPhone.files.delete(uri) }
  },
}))

const write = jest.fn()
const button = () => screen.getByLabelText("语音输入")
const uploads = () => fakeService.requests("/api/transcribe")

/**
 * The blanks around the default text show that a transcript is trimmed before it is written.
 */
async function pressAndHold(ms: number, answer: Answer = { text: " 想认识做投资的同学 " }, input = "") {
  write.mockClear()
  // The case that sends the app to the background would otherwise leave it there for the next
  // test.
  nativeUserActivity.setAppState("active")
  const idle = () => {}
  await renderScreen(
    <Composer input={input} onChangeInput={write} isReady isReplying={false} onSend={idle} onAttach={idle} />,
    { answers: { "POST /api/transcribe": answer } },
  )
  fireEvent(button(), "pressIn")
  // Lets the recorder load and start first, so that `ms` counts from a running recording.
  await pass(0)
  await pass(ms)
}

async function release() {
  fireEvent(button(), "pressOut")
  await pass(0)
}

/**
 * Holds for the next reading of the permission only; after it the mock grants again.
 */
const permissionIs = (answer: object) =>
  jest.mocked(getRecordingPermissionsAsync).mockResolvedValueOnce(answer as never)

// Catches a microphone left running or a recording left on disk, whichever way a test ended it.
afterEach(() => expect(mockPhone).toEqual({ files: new Set(), liveRecorders: 0 }))

test("a recording goes out with the member's token, and its words into the composer", async () => {
  await pressAndHold(300)
  await release()
  expect(uploads()).toMatchObject([
    { token: "token of lin", body: { audio: "c291bmQ=", mimeType: "audio/m4a" } },
  ])
  expect(write.mock.calls).toEqual([["想认识做投资的同学"]])
})

// A blank goes in only between English and English: "meet" and "someone" get one, "John" and "那"
// don't. A line break already parts the words, and the app's own first question is replaced as a
// whole.
test.each([
  ["周末有空，", "想认识做投资的同学", "周末有空，想认识做投资的同学"],
  ["I'd like to meet", "someone in finance", "I'd like to meet someone in finance"],
  ["想认识 John", "那样的人", "想认识 John那样的人"],
  ["First line\n", "second line", "First line\nsecond line"],
  [FIRST_RUN_SEED, "想认识做投资的同学", "想认识做投资的同学"],
])("after %j, %j is added", async (input, text, expected) => {
  await pressAndHold(900, { text }, input)
  await release()
  expect(write.mock.calls).toEqual([[expected]])
})

// 299 ms is one below the shortest hold that is sent. The blank transcript is sent, but trims to
// "". The 401 must cost the member neither the session nor the text in the field.
test.each<[string, number, Answer, string]>([
  ["a hold that is too short", 299, { text: "喂" }, "没有识别到内容，请重试"],
  ["a blank transcript", 900, { text: " " }, "没有识别到内容，请重试"],
  ["a 401", 900, status(401), "识别失败，请重试"],
])("%s leaves the composer and the session alone", async (_case, ms, answer, toast) => {
  jest.spyOn(console, "warn").mockImplementation(() => {})
  await pressAndHold(ms, answer)
  await release()
  expect(screen.getByText(toast)).toBeTruthy()
  expect(write).not.toHaveBeenCalled()
  expect(session.getSnapshot().identity).not.toBeNull()
})

// 59 and 1 seconds make up the 60,000 ms upload limit: still busy just before it, free again once
// it is reached.
test("a silent service frees the button after a minute", async () => {
  await pressAndHold(900, silence)
  await release()
  await pass(59_000)
  expect(button()).toBeDisabled()
  await pass(1_000)
  expect(screen.getByText("识别失败，请重试")).toBeTruthy()
  expect(button()).toBeEnabled()
})

const BLOCKED = { status: "denied", canAskAgain: false }

// The request is made even where `canAskAgain` is false, and its answer decides. With a toast the
// hold has already failed, so the release uploads nothing; without one the recording goes out.
test.each<[string, object, RegExp | undefined]>([
  ["says no more", BLOCKED, /麦克风已被禁用/],
  ["is refused", { status: "denied", canAskAgain: true }, /需要麦克风权限/],
  ["is allowed once more", { granted: true }, undefined],
])("a microphone that seems blocked is asked for all the same, and %s", async (_case, answer, toast) => {
  permissionIs(BLOCKED)
  jest.mocked(requestRecordingPermissionsAsync).mockResolvedValueOnce(answer as never)
  await pressAndHold(900)
  if (toast) expect(screen.getByText(toast)).toBeTruthy()
  await release()
  expect(uploads()).toHaveLength(toast ? 0 : 1)
})

// The promise stays open through the whole hold, as a permission dialog would. The release then
// finds no recording, and the one that starts after `grant` has to be discarded, which `afterEach`
// checks.
test("a permission that is granted after the release leaves no recording running", async () => {
  let grant = () => {}
  permissionIs({ status: "undetermined" })
  jest.mocked(requestRecordingPermissionsAsync).mockReturnValueOnce(
    new Promise((resolve) => {
      grant = () => resolve({ granted: true } as never)
    }),
  )
  await pressAndHold(900)
  await release()
  grant()
  await pass(0)
  expect(screen.getByText("没有识别到内容，请重试")).toBeTruthy()
  expect(uploads()).toEqual([])
})

test.each<[string, () => unknown]>([
  ["another page", () => openPage("/settings")],
  ["the background", () => nativeUserActivity.setAppState("background")],
  ["another member", () => signInAs("xu")],
])("%s ends a recording unsent", async (_case, interrupt) => {
  await pressAndHold(900)
  // Proves that a recording was running, or the missing upload would show nothing.
  expect(mockPhone.liveRecorders).toBe(1)
  await act(async () => void (await interrupt()))
  await pass(0)
  expect(uploads()).toEqual([])
})

// The upload has already gone out under the first member when the second signs in, so only the
// check on arrival can stop the words.
test("a transcript that comes after its member has left is dropped", async () => {
  const answer = heldAnswer()
  await pressAndHold(900, answer)
  await release()
  await act(() => signInAs("xu"))
  answer.release({ text: "林的话" })
  await pass(0)
  expect(write).not.toHaveBeenCalled()
})
