/*
 * Drives the sheet through its buttons and its long press against a fake device, once with a
 * ground picture that fails and is loaded again, once with a capture that yields nothing to copy
 * or save. Each test opens the sheet first and then settles the pictures itself, since the export
 * buttons depend on that outcome.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { renderScreen } from "@/testing/renderScreen"
import { PosterSheet } from "./PosterSheet"

const POST = { postId: "abc", kind: "ask", topic: "offer", body: "offer 还能再谈吗？", reactionCount: 3 }

const button = (name: string) => screen.getByRole("button", { name })

async function open() {
  const device = fakePosterDevice()
  await renderScreen(<PosterSheet post={POST} onClose={() => {}} />)
  // 801 is the issue number derived from the id abc, so finding it shows that the poster's model
  // is on the screen.
  await screen.findByText("第 801 期")
  return device
}

test("without its ground only the link can be copied; after a retry a long press saves the poster", async () => {
  const device = await open()
  settlePosterPictures("error")
  expect(button("保存潮下图片")).toBeDisabled()
  expect(button("复制潮下分享图片")).toBeDisabled()
  fireEvent.press(button("复制链接"))
  await screen.findByText("帖子链接已复制")
  expect(setStringAsync).toHaveBeenLastCalledWith(expect.stringMatching(/\/web\/undertow\/abc$/))

  fireEvent.press(button("底图装载失败 · 重新装载"))
  settlePosterPictures()
  fireEvent(screen.getByLabelText("潮下分享海报，长按保存到相册"), "longPress")
  await screen.findByText("正在生成…")
  await screen.findByText("分享卡已存相册 · 可以直接发朋友圈")
  expect(device.capture).toHaveBeenCalledWith({ width: 1024, height: 1536 })
  // toMatchObject compares the array's length too, so this also holds the long press to a single
  // delivered file.
  expect(device.delivered).toMatchObject([{ name: expect.stringContaining("siltpath-undertow-801") }])
})

test("a failed copy and a failed save each say so, and free the buttons", async () => {
  const device = await open()
  settlePosterPictures()
  device.capture.mockResolvedValue("")
  fireEvent.press(button("复制潮下分享图片"))
  await screen.findByText("图片复制失败 · 请用保存图片")
  // This press has an effect only if the failed copy has released the button.
  fireEvent.press(button("保存潮下图片"))
  await screen.findByText("分享卡生成失败 · 稍后再试")
  expect(button("保存潮下图片")).toBeEnabled()
})
