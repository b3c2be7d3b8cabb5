/*
 * Draws the dark panel at the top of the mailbox, with title, emblem and two counters. The numbers
 * come from the parent, already without hidden letters. A missing number passes through to the
 * counter, which shows dashes for it.
 */
import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { MARITIME } from "@/ui/palette"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { Emblem } from "./Emblem"

/** The counts are missing until the inbox has been read. */
export function MailboxHeader({ receivedCount, sentCount }: { receivedCount?: number; sentCount?: number }) {
  const t = useText(bottleTexts)
  // The heading role sits on a view around the title, as the line itself only deals with fitting:
  // it may shrink to 0.6 of its size.
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <View style={styles.line}>
        <View style={styles.titles}>
          <BrassPlate>{t("bottle.headEyebrow")}</BrassPlate>
          <View role="heading" aria-level={2}>
            <FittedLine smallestScale={0.6} style={[TEXT_VARIANTS.display, styles.title]}>
              {t("bottle.title")}
            </FittedLine>
          </View>
        </View>
        <Emblem />
      </View>
      <Text variant="small" tone="onDarkDim">
        {t("bottle.subtitle")}
      </Text>
      <View style={[styles.line, styles.counters]}>
        <Counter count={receivedCount} label={t("bottle.sectionReceived")} />
        <Counter count={sentCount} label={t("bottle.sectionSent")} />
      </View>
    </DarkGoldPanel>
  )
}

/**
 * Falls back on a missing count but not on 0, so an inbox that was read and is empty shows 0. The
 * view is one accessible element, so number and label are read together.
 */
function Counter({ count, label }: { count?: number; label: string }) {
  return (
    <View accessible testID="bottle-counter" style={styles.counter}>
      <Text variant="title" tone="gold">
        {count ?? "--"}
      </Text>
      <Text variant="caption" tone="onDarkDim" style={styles.label}>
        {label}
      </Text>
    </View>
  )
}

/**
 * The titles take the width that the emblem leaves. The label may shrink, so a long one wraps
 * beside its number instead of pushing out of the panel.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 14 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  titles: { flex: 1, gap: 6 },
  title: { color: MARITIME.onDarkWarm },
  counters: { marginTop: 4, paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.frameOnDark },
  counter: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  label: { flexShrink: 1 },
})
