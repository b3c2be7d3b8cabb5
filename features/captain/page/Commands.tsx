/*
 * Offers four commands as cards under a block heading. The table says what a press does: an entry
 * with a `page` opens that page, and one with a `seed` hands the translated seed text to the
 * captain. `Commands` draws the heading and the grid, and `CommandCard` draws one entry and
 * carries out its press.
 */
import { StyleSheet, View } from "react-native"
import { askCaptain } from "@/shell/askCaptain"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { BlockHeading } from "./BlockHeading"
import { captainLooks } from "./captainLooks"
import { IconSlot } from "./IconSlot"

const DEEP_NAVY = "#18233b"

/**
 * An entry has either `page` or `seed`, and the press handler tells them apart by the presence of
 * `page`. `no` is the React key as well and must stay unique. Each `title` also needs its
 * "Eyebrow" and "Desc" texts in the dictionary, such as "captain.doVisitEyebrow" and
 * "captain.doVisitDesc".
 */
const COMMANDS = [
  { no: "01", icon: "⌁", tone: MARITIME.brassDeep, title: "captain.doVisit", page: "/(tabs)/activities" },
  { no: "02", icon: "◇", tone: MARITIME.purple, title: "captain.doChart", page: "/chart" },
  { no: "03", icon: "✦", tone: MARITIME.red, title: "captain.doLetter", seed: "captain.seedLetter" },
  { no: "04", icon: "※", tone: DEEP_NAVY, title: "captain.doPersonality", seed: "captain.seedPersonality" },
] as const

/**
 * The whole card is one button, and its label gives the title alone to screen readers. On a wide
 * screen two cards of 48% share a line; the 4% left over must hold the gap of 14, which it does
 * from a row width of 350 on.
 */
function CommandCard({ command, isWide }: { command: (typeof COMMANDS)[number]; isWide: boolean }) {
  const t = useText(captainTexts)
  const { no, icon, tone, title } = command
  return (
    <Pressable
      aria-label={t(title)}
      onPress={() =>
        "page" in command ? openPage(command.page) : askCaptain(t(command.seed), { card: "match" })
      }
      style={[captainLooks.card, styles.card, { flexBasis: isWide ? "48%" : 320 }]}
      pressedStyle={styles.pressed}
    >
      <View style={styles.line}>
        <Text variant="meta" bold style={{ color: tone }}>
          {no}
        </Text>
        <View style={styles.rule} />
        <Text variant="kicker" tone="dim" style={[captainLooks.eyebrow, styles.rest]}>
          {t(`${title}Eyebrow`)}
        </Text>
        <Text allowFontScaling={false} centered tone="brass" style={styles.arrow}>
          ↗
        </Text>
      </View>
      <View style={[styles.line, styles.main]}>
        <IconSlot icon={icon} tone={tone} size={62} />
        <View style={styles.rest}>
          <Text variant="title" style={captainLooks.cardTitle}>
            {t(title)}
          </Text>
          <Text variant="body" tone="dim" style={captainLooks.cardBody}>
            {t(`${title}Desc`)}
          </Text>
        </View>
      </View>
    </Pressable>
  )
}

export function Commands({ isWide }: { isWide: boolean }) {
  const t = useText(captainTexts)
  return (
    <>
      <BlockHeading
        eyebrow={t("captain.doEyebrow")}
        title={t("captain.doTitle")}
        aside={t("captain.doAside")}
      />
      <View style={captainLooks.cards}>
        {COMMANDS.map((command) => (
          <CommandCard key={command.no} command={command} isWide={isWide} />
        ))}
      </View>
    </>
  )
}

/**
 * The arrow's line height of 26 is its height of 28 less the two borders of 1, which centres the
 * sign in the circle.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 164,
    gap: 14,
    padding: 18,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.notice,
  },
  pressed: { opacity: 0.84, transform: [{ translateY: 1 }] },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  main: { alignItems: "flex-start", gap: 12 },
  rest: { flex: 1, gap: 4 },
  rule: { width: 22, height: 1, backgroundColor: MARITIME.line },
  arrow: {
    width: 28,
    height: 28,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 14,
    fontSize: 13,
    lineHeight: 26,
  },
})
