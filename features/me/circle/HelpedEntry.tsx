/*
 * Shows how often the member has helped others, in a row that opens the channel page whatever the
 * figures say. The total stands in the fact line, and HelpGiven adds the detail below it once the
 * figures are there: a prompt to begin, or a tag for each kind of help.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { ChipRow } from "@/ui/ChipRow"
import { openPage } from "@/ui/navigation"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Entry } from "../parts/MeSection"
import { CircleFactLine } from "./CircleFactLine"

type Helped = ProfileView["helped"]
type Kind = Helped["byKind"][number]

/**
 * For `kind`, Chinese takes the entry's ready phrase, while English is put together from the count
 * and the key, with underscores turned into spaces: 2 and "some_help" read "2 some help".
 */
const TEXTS = {
  label: ["帮过别人", "Helped others"],
  times: [(n: number) => `${n} 次`, (n: number) => `${n} ${n === 1 ? "time" : "times"}`],
  notYet: ["还没有", "Not yet"],
  kind: [({ phrase }: Kind) => phrase, ({ n, kind }: Kind) => `${n} ${kind.replaceAll("_", " ")}`],
  coffee: [(cups: number) => `收到过 ${cups} ☕`, (cups: number) => `Received ${cups} ☕`],
  coffeeSpoken: [
    (cups: number) => `收到过 ${cups} 杯咖啡的悬赏答谢`,
    (cups: number) => `Received ${cups} coffee ${cups === 1 ? "reward" : "rewards"}`,
  ],
  begin: [
    "去公海接住一条 · 办成后会记在这里，别人搜到你时看得见 →",
    "Answer one request in Open Sea · completed help appears here and on your public profile →",
  ],
} as const

type HelpedEntryProps = { helped: Helped | undefined; missing: string | undefined }

export function HelpedEntry({ helped, missing }: HelpedEntryProps) {
  const t = useOwnTexts(TEXTS)
  // An undefined `helped` is not a zero: it shows `missing` or the waiting mark, and only a known
  // total of 0 reads "Not yet".
  return (
    <Entry onPress={() => openPage("/channel")}>
      <CircleFactLine
        label={t.label}
        value={helped ? (helped.total > 0 ? t.times(helped.total) : t.notYet) : missing}
      />
      {helped && <HelpGiven helped={helped} />}
    </Entry>
  )
}

function HelpGiven({ helped: { total, byKind, coffee } }: { helped: Helped }) {
  const t = useOwnTexts(TEXTS)
  if (total <= 0) {
    return (
      <Text variant="caption" tone="dim">
        {t.begin}
      </Text>
    )
  }
  // Tags are keyed by kind, so a kind may stand only once in `byKind`.
  return (
    <ChipRow>
      {byKind.map((entry) => (
        <Tag key={entry.kind} tone="success" label={t.kind(entry)} />
      ))}
      {coffee > 0 && <Tag label={t.coffee(coffee)} description={t.coffeeSpoken(coffee)} />}
    </ChipRow>
  )
}
