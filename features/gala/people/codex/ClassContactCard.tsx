import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { Pressable } from "@/ui/Pressable"
import { ProgressBar } from "@/ui/ProgressBar"
import { withAlpha } from "@/ui/palette"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GOLD, LINE, ZUR_BLUE } from "../../look/palette"
import { classColorOf } from "../../records/classes"
import type { GalaTicket } from "../../records/wall"
import type { splitCodexTiers } from "../../rules/codex"
import { galaContactFor } from "./classContacts"
import { codexTable } from "./codexTexts"

function statusOf(liaison: GalaTicket | null, authed: boolean) {
  if (!liaison) return "contactUnresolvedNote"
  if (!liaison.lit) return "contactWaiting"
  if (liaison.userId) return "contactReady"
  return authed ? "contactNotOnboard" : "contactLogin"
}

type ClassContactCardProps = {
  group: ReturnType<typeof splitCodexTiers>["groups"][number]
  liaison: GalaTicket | null
  authed: boolean
  isWide: boolean
  onOpen: (liaison: GalaTicket) => void
}

/** How far a class is with its cards, and whom to turn to there. */
export function ClassContactCard({ group, liaison, authed, isWide, onOpen }: ClassContactCardProps) {
  const t = useText(codexTable)
  const { classLabel, waiting, written, total } = group
  const color = classColorOf(group) ?? GOLD
  const tinted = { backgroundColor: withAlpha(color, 0.14) }
  const contact = galaContactFor(classLabel)
  const gap = t("gala.codex.waitingGapShort", { n: waiting.length })
  const who = contact && (
    <>
      <View aria-hidden style={[styles.disc, tinted]}>
        <GalaCopy variant="heading" allowFontScaling={false}>
          {[...contact.display].at(-1)}
        </GalaCopy>
      </View>
      <View style={styles.rest}>
        <GalaCopy variant="small" bold>
          {contact.display}
        </GalaCopy>
        <GalaCopy variant="caption" tone="dim">
          {t(`gala.codex.${statusOf(liaison, authed)}`)}
        </GalaCopy>
      </View>
    </>
  )
  return (
    <View
      style={[
        styles.card,
        isWide && styles.third,
        { borderColor: withAlpha(color, 0.32), borderTopColor: color },
      ]}
    >
      <View style={styles.row}>
        <GalaCopy variant="title" style={styles.rest}>
          {classLabel}
        </GalaCopy>
        <GalaCopy variant="meta" tone="blue">{`${written} / ${total}`}</GalaCopy>
      </View>
      <ProgressBar
        label={`${classLabel} ${gap}`}
        percent={Math.round((written / total) * 100)}
        color={color}
        height={3}
      />
      <GalaCopy variant="caption" tone="dim">
        {gap}
      </GalaCopy>
      {contact && (
        <GalaCopy variant="kicker" tone="gold" style={styles.role}>
          {t("gala.codex.contactRole")}
        </GalaCopy>
      )}
      {contact && !liaison && <View style={[styles.row, styles.contact]}>{who}</View>}
      {contact && liaison && (
        <Pressable
          aria-label={t("gala.codex.openContactA11y", { name: contact.display })}
          style={[styles.row, styles.contact, styles.opens]}
          pressedStyle={tinted}
          onPress={() => {
            track(events.galaRelationshipAction, { action: "open_profile" })
            onOpen(liaison)
          }}
        >
          {who}
          <GalaCopy variant="caption" tone="blue" style={styles.way}>
            {t(liaison.lit ? "gala.codex.openContact" : "gala.codex.openContactStatus")}
          </GalaCopy>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: "100%", gap: 8, padding: 12, borderWidth: 1, borderTopWidth: 4, borderRadius: 10 },
  third: { width: "32%", minWidth: 250 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  rest: { flex: 1 },
  role: { paddingTop: 10, borderTopWidth: 1, borderColor: LINE },
  contact: { minHeight: 54, padding: 8, borderWidth: 1, borderColor: LINE, borderRadius: 8 },
  opens: { borderColor: ZUR_BLUE },
  disc: { width: 34, height: 34, alignItems: "center", justifyContent: "center", borderRadius: 17 },
  way: { maxWidth: "40%", fontSize: 11, textAlign: "right" },
})
