import { createHash } from "node:crypto"
import { readdirSync, readFileSync } from "node:fs"
import { join } from "node:path"

const READER = join(__dirname, "../../core/sentences")

/** Messages whose marks tell what an invitation repeats, and whom it is for; a line each. */
export const MARKED = join(READER, "marked.txt")
/** Questions for a card that is for one person, who stands in braces. */
export const MARKED_FOR_CARDS = join(READER, "markedForCards.txt")
export const WEIGHTS = join(READER, "weights.json")

/** These tell words apart, and what is known by them. */
const CODE = [
  ...["alike.ts", "cut.ts", "nameFeatures.ts", "names.ts", "tagger.ts", "traditional.ts", "vocabulary.ts"],
  ...["whoIsAsked.ts", "wordKinds.ts"],
]

/** Changes with everything that the weights are learnt from. */
export function sourcesHash(): string {
  const learning = readdirSync(__dirname).map((name) => join(__dirname, name))
  const hash = createHash("sha256")
  for (const file of [
    ...CODE.map((name) => join(READER, name)),
    ...learning.sort(),
    MARKED,
    MARKED_FOR_CARDS,
  ])
    hash.update(readFileSync(file, "utf8").replaceAll("\r\n", "\n"))
  return hash.digest("hex").slice(0, 16)
}
