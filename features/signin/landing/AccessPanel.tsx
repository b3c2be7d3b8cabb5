/*
 * Closes the landing page with a panel that states who may enter, a large button, and a line for
 * visitors who already have an account. Both the button and the line call the same onEnter, so the
 * choice between them carries no information to the parent. The rule and the button are private
 * components of this module and hold no state.
 */
import { Image, StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

/**
 * Metro resolves require while bundling, so the path has to be a literal string and cannot be put
 * together at run time.
 */
const gateStrip = require("@/assets/landing/gate-access-strip.png")

/** Who may come in, and the ways in at the foot of the page. */
export function AccessPanel({ onEnter }: { onEnter: () => void }) {
  const t = useText()
  return (
    <View style={styles.foot}>
      <PaperPanel texture={false} contentStyle={styles.content}>
        <AccessRule />
        <EnterButton onPress={onEnter} />
      </PaperPanel>
      <Pressable onPress={onEnter} style={styles.accountLine}>
        <Text variant="body" tone="dim" centered>
          {t("auth.signin.cta_have_account")}
          <Text bold style={styles.dod}>
            {t("auth.signin.cta_have_account_link")}
          </Text>
        </Text>
      </Pressable>
    </View>
  )
}

/**
 * The picture comes first in the band and is positioned absolutely, so the words and the seal are
 * painted over it. The heading is assembled from five texts because two of its words have their
 * own colours; a translation has to fit that order. The seal ignores the font scale of the system,
 * since its circle has a fixed size and a larger character would outgrow it.
 */
function AccessRule() {
  const t = useText()
  return (
    <View style={styles.band}>
      <Image aria-hidden source={gateStrip} resizeMode="cover" style={styles.strip} />
      <View style={styles.rule}>
        <View style={styles.texts}>
          <Text variant="kicker" tone="brass">
            PRIVATE ACCESS
          </Text>
          <Text variant="heading">
            {t("auth.signin.gate_line_1")}
            <Text style={styles.revarovu}>{t("auth.signin.gate_revarovu")}</Text>
            {t("auth.signin.gate_sep")}
            <Text style={styles.dod}>{t("auth.signin.gate_dod")}</Text>
            {t("auth.signin.gate_line_2")}
          </Text>
          <Text variant="caption" tone="soft">
            {t("auth.signin.gate_sub")}
          </Text>
        </View>
        <View aria-hidden style={styles.seal}>
          <Text variant="display" allowFontScaling={false} style={styles.dod}>
            漾
          </Text>
        </View>
      </View>
    </View>
  )
}

/**
 * The arrow at the end of the translated label is cut off for display because an icon draws it:
 * "Enter → " becomes "Enter". An arrow elsewhere in the label stays, and a label without one is
 * unchanged. The aria-label receives the text uncut.
 */
function EnterButton({ onPress }: { onPress: () => void }) {
  const label = useText()("auth.signin.cta_enter")
  return (
    <Pressable aria-label={label} onPress={onPress} pressedStyle={styles.pressed}>
      <DarkGoldPanel screws={false} contentStyle={styles.enter}>
        <View style={styles.ring}>
          <Icon name="anchor" size={18} color={MARITIME.brassLight} />
        </View>
        <Text variant="heading" centered style={styles.enterLabel}>
          {label.replace(/\s*→\s*$/, "")}
        </Text>
        <Icon name="arrow-forward" size={22} color={MARITIME.brassLight} />
      </DarkGoldPanel>
    </Pressable>
  )
}

/**
 * Half the size as radius makes a circle: 54 gives a radius of 27. With as const, "center" keeps
 * its literal type, which the style types require once the object is spread into a style.
 */
const round = (size: number) =>
  ({
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: "center",
    justifyContent: "center",
  }) as const

/**
 * The overflow of band clips the picture to its rounded corners. The picture is 190 high from the
 * bottom edge, and the bottom padding of 108 in rule keeps the words off its lower part; change
 * the two together.
 */
const styles = StyleSheet.create({
  foot: { gap: 8 },
  content: { gap: 12, padding: 16 },
  band: {
    overflow: "hidden",
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paper,
  },
  strip: { position: "absolute", bottom: 0, width: "100%", height: 190, opacity: 0.78 },
  rule: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: 8,
    padding: 14,
    // The shore of the picture stays free of words.
    paddingBottom: 108,
    backgroundColor: withAlpha(MARITIME.paperSoft, 0.2),
  },
  texts: { flex: 1, gap: 3 },
  revarovu: { color: MARITIME.purple },
  dod: { color: MARITIME.red },
  seal: {
    ...round(54),
    borderWidth: 3,
    borderColor: withAlpha(MARITIME.red, 0.55),
    transform: [{ rotate: "-6deg" }],
  },
  enter: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  ring: { ...round(32), borderWidth: 1, borderColor: MARITIME.brass },
  enterLabel: { flex: 1, color: MARITIME.onDark },
  pressed: { opacity: 0.88, transform: [{ translateY: 1 }] },
  accountLine: { alignSelf: "center", justifyContent: "center", minHeight: 44 },
})
