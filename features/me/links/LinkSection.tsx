/*
 * Turns a list of links into a titled section of entries, in the order of the list. Each entry
 * gets its texts in the current language and opens its page on a press.
 */
import { StyleSheet } from "react-native"
import { PORTRAIT_ASSESSMENT_TOTAL } from "@/core/progression/merit"
import { openPage } from "@/ui/navigation"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useLocale } from "@/ui/texts/locale"
import { textsIn } from "@/ui/texts/pairs"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { MeSection } from "../parts/MeSection"
import { type MeTextKey, useMeText } from "../parts/useMeText"
import { LinkEntry } from "./LinkEntry"
import { ASSESSMENTS_LINK, type Link } from "./links"

/**
 * `completedAssessments` has an effect only in a list that holds `ASSESSMENTS_LINK`.
 */
type LinkSectionProps = { title: MeTextKey; links: readonly Link[]; completedAssessments?: number }

/** Ways into the rest of the app, in two columns where there is room. */
export function LinkSection({ title, links, completedAssessments = 0 }: LinkSectionProps) {
  const t = useMeText()
  const [language] = useLocale()
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  // With 3 finished this starts with "3/" and the total; with none it is a fixed text, so "0/" is
  // not shown.
  const assessments =
    completedAssessments > 0 ? `${completedAssessments}/${PORTRAIT_ASSESSMENT_TOTAL} ›` : t("burst_count")

  // The Chinese title is the key in both languages, so switching the language keeps each entry
  // mounted.
  const entryOf = (link: Link) => (
    <LinkEntry
      key={link.texts.title[0]}
      icon={link.icon}
      {...textsIn(link.texts, language)}
      count={link === ASSESSMENTS_LINK ? assessments : undefined}
      onPress={() => openPage(link.href)}
      style={isWide && styles.half}
    />
  )

  return <MeSection title={t(title)}>{links.map(entryOf)}</MeSection>
}

const styles = StyleSheet.create({ half: { width: "50%" } })
