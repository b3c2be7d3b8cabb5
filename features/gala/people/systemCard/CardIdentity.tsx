/*
 * Renders the half of the card that shows who the member is: picture, names, origin, whether
 * others can find them, and how complete the portrait is. Blank or placeholder values are cleaned
 * up first, and a line whose facts come out empty is left out. The isNarrow flag turns the panel
 * from a column beside the details into a block above them. The picture is the one control here
 * and leads to the parent's onEdit.
 */
import { StyleSheet, View } from "react-native"
import { clampPercent } from "@/core/numbers"
import { joinFacts } from "@/core/textLine"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { Pressable } from "@/ui/Pressable"
import { ProgressBar } from "@/ui/ProgressBar"
import { isFoundBySearch } from "@/ui/selfDiscoverable"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { galaAccentInk } from "../../look/galaAccentInk"
import { type CardHalfProps, trackCardStep } from "./cardParts"
import { schoolOf } from "./missingSections"
import { systemCardTable } from "./systemCardTexts"

/**
 * Used as the corner radius too, which is more than half the side and so makes a circle. The
 * pressable takes the same width, so that in the column layout it doesn't stretch across the
 * panel.
 */
const AVATAR_SIZE = 72

/** Who the member is, and how complete their portrait. */
export function CardIdentity({
  profile,
  accent,
  isNarrow,
  onEdit,
  classLabel,
}: CardHalfProps & { classLabel?: string }) {
  const t = useText(systemCardTable)
  const { avatarUrl, school, grade, company, role, bio } = profile
  // A name of blanks falls back too. The result also goes to resolveAvatar, so picture and heading
  // work from the same name.
  const name = profile.name.trim() || t("gala.systemCard.nameFallback")
  const otherNames = joinFacts(profile.nickname, profile.englishName)
  // Taken through schoolOf, so that the placeholder dash for an unset school doesn't turn up among
  // the facts.
  const origin = joinFacts(schoolOf(profile), grade, profile.city)
  // An absent figure counts as 0. Rounding happens once, before the text and the bar use it, so
  // the two agree: 66.6 gives 67 for both.
  const percent = clampPercent(Math.round(profile.portraitPct ?? 0))
  // Chooses both the wording and the colour below. When it is false, the style entry is false as
  // well, which React Native ignores.
  const isFound = isFoundBySearch(profile)
  const inked = { color: galaAccentInk(accent) }
  return (
    <View
      style={[
        styles.panel,
        isNarrow ? styles.above : styles.beside,
        { backgroundColor: `${accent}12`, borderColor: `${accent}4d` },
      ]}
    >
      <View style={[styles.who, isNarrow && styles.row]}>
        <Pressable
          aria-label={t("gala.systemCard.avatarA11y")}
          style={styles.picture}
          onPress={() => {
            trackCardStep("profile_avatar")
            // The same section name that missingSections uses for the picture, passed whether or
            // not a picture is set.
            onEdit("avatar")
          }}
        >
          <Avatar
            avatar={resolveAvatar(avatarUrl, name, school, grade, company, role, bio)}
            size={AVATAR_SIZE}
            radius={AVATAR_SIZE}
            style={{ borderWidth: 2, borderColor: `${accent}99` }}
          />
        </Pressable>
        <View style={styles.names}>
          <GalaCopy variant="kicker" style={[styles.source, inked]}>
            {t("gala.systemCard.source")}
          </GalaCopy>
          <View style={styles.row}>
            <GalaCopy variant="title" numberOfLines={1} style={styles.names}>
              {name}
            </GalaCopy>
            {!!classLabel && <GalaTag tone="state" label={classLabel} />}
          </View>
          {!!otherNames && (
            <GalaCopy variant="caption" tone="dim" numberOfLines={1}>
              {otherNames}
            </GalaCopy>
          )}
          {!!origin && (
            <GalaCopy variant="caption" tone="dim" numberOfLines={2}>
              {origin}
            </GalaCopy>
          )}
        </View>
      </View>
      <View style={[styles.row, styles.standing]}>
        <GalaCopy variant="caption" tone="dim" bold style={isFound && inked}>
          {t(isFound ? "gala.systemCard.discoverable" : "gala.systemCard.hidden")}
        </GalaCopy>
        <GalaCopy variant="meta" bold>{`${percent}%`}</GalaCopy>
      </View>
      <ProgressBar label={t("gala.systemCard.completeness")} percent={percent} color={accent} height={4} />
      <GalaCopy variant="meta" tone="dim">
        {t("gala.systemCard.completeness")}
      </GalaCopy>
    </View>
  )
}

/**
 * The fixed width of beside pairs with flex: 1 in CardDetails, which takes the rest of a wide
 * card. The dividing border moves with the layout: below when stacked, at the right when side by
 * side. In names, flexShrink lets a long name be cut to its one line instead of pushing the class
 * tag out.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, padding: 16 },
  above: { borderBottomWidth: 1 },
  beside: { width: 236, borderRightWidth: 1 },
  who: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", columnGap: 12 },
  picture: { width: AVATAR_SIZE },
  names: { flexShrink: 1, gap: 2 },
  source: { letterSpacing: 0.5 },
  standing: { justifyContent: "space-between", marginTop: 4 },
})
