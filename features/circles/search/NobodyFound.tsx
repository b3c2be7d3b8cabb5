/*
 * Covers searches that found nobody or very few people. An empty result either names what was
 * sought or, when nothing was sought, invites classmates. The short-list hint shares the same
 * invite button, which opens the share card page, and a small decorative drawing stands over the
 * empty state.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import type { PeopleSearch } from "@/core/queries/peopleSearch"
import { joinFacts } from "@/core/textLine"
import { Button, type ButtonProps } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts, useText } from "@/ui/texts/locale"

export function NobodyFound({ sought: { text, school, year } }: { sought: PeopleSearch }) {
  const t = useText()
  // Typed text wins over the filters, so they are named only when the text is empty. With neither,
  // this is empty, which switches the title and the note and brings in the invite button.
  const query = text || joinFacts(school, year && `${year} 级`)
  return (
    <EmptyState
      picture={<SoughtCourse />}
      title={query ? t("search.noResultsFor", { query }) : t("search.noClassmatesYet")}
      note={t(query ? "search.tryAgainHint" : "search.inviteHint")}
    >
      {!query && <InviteButton />}
    </EmptyState>
  )
}

/** Below a list of one or two. */
export function SeedingHint() {
  const t = useText()
  return (
    <View style={styles.seeding}>
      <Text variant="small" tone="dim" centered>
        {t("search.seedingHint")}
      </Text>
      <InviteButton size="small" />
    </View>
  )
}

/**
 * Takes the size from its caller; the empty state leaves it undefined and so gets the button's own
 * default.
 */
function InviteButton({ size }: Pick<ButtonProps, "size">) {
  const t = useText()
  return (
    <Button
      size={size}
      label={t("search.inviteCta")}
      description={t("search.inviteCardA11y")}
      onPress={() => openPage("/share-card")}
    />
  )
}

function SoughtCourse() {
  const t = useOwnTexts({ find: ["寻", "FIND"] })
  // The circles sit on the corners of the dashed path, so the two sets of coordinates must change
  // together. Screen readers skip the drawing.
  return (
    <View aria-hidden style={styles.course}>
      <Svg width={132} height={40}>
        <Path d="M10 30L62 10L122 26" fill="none" stroke={MARITIME.brass} strokeDasharray="4 4" />
        <Circle cx={10} cy={30} r={5} fill={MARITIME.red} />
        <Circle cx={62} cy={10} r={5} fill={MARITIME.purple} />
        <Circle cx={122} cy={26} r={5} fill={MARITIME.brass} />
      </Svg>
      <View style={styles.badge}>
        <Text variant="heading" tone="gold" allowFontScaling={false}>
          {t.find}
        </Text>
      </View>
    </View>
  )
}

/**
 * The negative margin pulls the badge up over the lower edge of the drawing.
 */
const styles = StyleSheet.create({
  seeding: { alignItems: "center", gap: 10, paddingTop: 14 },
  course: { alignItems: "center" },
  badge: {
    width: 56,
    height: 56,
    alignItems: "center",
    justifyContent: "center",
    marginTop: -10,
    borderRadius: 28,
    backgroundColor: MARITIME.ink,
  },
})
