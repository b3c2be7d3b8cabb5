/*
 * Shows the annual dinner for the year and stage that the clock gives. While no date is set, the
 * counts and the choices are left out, but the warmth section is still shown. The year goes into
 * the query and on to DinnerChoices, so the card reads and writes the same dinner. Without data,
 * CardNotLoaded takes the place of everything below the heading.
 */
import { useQuery } from "@tanstack/react-query"
import { BLIND_BOX_PCT, dinnerAt, warmthWith } from "@/core/dinner"
import { dinnerQuery } from "@/core/queries/dinner"
import { usePortraitPct } from "@/core/queries/portraitPct"
import { DinnerWarmthSection } from "@/features/dinner/DinnerWarmthSection"
import { DINNER_CARD_DATES } from "@/features/dinner/dinnerDateTexts"
import { DINNER_STAGE_TEXTS } from "@/features/dinner/dinnerStageTexts"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"
import { DinnerChoices } from "./DinnerChoices"

const TEXTS = {
  title: ["漾 · 年度晚宴", "The annual dinner"],
  yes: ["已报名", "Coming"],
  maybe: ["待定", "Maybe"],
  no: ["不去", "Not coming"],
  failed: ["晚宴报名情况没加载出来", "The dinner's answers didn't load"],
  ...DINNER_STAGE_TEXTS,
  ...DINNER_CARD_DATES,
} as const

/** For an answer that names no perks. */
const fallbackWarmth = (pct: number) => warmthWith({ base: true, blindbox: pct >= BLIND_BOX_PCT })

/** The annual dinner: who comes, the member's own answer, and how far their table is prepared. */
export function AnnualDinnerCardImpl() {
  const t = useOwnTexts(TEXTS)
  const { year, stage } = dinnerAt(useNow())
  // staleTime comes after the spread, so 30 seconds hold here whatever dinnerQuery sets.
  const read = useQuery({ ...dinnerQuery(year), staleTime: 30_000 })
  // Read on every render, since a hook can't be called conditionally, though it counts just for an
  // answer without perks: there the blind box is granted from BLIND_BOX_PCT upward.
  const pct = usePortraitPct()
  const dinner = read.data
  return (
    <Card>
      <Label>{`年度 · ANNUAL DINNER ${year}`}</Label>
      <Text variant="title">{t.title}</Text>
      <Text variant="caption" tone="dim">
        {stage === "undated" ? t.undated : t.facts}
      </Text>
      {dinner ? (
        <>
          {stage !== "undated" && (
            <>
              <Text variant="small" tone="soft">
                {t.yes} <Text bold>{dinner.stats.yes}</Text> · {t.maybe}{" "}
                <Text bold>{dinner.stats.maybe}</Text> · {t.no} {dinner.stats.no}
              </Text>
              <DinnerChoices year={year} dinner={dinner} isOver={stage === "over"} />
            </>
          )}
          <DinnerWarmthSection
            warmth={dinner.warmth.perks.length > 0 ? dinner.warmth : fallbackWarmth(pct)}
          />
        </>
      ) : (
        <CardNotLoaded read={read} failed={t.failed} />
      )}
    </Card>
  )
}
