/*
 * Checks the poster button as a member meets it: disabled without an address or a loaded ground,
 * then passing the picture on by whatever the device offers. A fake device stands in for capture,
 * sheet, clipboard and album, and the poster's pictures load or fail only when a test settles
 * them.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { renderScreen } from "@/testing/renderScreen"
import { ProbeSharePoster } from "./ProbeSharePoster"

const generate = () => screen.getByRole("button", { name: "生成今日一题分享图" })

const open = (shareUrl = "https://siltpath.example/web/probe-answer?t=signed") =>
  renderScreen(
    <ProbeSharePoster
      probeId="probe:47"
      probeNo={47}
      question="走还是留？"
      senderChoice="留"
      shareUrl={shareUrl}
    />,
  )

test("without a share address there is no poster", async () => {
  // The single space is trimmed away, so a blank address counts as none.
  await open(" ")
  expect(await screen.findByRole("button", { name: "真实分享链暂不可用" })).toBeDisabled()
})

test("the poster waits for its ground, and is copied when the share sheet fails", async () => {
  const device = fakePosterDevice()
  await open()
  await screen.findByText("正在还原真实海报…")
  settlePosterPictures("error")
  expect(generate()).toBeDisabled()
  fireEvent.press(screen.getByText("海报底图装载失败 · 重新装载"))
  settlePosterPictures()

  // A sheet that exists but fails leads to the clipboard, not to the album, which is used where
  // there is no sheet.
  device.share.mockRejectedValueOnce(new Error("no activity"))
  fireEvent.press(generate())
  await screen.findByText("分享图已复制 · 直接粘贴发群")
  expect(device.capture).toHaveBeenCalledWith({ width: 688, height: 1096 })
  expect(device.save).not.toHaveBeenCalled()
})

// The last column counts the pictures that reach the album: one with access, none without it, and
// in neither case a copy.
test.each([
  ["granted", "系统分享不可用 · 分享图已存相册", 1],
  ["denied", "需要相册权限才能保存 · 请在设置里开启", 0],
])("without a share sheet, and access to the photos %s", async (status, toast, saved) => {
  const device = fakePosterDevice({ hasShareSheet: false })
  device.permission.mockResolvedValue({ status })
  await open()
  await screen.findByText("正在还原真实海报…")
  settlePosterPictures()
  fireEvent.press(generate())
  await screen.findByText(toast)
  expect(device.delivered).toHaveLength(saved)
  expect(device.copy).not.toHaveBeenCalled()
})
