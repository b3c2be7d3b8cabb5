/*
 * Lays out the reading matter on a guest, in amounts that depend on whether the viewer is signed
 * in. Motto and opening line are there for both; the archetype and the card need a signed-in
 * viewer, and others see a prompt in the card's place. PersonSheet renders it only for guests who
 * are lit. PersonCard then tries the bio as labelled fields and falls back to a shortened
 * introduction.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { FONT } from "@/ui/fonts"
import { Text } from "@/ui/Text"
import { BioRow, BioRows } from "../bio/BioRows"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { CHOSEN, GOLD_DIM, LINE, ZUR_BLUE } from "../look/palette"
import { Wrap } from "../look/Wrap"
import type { GalaTicket } from "../records/wall"
import { type GalaAffinity, galaAffinityLabel } from "../rules/archetypes"
import { GALA_BIO_FIELD_KEYS, parseTriLineBio } from "../rules/bioFields"
import { galaCodexHasCard } from "../rules/codex"
import { galaCodexExcerpt } from "../rules/excerpt"
import { galaSparkOpener } from "../rules/openers"
import { useGalaText } from "../texts/galaText"
import { galaMottoText } from "../ticket/mottos"

/**
 * The limit shortens the text itself, while lines goes to the row that shows it. The chosen pair
 * is spread into PersonCard, so these names must match its props.
 */
const INTRO = { wide: { limit: 180, lines: 4 }, narrow: { limit: 116, lines: 3 } }

type PersonReadingProps = {
  person: GalaTicket
  authed: boolean
  phase: GalaPhase
  /**
   * PersonSheet passes null when viewers look at their own ticket.
   */
  affinity: GalaAffinity | null
  isWide: boolean
}

/** What there is to know of a guest who has checked in: motto, archetype, an opening line and their card. */
export function PersonReading({ person, authed, phase, affinity, isWide }: PersonReadingProps) {
  const t = useGalaText()
  const motto = galaMottoText(person.motto)
  // False when the viewer isn't signed in, otherwise the trimmed text. Both false and an empty
  // string keep the tag away.
  const archetype = authed && person.archetype.trim()
  // Built in every case, so without a sign-in it would end in "false". The check on archetype
  // below keeps that from being shown.
  const archetypeLabel = `${t("gala.person.archetype")} · ${archetype}`
  const affinityLabel = galaAffinityLabel(affinity, t)
  // Equal shares make sense only in a row, hence the same isWide test as for sideBySide. A lone
  // opener, for a guest without a card, then fills the whole row.
  const panel = [styles.panel, isWide && styles.half]
  return (
    <>
      <Wrap>
        <GalaCopy tone="dim">
          {t(motto ? "gala.person.mottoLead" : "gala.person.noMotto")}
          {!!motto && (
            <Text bold style={styles.motto}>
              {motto}
            </Text>
          )}
        </GalaCopy>
        <Wrap>
          {!!archetype && <GalaTag label={archetypeLabel} />}
          {!!affinityLabel && <GalaTag tone="gold" label={affinityLabel} />}
        </Wrap>
      </Wrap>
      <View style={[styles.panels, isWide && styles.sideBySide]}>
        <View style={[panel, styles.opener]}>
          <GalaCopy variant="caption" tone="blue" bold>
            {t(phase === "after" ? "gala.person.openerAfter" : "gala.person.openerBefore")}
          </GalaCopy>
          <GalaCopy variant="reading">{galaSparkOpener(person, t)}</GalaCopy>
        </View>
        {!authed && (
          <View style={panel}>
            <GalaCopy tone="dim">{t("gala.person.loginToSeeMore")}</GalaCopy>
          </View>
        )}
        {authed && galaCodexHasCard(person) && (
          <View style={panel}>
            <PersonCard person={person} {...INTRO[isWide ? "wide" : "narrow"]} />
          </View>
        )}
      </View>
    </>
  )
}

function PersonCard({ person, limit, lines }: { person: GalaTicket; limit: number; lines: number }) {
  const t = useGalaText()
  const fields = parseTriLineBio(person.bio)
  // One filled field is enough to leave the introduction out; only a bio in which none was found
  // is shown as running text. The hint further down takes a final "…" as the sign of a shortened
  // text, so it depends on galaCodexExcerpt marking its cuts with that character.
  const intro = GALA_BIO_FIELD_KEYS.some((field) => fields[field]) ? "" : galaCodexExcerpt(person.bio, limit)
  return (
    <>
      <Wrap style={styles.cardHead}>
        <GalaCopy variant="caption" tone="gold" bold>
          {t("gala.person.cardLead")}
        </GalaCopy>
        <GalaCopy variant="caption" tone="dim">
          {t("gala.person.scanHint")}
        </GalaCopy>
      </Wrap>
      <BioRows bio={person.bio} />
      {!!intro && (
        <BioRow label={t("gala.person.introLabel")} lines={lines}>
          {intro}
        </BioRow>
      )}
      {intro.endsWith("…") && !!person.userId && (
        <GalaCopy variant="caption" tone="dim">
          {t("gala.person.condensedHint")}
        </GalaCopy>
      )}
    </>
  )
}

/**
 * In opener, borderColor follows the spread and so wins over any in CHOSEN. The style also has to
 * come after panel in the array, or the gold border would replace it.
 */
const styles = StyleSheet.create({
  motto: { fontFamily: FONT.serif, fontSize: 16, color: ZUR_BLUE },
  panels: { gap: 10 },
  sideBySide: { flexDirection: "row" },
  panel: { gap: 6, padding: 12, borderWidth: 1, borderColor: GOLD_DIM, borderRadius: 6 },
  half: { flex: 1 },
  opener: { ...CHOSEN, borderColor: LINE },
  cardHead: { justifyContent: "space-between", rowGap: 0 },
})
