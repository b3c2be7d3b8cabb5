/*
 * Pins down in two tables which title and template a set of answers leads to, and which headline
 * figure it earns. The number of rows serves as the answer count unless a case gives its own.
 */
import { buildSpectrumPosterModel, type SpectrumPosterInput } from "./spectrumPosterModel"

const STANCES: Record<string, string> = { "+": "accept", "-": "reject", "?": "note" }
/**
 * An unknown sign becomes an empty stance, which counts towards the total but towards no share.
 */
const rowsOf = (signs: string) => [...signs].map((sign) => ({ stance: STANCES[sign] ?? "" }))
const modelOf = (input: Partial<SpectrumPosterInput>) =>
  buildSpectrumPosterModel({ answeredCount: input.rows?.length ?? 0, rareCount: 0, ...input })

// The template follows from the answer count alone: three answers give (3 - 1) % 4 = 2, the third
// template, and thirteen come round to the first. A negative count is treated as 0.
test.each<[Partial<SpectrumPosterInput>, string, string]>([
  [{}, "底色待显影", "compass-scroll"],
  [{ answeredCount: 2, rareCount: 1 }, "逆风定锚派", "lantern-ticket"],
  [{ rows: rowsOf("----------"), rareCount: 2 }, "清醒浪漫派", "lantern-ticket"],
  [{ rows: rowsOf("--+") }, "清醒守界派", "bridge-flags"],
  [{ rows: rowsOf("+++?") }, "热望行动派", "frequency-invite"],
  // With its thirteenth row, fewer than a quarter would be notes.
  [{ rows: rowsOf("???+++++-----") }, "克制观察派", "compass-scroll"],
  [{ answeredCount: 4, title: "我的立场光谱" }, "温柔坚定派", "frequency-invite"],
  [{ answeredCount: -3, title: " 自己起的名 " }, "自己起的名", "compass-scroll"],
])("%j is titled %s, on %s", (input, title, templateId) => {
  expect(modelOf(input)).toMatchObject({ title, templateId })
})

// A share of 0 counts as unknown, while 0.3 is known and rounds to 0%. The rarest share is rounded
// before it is compared with 15, so 15.4 is mentioned and 16 is not.
test.each<[Partial<SpectrumPosterInput>, string]>([
  [{ samePct: 0 }, "已亮立场 / 2 道 / 同款率待 ≥3 人同题作答"],
  [{ rareCount: 1 }, "稀缺立场 / 1 道 / 共 2 道 · 同款率校准中"],
  [{ samePct: 42.4, rarestPct: 15.4 }, "立场同款率 / 42% / 最稀缺一道 仅 15%"],
  [{ samePct: 0.3, rarestPct: 16 }, "立场同款率 / 0% / 越低越稀缺 · 全清北"],
])("the headline figure of two answers with %j", (input, headline) => {
  const { label, value, unit } = modelOf({ answeredCount: 2, ...input }).rarity
  expect([label, value, unit].join(" / ")).toBe(headline)
})
