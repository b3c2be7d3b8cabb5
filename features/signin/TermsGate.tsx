/*
 * Draws the consent box of the sign-in form: a checkbox row and, below it, links to the terms and
 * to the privacy page. It holds no state of its own: a press calls onToggle, and the tick changes
 * only when the parent passes a new accepted. The links sit beside the checkbox row and not inside
 * it, so opening one is a separate press from giving consent.
 */
import { Linking, Pressable, StyleSheet, View } from "react-native"
import { webOrigin } from "@/core/api/origin"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { pressedBySpaceBar } from "./spaceBar"

/**
 * Each path doubles as the React key below, so no two entries may share one. With as const, label
 * and spoken stay literal text keys and do not widen to plain strings.
 */
const LINKS = [
  { path: "/terms/", label: "auth.signin.terms_link_terms", spoken: "auth.signin.terms_link_terms_a11y" },
  {
    path: "/privacy/",
    label: "auth.signin.terms_link_privacy",
    spoken: "auth.signin.terms_link_privacy_a11y",
  },
] as const

export function TermsGate({ accepted, onToggle }: { accepted: boolean; onToggle: () => void }) {
  const t = useText()
  // The origin is asked for at the moment of the press, not when the box is drawn. A rejected
  // openURL is swallowed, so a page that cannot be opened leaves the form as it was.
  return (
    <View style={styles.box}>
      <Pressable
        role="checkbox"
        aria-checked={accepted}
        aria-label={t("auth.signin.terms_a11y_label")}
        accessibilityHint={t("auth.signin.terms_a11y_hint")}
        onPress={onToggle}
        {...pressedBySpaceBar(onToggle)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={[styles.check, accepted && styles.checked]}>
          {accepted && <Text style={styles.mark}>✓</Text>}
        </View>
        <Text style={styles.label}>{t("auth.signin.terms_accept_label")}</Text>
      </Pressable>
      <View style={styles.links}>
        {LINKS.map(({ path, label, spoken }) => (
          <Pressable
            key={path}
            role="link"
            aria-label={t(spoken)}
            onPress={() => Linking.openURL(webOrigin() + path).catch(() => {})}
            style={styles.target}
          >
            <Text style={styles.link}>{t(label)}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

/**
 * The links start under the label: 32 is the 22 of the check plus the row's gap of 10. A target is
 * 40 high around a line of 16, which leaves 12 blank above and below; the negative margins take
 * that blank back without shrinking the area to press.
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
  row: { flexDirection: "row", gap: 10 },
  pressed: { opacity: 0.7 },
  check: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderColor: "#8a8378",
    borderRadius: 4,
  },
  checked: { borderColor: "#0f6e56", backgroundColor: "#0f6e56" },
  mark: { color: MARITIME.onDark, fontSize: 13, lineHeight: 17, fontWeight: "700" },
  label: { flex: 1, color: MARITIME.ink, fontSize: 11, lineHeight: 17 },
  links: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: 16,
    marginLeft: 32,
    marginTop: -6,
    marginBottom: -12,
  },
  target: { justifyContent: "center", minHeight: 40 },
  link: { color: MARITIME.red, fontSize: 11, lineHeight: 16, textDecorationLine: "underline" },
})
