/*
 * Draws the yearly dinner's section, with the date in its head and the member's own answer below.
 * The current time gives both the year and the stage, the year picks the record to read, and the
 * stage decides what the entries show. Without a record, the second entry gives way to the loading
 * or failed notice, while the title and date stay, since they don't depend on the read.
 */
import { StyleSheet, View } from "react-native"
import { dinnerAt } from "@/core/dinner"
import { type AnnualDinnerState, dinnerQuery } from "@/core/queries/dinner"
import { DinnerWarmthSection } from "@/features/dinner/DinnerWarmthSection"
import { DINNER_TAB_DATES } from "@/features/dinner/dinnerDateTexts"
import { DINNER_STAGE_TEXTS } from "@/features/dinner/dinnerStageTexts"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { useTabQuery } from "../home/useTabQuery"
import { Entry, MeSection, MissingEntry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { DinnerAnswer } from "./DinnerAnswer"

const TEXTS = {
  failed: ["晚宴报名情况没加载出来", "The dinner's RSVPs didn't load"],
  answerLater: ["日子定下来，就能报名", "You can answer once the date is set"],
  ...DINNER_STAGE_TEXTS,
  ...DINNER_TAB_DATES,
} as const

export function DinnerSection() {
  const t = useMeText()
  const own = useOwnTexts(TEXTS)
  const { year, stage } = dinnerAt(useNow())
  const read = useTabQuery(dinnerQuery(year))
  // Undefined until a record is there, so both the head count and the lower entry test it. An
  // undated dinner with a record shows no counts and offers no answer, but still its warmth
  // section.
  const dinner = read.data
  return (
    <MeSection title={t("section_dinner", { year })}>
      <Entry>
        <View style={styles.head}>
          <Text variant="title">{t("dinner_title")}</Text>
          <Text variant="meta" tone="dim">
            {stage === "undated" ? own.undated : own.when}
          </Text>
        </View>
        {dinner && stage !== "undated" && <HeadCount stats={dinner.stats} />}
      </Entry>
      {dinner ? (
        <Entry>
          {stage === "undated" ? (
            <Text variant="small" tone="dim">
              {own.answerLater}
            </Text>
          ) : (
            <DinnerAnswer year={year} dinner={dinner} isOver={stage === "over"} />
          )}
          <DinnerWarmthSection warmth={dinner.warmth} />
        </Entry>
      ) : (
        <MissingEntry read={read} failed={own.failed} />
      )}
    </MeSection>
  )
}

/**
 * The texts and figures form one nested line, so they wrap as one sentence; the yes and maybe
 * counts are bold, the no count plain.
 */
function HeadCount({ stats }: Pick<AnnualDinnerState, "stats">) {
  const t = useMeText()
  return (
    <Text variant="small" tone="soft">
      {t("dinner_signed_up")}
      <Text bold>{stats.yes}</Text>
      {t("dinner_maybe")}
      <Text bold>{stats.maybe}</Text>
      {t("dinner_no")}
      {stats.no}
    </Text>
  )
}

const styles = StyleSheet.create({ head: { gap: 2 } })
