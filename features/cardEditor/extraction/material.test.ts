/*
 * Checks what each source turns into before it is sent, with the pickers, the photo library and
 * the image codec replaced by mocks. Results and failures are compared as one string, so a table
 * row can name either. The decks are real zip archives built in memory.
 */
import { strToU8, unzipSync, zipSync } from "fflate"
import { documentPicker } from "@/platform/documentPicker"
import { imageCodec } from "@/platform/imageCodec"
import { photoLibrary } from "@/platform/photoLibrary"
import { addressMaterial, pickImageForExtract, pickPdfForExtract, pickPptForExtract } from "./material"

/**
 * An obstacle's name is the message of its error, so "ppt-no-text" can stand beside extracted text
 * as an outcome.
 */
const outcomeOf = (material: Promise<{ data: string } | undefined>) =>
  material.then(
    (found) => found?.data,
    (error: Error) => error.message,
  )

/**
 * `size` may differ from the real bytes, so a file of 200 MB can be offered without being made.
 */
function offer(bytes: Uint8Array, size = bytes.length) {
  const file = { size, base64: jest.fn(async () => "JVBERi0="), bytes: async () => bytes, discard: jest.fn() }
  jest.spyOn(documentPicker, "pick").mockResolvedValue(file)
  return file
}

const deck = (entries: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(entries).map(([name, xml]) => [`ppt/${name}.xml`, strToU8(xml)])))

/** Gives the first entry another size in the directory. Stored unpacked, since fflate checks a packed one's ratio. */
function unpackingTo(size: number, archive: Uint8Array) {
  // Byte 24 of an entry in the zip's central directory begins its unpacked size. The search finds
  // the first entry, which is why the clip is listed before the slide below.
  const bytes = Buffer.from(zipSync(unzipSync(archive), { level: 0 }))
  bytes.writeUInt32LE(size, bytes.indexOf("PK\x01\x02") + 24)
  return new Uint8Array(bytes)
}

// Slide 10 comes after slide 2, a slide without text adds no line, and `&amp;lt;` is decoded once,
// to `&lt;`. "只读幻灯片" has just the five characters that a deck needs at least.
test.each([
  [
    "slides in the order of their numbers, without notes",
    deck({
      "slides/slide10": "<a:t>十</a:t>",
      "slides/slide2": '<a:t lang="zh">第</a:t><a:t/><a:tbl>表</a:tbl><a:t>二 </a:t>',
      "slides/slide3": "<p:pic/>",
      "notesSlides/notesSlide1": "<a:t>备注</a:t>",
      "slides/slide1": "<a:t>一</a:t>",
    }),
    "一\n第二\n十",
  ],
  [
    "entities",
    deck({ "slides/slide1": "<a:t>R&amp;D &amp;lt; &lt;&#28023;&#x1F43A;&gt;</a:t>" }),
    "R&D &lt; <海🐺>",
  ],
  ["a reference beyond Unicode", deck({ "slides/slide1": "<a:t>&#x110000;</a:t>" }), "ppt-read-failed"],
  ["pictures alone", deck({ "slides/slide1": "<p:pic/>" }), "ppt-no-text"],
  ["no zip archive", strToU8("a presentation in the binary format"), "ppt-no-text"],
  [
    "a slide of 1 GB",
    unpackingTo(1e9, deck({ "slides/slide1": "<a:t>一个很大的幻灯片</a:t>" })),
    "ppt-read-failed",
  ],
  [
    "a clip of 1 GB",
    unpackingTo(1e9, deck({ "media/clip": "…", "slides/slide1": "<a:t>只读幻灯片</a:t>" })),
    "只读幻灯片",
  ],
])("a deck with %s", async (_name, bytes, outcome) => {
  const file = offer(bytes)
  expect(await outcomeOf(pickPptForExtract())).toBe(outcome)
  // Holds for the failing rows too: the picked file is discarded whatever comes of reading it.
  expect(file.discard).toHaveBeenCalled()
})

// 4,500,000 bytes is the limit itself and still passes; the larger file is refused before it is
// read.
test.each([
  [4_500_000, "JVBERi0=", 1],
  [200_000_000, "pdf-too-large", 0],
])("a PDF of %i bytes is read only if it may be sent", async (size, outcome, reads) => {
  const file = offer(new Uint8Array(), size)
  expect(await outcomeOf(pickPdfForExtract())).toBe(outcome)
  expect(file.base64).toHaveBeenCalledTimes(reads)
})

// The limit is 1,400,000 characters. In the first row 2e6 is too long and 0 is no picture, so 1e6
// is sent and the 9 is never asked for. The first height is 1500 and not the rung's 1600, as the
// photo is no taller.
test.each([
  ["the first rung that fits", [2e6, 0, 1e6, 9], 1e6, [1500, 1400, 1200]],
  ["the last text when none fits", [5e6, 4e6, 3e6, 2e6, 0], 2e6, [1500, 1400, 1200, 1000, 860]],
])("a photo is never enlarged, and sent as %s", async (_name, lengths, sent, heights) => {
  jest
    .spyOn(photoLibrary, "pickPhoto")
    .mockResolvedValue({ outcome: "picked", uri: "cv", width: 900, height: 1500 })
  // The reset drops answers left over from the row before, such as that 9.
  const toJpeg = jest.spyOn(imageCodec, "toJpeg").mockReset()
  for (const length of lengths)
    toJpeg.mockResolvedValueOnce({ base64: "A".repeat(length), width: 1, height: 1 })
  expect((await pickImageForExtract())?.data.length).toBe(sent)
  expect(toJpeg.mock.calls.map(([, scaleTo]) => scaleTo)).toEqual(heights.map((height) => ({ height })))
})

// The panorama's ratio is 5, and 0.45 × 5 × 1600 gives 3600. The long screenshot's is about 18.5,
// where the limit on pixels takes over: 1.25 × √18.5 × 1600 is about 8607. The longest is held at
// 64, which gives 10 × 1600.
test.each([
  ["a photo", 4000, 3000, { width: 1600 }],
  ["a screenshot", 1080, 2400, { height: 1600 }],
  ["a panorama", 12_000, 2400, { width: 3600 }],
  ["a long screenshot", 1080, 20_000, { height: 8607 }],
  ["the longest", 1080, 200_000, { height: 16_000 }],
])("of %s so much is sent that it can be read", async (_name, width, height, scaleTo) => {
  jest.spyOn(photoLibrary, "pickPhoto").mockResolvedValue({ outcome: "picked", uri: "cv", width, height })
  const toJpeg = jest.spyOn(imageCodec, "toJpeg").mockReset()
  toJpeg.mockResolvedValue({ base64: "A", width: 1, height: 1 })
  await pickImageForExtract()
  expect(toJpeg).toHaveBeenCalledWith("cv", scaleTo, 0.7)
})

test.each([
  ["a.b", "url-missing"],
  [" lin.example ", "https://lin.example/"],
  ["https://", "url-invalid"],
])("the address %j", async (typed, outcome) => expect(await outcomeOf(addressMaterial(typed))).toBe(outcome))
