import { useQuery } from "@tanstack/react-query"
import { BLIND_BOX_PCT, warmthWith } from "@/core/dinner"
import { dinnerQuery } from "@/core/queries/dinner"
import { usePortraitPct } from "@/core/queries/portraitPct"
import { DinnerWarmthSection } from "@/features/dinner/DinnerWarmthSection"
import { Text } from "@/ui/Text"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"
import { DinnerChoices } from "./DinnerChoices"

const YEAR = 2026

/** For an answer that names no perks. */
const fallbackWarmth = (pct: number) => warmthWith({ base: true, blindbox: pct >= BLIND_BOX_PCT })

/** The annual dinner: who comes, the member's own answer, and how far their table is prepared. */
export function AnnualDinnerCardImpl() {
  const read = useQuery({ ...dinnerQuery(YEAR), staleTime: 30_000 })
  const pct = usePortraitPct()
  const dinner = read.data
  return (
    <Card>
      <Label>{`年度 · ANNUAL DINNER ${YEAR}`}</Label>
      <Text variant="title">漾 · 年度晚宴</Text>
      <Text variant="caption" tone="dim">{`${YEAR}.12.19 周六 19:00 · 北京 · 8 桌 × 8 人 · AI 排桌`}</Text>
      {dinner ? (
        <>
          <Text variant="small" tone="soft">
            已报名 <Text bold>{dinner.stats.yes}</Text> · 待定 <Text bold>{dinner.stats.maybe}</Text> · 不去{" "}
            {dinner.stats.no}
          </Text>
          <DinnerChoices year={YEAR} dinner={dinner} />
          <DinnerWarmthSection
            warmth={dinner.warmth.perks.length > 0 ? dinner.warmth : fallbackWarmth(pct)}
          />
        </>
      ) : (
        <CardNotLoaded read={read} failed="晚宴报名情况没加载出来" />
      )}
    </Card>
  )
}
