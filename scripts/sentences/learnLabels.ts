import { execFileSync } from "node:child_process"
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import type { KeptModel } from "../../core/plan/labeller"
import { LABELS, type Label, rowsOf, TURNS } from "../../core/plan/labels"
import { cut } from "../../core/sentences/cut"
import { inPieces } from "../../core/sentences/tagger"

/** `t[周五]`: how a label is marked. */
const MARKS: Record<string, Label> = {
  ...({ t: "time", p: "place", d: "deed", m: "matter", s: "sentence" } as const),
  ...({ u: "length", x: "out", a: "added", r: "instead", l: "left" } as const),
}

/** Who is named in the marked messages. */
const CAST = [
  ...["周屿", "许念安", "苏晚晴", "沈知夏", "陆一帆", "程牧远", "乔安然", "罗嘉禾", "江予白", "温如也"],
  ...["叶知秋", "阮青", "梁叙", "贺听澜", "白宁", "秦朗", "方既明"],
].map((name) => ({ id: name, name }))

/** `$N` stands for anybody, in each message somebody else. */
const nameFor = (letter: string, at: number) =>
  CAST[(at * 7 + "NMLABG".indexOf(letter) * 3) % CAST.length]?.name ?? ""

/** A marked message, such as `!off 算了` or `换t[周五]吧，周四有课`, with the label of each of its words. */
function readLabelled(line: string, at: number) {
  const [, turn = "none"] = /^!(off|on) /.exec(line) ?? []
  const marked = line
    .replace(/^!(off|on) /, "")
    .replaceAll("\\n", "\n")
    .replace(/\$([NMLABG])/g, (_, letter: string) => nameFor(letter, at))
  const labelled = [...marked.matchAll(/([tpdmsuxarl])\[([^\]]*)\]|[\s\S]/g)].flatMap(
    ([character, mark, inside]) =>
      (mark ? (inside ?? "") : character)
        .split("")
        .map((one) => ({ one, label: MARKS[mark ?? ""] ?? "none" })),
  )
  const words = inPieces(cut(labelled.map(({ one }) => one).join(""), CAST))
  let from = 0
  const labels = words.map(({ text }) => {
    const { label = "none" } = labelled[from] ?? {}
    from += text.length
    return label
  })
  return { words, labels, turn: TURNS.indexOf(turn as (typeof TURNS)[number]) }
}

/** By so much a message of a played talk counts more than others. */
const OFTEN = 4

/**
 * Learns what each word of a message does to the plan, and the message as a whole. It takes some minutes and needs Python with
 * PyTorch.
 */
export function learnLabels(ofTalks: readonly string[], others: readonly string[]): KeptModel {
  const folder = mkdtempSync(join(tmpdir(), "labels-"))
  const [examples, learnt] = [join(folder, "examples.json"), join(folder, "learnt.json")]
  try {
    const lines = [...others, ...Array(OFTEN).fill(ofTalks).flat()]
    const read = lines.map((line: string, at) => {
      const { words, labels, turn } = readLabelled(line, at)
      return { rows: words.map(rowsOf), labels: labels.map((label) => LABELS.indexOf(label)), turn }
    })
    writeFileSync(examples, JSON.stringify(read.filter(({ rows }) => rows.length > 0)))
    execFileSync(process.env.PYTHON ?? "python3", [join(__dirname, "learnLabels.py"), examples, learnt], {
      stdio: "inherit",
    })
    return JSON.parse(readFileSync(learnt, "utf8")) as KeptModel
  } finally {
    rmSync(folder, { recursive: true, force: true })
  }
}
