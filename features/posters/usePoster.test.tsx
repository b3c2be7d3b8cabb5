/*
 * Drives a poster through its real preview and action buttons on a fake device, from loading its
 * pictures to saving, sharing or copying the file. `Host` mounts a `Sheet` and can change or close
 * it, which is how the tests interrupt an export. Pictures settle only when a test says so, and
 * each export test sets up its device before the screen opens. The checks look at what the member
 * is told, what was delivered and which files are left behind.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { session } from "@/core/session/session"
import { CAPTURED_PNG, fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { OffScreenPoster } from "./OffScreenPoster"
import { PosterActionRow } from "./PosterActionRow"
import { PosterPreview } from "./PosterPreview"
import type { Steps } from "./scene"
import { usePoster } from "./usePoster"
import { usePosterActions } from "./usePosterActions"

/**
 * Captures are expected at twice this size, 688 by 1096.
 */
const BOX = { x: 0, y: 0, width: 344, height: 548 }
const GROUND = { kind: "picture", source: "https://pictures.example/ground.png", ...BOX } as const
const ANY_TOAST = /相册|剪贴板|长按|失败/

type Options = { steps?: Steps; sideBySide?: boolean; tries?: number; isOffScreen?: boolean }

/**
 * The title is drawn as a text step, so a new title changes the sketch and with it the poster's
 * scope. The name holds dots, a slash and a space on purpose, to show what becomes of them in a
 * file name.
 */
function Sheet({ title, steps = [GROUND], isOffScreen, ...options }: Options & { title: string }) {
  const poster = usePoster({
    draw: () => ({
      ...BOX,
      steps: [...steps, { kind: "text", text: title, x: 9, y: 9, size: 9, color: "#000" }],
    }),
    name: "siltpath-../a b",
    ...options,
  })
  const actions = usePosterActions(poster, { shareTitle: "分享海报" })
  return (
    <>
      {isOffScreen ? <OffScreenPoster poster={poster} /> : <PosterPreview poster={poster} label="海报" />}
      <PosterActionRow
        actions={actions}
        buttons={[
          { action: "save", label: "save" },
          { action: "share", label: "share" },
        ]}
      />
    </>
  )
}

/**
 * "change" switches between two titles, so pressing it twice brings back an identical scene.
 * "close" unmounts the sheet together with its poster.
 */
function Host(options: Options) {
  const [title, setTitle] = useState<string | undefined>("甲")
  return (
    <>
      {title && <Sheet title={title} {...options} />}
      <Button label="change" onPress={() => setTitle(title === "甲" ? "乙" : "甲")} />
      <Button label="close" onPress={() => setTitle(undefined)} />
    </>
  )
}

/**
 * The wait of 0 ms lets promises that the press has started move on before the test looks at the
 * screen.
 */
async function tap(label: string) {
  fireEvent.press(screen.getByText(label))
  await pass(0)
}

async function openReady(options: Options = {}) {
  await renderScreen(<Host {...options} />)
  settlePosterPictures()
}

describe("readiness", () => {
  test("a missing picture stops the poster until a retry loads it, and a change waits for it anew", async () => {
    await renderScreen(<Host />)
    expect(screen.getByRole("button", { name: "save" })).toBeDisabled()
    settlePosterPictures("error")
    expect(screen.getByText(/海报底图装载失败/)).toBeOnTheScreen()
    expect(screen.getByRole("button", { name: "save" })).toBeDisabled()

    await tap("重新装载海报素材")
    settlePosterPictures()
    expect(screen.getByRole("button", { name: "save" })).toBeEnabled()
    await tap("change")
    // The new title begins another scope, so the picture that loaded for the old one doesn't make
    // this one ready.
    expect(screen.getByRole("button", { name: "save" })).toBeDisabled()
  })

  test("an optional picture that fails gives way to its stand-in", async () => {
    const initial = { kind: "text", text: "林", x: 9, y: 9, size: 9, color: "#000" } as const
    const drawnInitials = () => screen.UNSAFE_queryAllByProps({ content: "林" })
    await renderScreen(<Host steps={[{ ...GROUND, otherwise: [initial] }]} />)
    expect(drawnInitials()).toEqual([])
    settlePosterPictures("error")
    expect(drawnInitials()).not.toEqual([])
    expect(screen.getByRole("button", { name: "save" })).toBeEnabled()
  })

  test("a link too long for a QR code gives no poster", async () => {
    // A QR code holds at most 2,953 bytes, and lowercase letters can't use its denser alphanumeric
    // mode, so 4,000 of them never fit.
    await openReady({ steps: [{ kind: "qr", link: "x".repeat(4_000), x: 0, y: 0, size: 32 }] })
    expect(screen.getByText(/二维码生成失败/)).toBeOnTheScreen()
    expect(screen.getByRole("button", { name: "save" })).toBeDisabled()
  })
})

describe("an export", () => {
  // Without `sideBySide` the second tap meets a running export and ends as "busy"; with it, both
  // run to a file.
  test.each([
    [false, 1],
    [true, 2],
  ])("of two quick taps, side by side %s, saves %i under safe names", async (sideBySide, count) => {
    const device = fakePosterDevice()
    await openReady({ sideBySide })
    // Pressed without waiting, so that the next tap comes while this export is still under way.
    fireEvent.press(screen.getByText("save"))
    await tap("save")

    expect(device.capture).toHaveBeenCalledWith({ width: 688, height: 1096 })
    const file = { name: expect.stringMatching(/^siltpath-ab-\d+\.png$/), content: "PNG" }
    expect(device.delivered).toEqual(Array(count).fill(file))
    // Two exports of the same poster must not share a name, or one file could replace the other.
    expect(new Set(device.delivered.map(({ name }) => name)).size).toBe(count)
    expect(screen.getByText("海报已保存到相册 ✓")).toBeOnTheScreen()
    expect(device.filesLeft()).toEqual([])
  })

  // There is no preview here, so this shows that the off-screen view alone is enough to load and
  // capture the poster.
  test("of a poster off the screen waits for its picture too, and is saved at full size", async () => {
    const device = fakePosterDevice()
    await renderScreen(<Host isOffScreen />)
    expect(screen.getByRole("button", { name: "save" })).toBeDisabled()

    settlePosterPictures()
    await tap("save")
    expect(device.capture).toHaveBeenCalledWith({ width: 688, height: 1096 })
    expect(device.delivered).toHaveLength(1)
  })

  type Device = ReturnType<typeof fakePosterDevice>
  const broken = new Error("broken")

  // Each case names the trouble, the button, how to make the device fail and a part of the
  // expected toast. A failing share sheet falls back to the clipboard, and only when that fails
  // too is the member told to press the card.
  test.each<[string, string, (device: Device) => unknown, string]>([
    [
      "refused permission",
      "save",
      (d) => d.permission.mockResolvedValue({ status: "denied" }),
      "需要相册权限",
    ],
    ["a full library", "save", (d) => d.save.mockRejectedValue(broken), "海报处理失败"],
    ["an empty picture", "save", (d) => d.capture.mockResolvedValue(""), "海报处理失败"],
    ["a failing share sheet", "share", (d) => d.share.mockRejectedValue(broken), "已复制到剪贴板"],
    [
      "a failing sheet and clipboard",
      "share",
      (d) => [d.share, d.copy].map((step) => step.mockRejectedValue(broken)),
      "长按卡片可保存",
    ],
  ])("tells of %s and leaves no file", async (_, action, spoil, toast) => {
    const device = fakePosterDevice()
    // Done before the screen opens, so that the failure is in place by the time of the tap.
    spoil(device)
    await openReady()
    await tap(action)
    expect(screen.getByText(toast, { exact: false })).toBeOnTheScreen()
    expect([...device.delivered, ...device.filesLeft()]).toEqual([])
  })

  test.each([true, false])(
    "is shared where there is a share sheet (%s), else copied",
    async (hasShareSheet) => {
      const device = fakePosterDevice({ hasShareSheet })
      await openReady()
      await tap("share")
      const sheetOptions = { mimeType: "image/png", UTI: "public.png", dialogTitle: "分享海报" }
      // Exactly one of the two ways is used: a successful share must not copy as well.
      expect(device.share.mock.calls).toEqual(hasShareSheet ? [[expect.any(String), sheetOptions]] : [])
      expect(device.copy.mock.calls).toEqual(hasShareSheet ? [] : [[CAPTURED_PNG]])
      // The app that it goes to may still have to read it.
      expect(device.filesLeft()).toEqual(hasShareSheet ? ["shared"] : [])
    },
  )

  test("gives each try of a silent painter 8 s, and is free again afterwards", async () => {
    const device = fakePosterDevice()
    // This promise never settles, so only the time limit can end a try.
    device.capture.mockReturnValue(new Promise(() => {}))
    await openReady({ tries: 2 })
    await tap("save")
    // Two tries of 8 s make 16,000 ms. One millisecond earlier there must be no toast yet.
    await pass(15_999)
    expect(screen.queryByText(ANY_TOAST)).toBeNull()
    await pass(1)
    expect(screen.getByText("海报处理失败 · 请重试")).toBeOnTheScreen()

    device.capture.mockResolvedValue(CAPTURED_PNG)
    // Would deliver nothing if the failed export had left the poster busy.
    await tap("save")
    expect(device.delivered).toHaveLength(1)
  })
})

// Each way ends an export by another road: closing clears the poster's current record, changing
// back restores the scope but not the record, and signing out ends the session in which the export
// began.
describe.each<[string, () => Promise<unknown>]>([
  ["closed", () => tap("close")],
  ["changed and changed back", () => tap("change").then(() => tap("change"))],
  ["left by its member", () => act(() => session.signOut())],
])("a poster that is %s", (_, interrupt) => {
  // Each case holds up one step of the device and gives its answer only after the interruption.
  // The failing share matters because it would otherwise go on to the clipboard.
  test.each([
    ["capture", "save", CAPTURED_PNG],
    ["permission", "save", { status: "granted" }],
    ["save", "save", undefined],
    ["share", "share", new Error("broken")],
  ] as const)(
    "during the wait for %s goes no further, without a toast or a file",
    async (step, action, answer) => {
      const device = fakePosterDevice()
      // Replaced at once, as a promise runs its function while it is being made. The empty start
      // only gives the variable a value before that.
      let release = () => {}
      ;(device[step] as jest.Mock).mockReturnValue(
        new Promise((resolve, reject) => {
          release = () => (answer instanceof Error ? reject(answer) : resolve(answer))
        }),
      )
      await openReady()
      await tap(action)
      // Makes sure that the export has reached the step in question before it is interrupted.
      expect(device[step]).toHaveBeenCalledTimes(1)

      await interrupt()
      release()
      // Gives the released export the chance to go on wrongly before the checks.
      await pass(0)
      expect(screen.queryByText(ANY_TOAST)).toBeNull()
      expect([...device.delivered, ...device.filesLeft(), ...device.copy.mock.calls]).toEqual([])
    },
  )
})
