/*
 * Renders the half of the card that tells what the profile says and what it still lacks. The props
 * are turned into display values on each render and nothing is kept in state. The list from
 * galaSystemProfileMissing chooses between buttons for the gaps and a line saying the card is
 * complete, and it also sets the wording and target of the edit button. Presses are reported
 * through trackCardStep first and then handed to the parent's onEdit or onShare.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { FONT } from "@/ui/fonts"
import { Tag } from "@/ui/Tag"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { galaAccentInk } from "../../look/galaAccentInk"
import { INK } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { type CardHalfProps, trackCardStep } from "./cardParts"
import { galaSystemProfileMissing } from "./missingSections"
import { systemCardTable } from "./systemCardTexts"

const TAGS_SHOWN = 6
/**
 * Limits only the buttons drawn. With all six sections missing four appear, and the fifth comes up
 * once one of them is filled.
 */
const MISSING_SHOWN = 4

/** What the card says, what it lacks, and the ways to its editor. */
export function CardDetails({
  profile,
  accent,
  isNarrow,
  onEdit,
  onShare,
}: CardHalfProps & { onShare: () => void }) {
  const t = useText(systemCardTable)
  const work = joinFacts(profile.role, profile.company)
  // The Set drops repeats, so a tag can serve as its own React key below. Empty tags go before the
  // cut and use up no place: "AI", "", "AI", "Go" leaves "AI" and "Go". The comparison is exact,
  // so "AI" and "ai" would both stay.
  const tags = [...new Set(profile.tags)].filter(Boolean).slice(0, TAGS_SHOWN)
  // A bio of nothing but blanks counts as none here and in missingSections alike, so it gets no
  // empty heading and is listed as a gap.
  const bio = profile.bio.trim()
  const missing = galaSystemProfileMissing(profile)
  const inked = { color: galaAccentInk(accent) }
  // Two hex digits are appended as alpha: 0d is 13 of 255, about 5%, and 55 is 85 of 255, a third.
  // A short #rgb or a named colour would not survive this.
  const tinted = { color: INK, fill: `${accent}0d`, border: `${accent}55` }
  return (
    <View style={[styles.panel, !isNarrow && styles.beside]}>
      <Wrap style={styles.head}>
        <GalaCopy role="heading" aria-level={3} variant="heading">
          {t("gala.systemCard.title")}
        </GalaCopy>
        <GalaCopy variant="kicker" style={inked}>
          {t("gala.systemCard.oneSource")}
        </GalaCopy>
      </Wrap>
      <GalaCopy variant="small" tone="dim">
        {t("gala.systemCard.sub")}
      </GalaCopy>
      {!!work && (
        <GalaCopy bold style={styles.serif}>
          {work}
        </GalaCopy>
      )}
      {tags.length > 0 && (
        <Wrap>
          {tags.map((tag) => (
            <Tag key={tag} label={tag} tone={tinted} />
          ))}
        </Wrap>
      )}
      {!!bio && (
        <View>
          <GalaCopy variant="meta" tone="dim">
            {t("gala.systemCard.bioLabel")}
          </GalaCopy>
          <GalaCopy numberOfLines={isNarrow ? 5 : 4} style={styles.serif}>
            {bio}
          </GalaCopy>
        </View>
      )}
      {missing.length > 0 ? (
        <Wrap>
          <GalaCopy variant="meta" tone="dim">
            {t("gala.systemCard.missingLead")}
          </GalaCopy>
          {missing.slice(0, MISSING_SHOWN).map(({ section, label }) => (
            <GalaPillButton
              key={section}
              tone="gold"
              size="small"
              label={`＋ ${t(`gala.systemCard.${label}`)}`}
              description={t("gala.systemCard.fillA11y", { label: t(`gala.systemCard.${label}`) })}
              onPress={() => {
                trackCardStep("profile_missing_field", { section })
                onEdit(section)
              }}
            />
          ))}
        </Wrap>
      ) : (
        <GalaCopy variant="small" style={inked}>
          {t("gala.systemCard.complete")}
        </GalaCopy>
      )}
      <Wrap>
        <GalaPillButton
          tone="solid"
          label={t(missing.length > 0 ? "gala.systemCard.edit" : "gala.systemCard.editReady")}
          description={t("gala.systemCard.editA11y")}
          onPress={() => {
            trackCardStep("profile_edit")
            // Opens the editor at the first gap: with tags and bio missing, that is tags. A
            // complete profile passes undefined, which names no section.
            onEdit(missing[0]?.section)
          }}
        />
        <GalaPillButton
          label={t("gala.systemCard.share")}
          description={t("gala.systemCard.shareA11y")}
          onPress={() => {
            trackCardStep("profile_share")
            onShare()
          }}
        />
      </Wrap>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 10, padding: 16 },
  beside: { flex: 1, paddingHorizontal: 22 },
  head: { justifyContent: "space-between", rowGap: 2 },
  serif: { fontFamily: FONT.serif },
})
