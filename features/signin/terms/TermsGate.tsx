/*
 * Asks for consent to the terms and links to the pages it covers. The parent holds the consent and
 * changes it through onToggle. The links stand outside the checkbox row, so opening a page doesn't
 * tick or untick it.
 */
import { StyleSheet, View } from "react-native"
import { CheckRow } from "@/ui/CheckRow"
import { openServicePage } from "@/ui/openServicePage"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

/**
 * Each name is used both to open its page and to build two text keys, so a new entry needs a text
 * for its link and one for its accessibility label. The const assertion keeps the names literal,
 * which lets those keys be typed exactly.
 */
const LINKED_PAGES = ["terms", "privacy"] as const

/**
 * Shared by the checkbox label and the links, so that they stay the same size.
 */
const SMALL_PRINT = { fontSize: 11, lineHeight: 17 }

export function TermsGate({ accepted, onToggle }: { accepted: boolean; onToggle: () => void }) {
  const t = useText()
  return (
    <View style={styles.box}>
      <CheckRow
        checked={accepted}
        onChange={onToggle}
        description={t("auth.signin.terms_a11y_label")}
        accessibilityHint={t("auth.signin.terms_a11y_hint")}
        style={styles.row}
      >
        <Text tone="ink" style={SMALL_PRINT}>
          {t("auth.signin.terms_accept_label")}
        </Text>
      </CheckRow>
      <View style={styles.links}>
        {LINKED_PAGES.map((page) => (
          <Pressable
            key={page}
            role="link"
            aria-label={t(`auth.signin.terms_link_${page}_a11y`)}
            onPress={() => openServicePage(page)}
            style={styles.target}
          >
            <Text style={styles.link}>{t(`auth.signin.terms_link_${page}`)}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

/**
 * The negative margins draw the links closer: the gap of 10 above them shrinks to 4, and the
 * padding of 14 below them to 2.
 */
const styles = StyleSheet.create({
  box: {
    padding: 14,
    gap: 10,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  row: { alignItems: "flex-start" },
  links: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: 16,
    marginLeft: 32,
    marginTop: -6,
    marginBottom: -12,
  },
  target: { justifyContent: "center" },
  link: { ...SMALL_PRINT, color: MARITIME.red, textDecorationLine: "underline" },
})
