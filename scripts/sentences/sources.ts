import { createHash } from "node:crypto"
import { readdirSync, readFileSync } from "node:fs"
import { join } from "node:path"

const READER = join(__dirname, "../../core/sentences")
const CAPTAIN = join(__dirname, "../../service/assistant/wants")

/** Messages whose marks tell what an invitation repeats, and whom it is for; a line each. */
export const MARKED = join(READER, "marked.txt")
/** Questions for a card that is for one person, who stands in braces. */
export const MARKED_FOR_CARDS = join(READER, "markedForCards.txt")
export const WEIGHTS = join(READER, "weights.json")

const PLANS = join(__dirname, "../../core/plan")
/** Messages whose marks tell what each word does to the plan of a talk: those of talks that were played, and many more. */
export const MARKED_FOR_PLANS = ["marked.txt", "markedBesides.txt"].map((name) => join(PLANS, name))
export const PLAN_WEIGHTS = join(PLANS, "weights.json")

/** What messages want of the local captain: the first of a talk, those below a reply, and those that want nobody. */
export const WANTED = ["firstMessages.txt", "laterMessages.txt", "smallTalk.txt"].map((name) =>
  join(CAPTAIN, name),
)
export const CAPTAINS_WEIGHTS = join(CAPTAIN, "weights.json")

/** These tell words apart, and what is known by them. */
const CODE = [
  ...["alike.ts", "cut.ts", "nameFeatures.ts", "names.ts", "tagger.ts", "traditional.ts", "vocabulary.ts"],
  ...["whoIsAsked.ts", "wordKinds.ts"],
].map((name) => join(READER, name))
const CAPTAINS_CODE = ["classes.ts", "kinds.ts", "words.ts"].map((name) => join(CAPTAIN, name))

const scriptsCalled = (isAsked: (name: string) => boolean) =>
  readdirSync(__dirname)
    .filter(isAsked)
    .sort()
    .map((name) => join(__dirname, name))

function hashOf(files: readonly string[]): string {
  const hash = createHash("sha256")
  for (const file of files) hash.update(readFileSync(file, "utf8").replaceAll("\r\n", "\n"))
  return hash.digest("hex").slice(0, 16)
}

const LEARNS_WANTS = /^learn(Classes|Wants)\.ts$/
const LEARNS_PLANS = /^learnLabels\./

/** Changes with everything that the reader's weights are learnt from. */
export const sourcesHash = (): string =>
  hashOf([
    ...CODE,
    ...scriptsCalled((name) => !LEARNS_WANTS.test(name) && !LEARNS_PLANS.test(name)),
    MARKED,
    MARKED_FOR_CARDS,
  ])

/** The same for the captain's. */
export const captainsHash = (): string =>
  hashOf([
    ...["alike.ts", "traditional.ts"].map((name) => join(READER, name)),
    ...CAPTAINS_CODE,
    ...scriptsCalled((name) => LEARNS_WANTS.test(name)),
    ...WANTED,
  ])

/** The same for what is learnt of plans. That takes minutes, so it is to outlast new words of the vocabulary. */
export const plansHash = (): string =>
  hashOf([join(PLANS, "labels.ts"), ...scriptsCalled((name) => LEARNS_PLANS.test(name)), ...MARKED_FOR_PLANS])
