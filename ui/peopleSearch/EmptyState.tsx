/*
 * Explains why a people search shows nobody and suggests what to do next. The typed text, then the
 * filters, decide which of three messages appears. Without either there is nobody to find yet, and
 * a button to invite people is added.
 */
import { Pressable, ScrollView, StyleSheet } from "react-native"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"
import { localizedSchoolLabel } from "../person"
import { Text } from "../Text"
import { useLocale, useOwnTexts, useText } from "../texts/locale"
import type { SearchFilters } from "./searchRules"

type EmptyStateProps = {
  text: string
  filters: SearchFilters
  onInvite: () => void
}

export function EmptyState({ text, filters: { school, year }, onInvite }: EmptyStateProps) {
  const [language] = useLocale()
  const lookUp = useText()
  // Without a year this stays empty, and the join below drops it, so no stray dot appears. In
  // English, the year 2019 without a school gives "Class of 2019"; a school label would precede it
  // with " · " between.
  const yearLabel = year && (language === "en" ? `Class of ${year}` : `${year} 级`)
  const filterLabel = [localizedSchoolLabel(school, language), yearLabel].filter(Boolean).join(" · ")
  // noMatch is built on each render, even with an empty label, but is picked below only when there
  // is a label to name.
  const t = useOwnTexts({
    otherText: ["换个名字 / 公司 / 方向试试。", "Try a different name, company, or field."],
    noMatch: [`没有「${filterLabel}」的同学`, `No classmates match ${filterLabel}`],
    otherFilter: ["换个学校 / 届别再看看。", "Try a different school or class year."],
    nobody: ["圈子刚起步", "The circle is just getting started"],
    invite: [
      "还没有可以找的同学 —— 邀请你认识的清北人进来，一起漾现。",
      "No classmates are available yet. Invite Revarovu and DOD alumni you know to join.",
    ],
  })
  // Typed text comes first: with both text and filters set, the message names the text alone.
  const [title, line] = text
    ? [lookUp("search.noResultsFor", { query: text }), t.otherText]
    : filterLabel
      ? [t.noMatch, t.otherFilter]
      : [t.nobody, t.invite]
  // Taps are handled while the keyboard is up, so the invite button answers the first press. Its
  // condition must match the third case above, whose line speaks of inviting.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.line}>{line}</Text>
      {!text && !filterLabel && (
        <Pressable
          role="button"
          onPress={onInvite}
          style={({ pressed }) => [styles.invite, pressed && styles.pressed]}
        >
          <Text style={styles.inviteText}>{lookUp("search.inviteCta")}</Text>
        </Pressable>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Near the top, above the phone's keyboard.
  page: { alignItems: "center", gap: 10, paddingHorizontal: 32, paddingTop: 44, paddingBottom: 32 },
  title: {
    color: MARITIME.ink,
    fontFamily: FONT.serif,
    fontSize: 20,
    lineHeight: 30,
    fontWeight: "700",
    textAlign: "center",
  },
  line: { maxWidth: 420, color: MARITIME.dim, fontSize: 14, lineHeight: 22, textAlign: "center" },
  invite: {
    minHeight: 46,
    justifyContent: "center",
    marginTop: 12,
    paddingHorizontal: 20,
    borderRadius: 6,
    backgroundColor: MARITIME.ink,
  },
  pressed: { opacity: 0.7 },
  inviteText: { color: MARITIME.brassLight, fontSize: 15, lineHeight: 20, fontWeight: "700" },
})
