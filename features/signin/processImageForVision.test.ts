/*
 * Pins down how processImageForVision scales a picture before encoding it, and that it rejects
 * when no base64 comes back.
 */
import { imageCodec } from "@/platform/imageCodec"
import { processImageForVision } from "./processImageForVision"

const toJpeg = jest.spyOn(imageCodec, "toJpeg")

// The longer side is bound to 1280 and a smaller one keeps its size. A missing, zero or NaN size
// falls back to a width of 1280.
test.each([
  [undefined, { width: 1280 }],
  [{ width: 800, height: 600 }, { width: 800 }],
  [{ width: 4000, height: 3000 }, { width: 1280 }],
  [{ width: 3000, height: 4000 }, { height: 1280 }],
  [{ width: 0, height: 500 }, { width: 1280 }],
  [{ width: Number.NaN, height: 500 }, { width: 1280 }],
])("a picture of size %j is scaled to %j", async (size, scaleTo) => {
  toJpeg.mockResolvedValue({ base64: "/9j/", width: 1, height: 1 })
  await processImageForVision("file:///card.png", size)
  expect(toJpeg).toHaveBeenLastCalledWith("file:///card.png", scaleTo, 0.85)
})

// The expected message starts with the codec's own name, so renaming the codec breaks this test.
test("an encoder that gives no bytes fails", async () => {
  toJpeg.mockResolvedValue({ base64: undefined, width: 1, height: 1 })
  await expect(processImageForVision("file:///card.png")).rejects.toThrow("ImageManipulator 没返回 base64")
})
