import { StyleSheet, View } from "react-native"
import { CheckMark } from "@/ui/CheckMark"
import { openServicePage } from "@/ui/openServicePage"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

const LINKED_PAGES = ["terms", "privacy"] as const

const SMALL_PRINT = { fontSize: 11, lineHeight: 17 }

export function TermsGate({ accepted, onToggle }: { accepted: boolean; onToggle: () => void }) {
  const t = useText()
  return (
    <View style={styles.box}>
      <Pressable
        role="checkbox"
        aria-checked={accepted}
        aria-label={t("auth.signin.terms_a11y_label")}
        accessibilityHint={t("auth.signin.terms_a11y_hint")}
        onPress={onToggle}
        style={styles.row}
      >
        <CheckMark checked={accepted} />
        <Text tone="ink" style={styles.label}>
          {t("auth.signin.terms_accept_label")}
        </Text>
      </Pressable>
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

const styles = StyleSheet.create({
  box: {
    padding: 14,
    gap: 10,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  row: { flexDirection: "row", gap: 10 },
  label: { ...SMALL_PRINT, flex: 1 },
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
