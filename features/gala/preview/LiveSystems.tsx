/*
 * Renders a panel that sets the draw and the petals side by side or one above the other, each with
 * an entry for participants and one for the host. LiveSystems decides which entries get an action,
 * LiveSystem draws the frame around them, and PreviewEntry shows a link only where it has
 * something to call. No state is kept here: the handlers and the rehearsal flag come from the
 * parent.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GALA_LIVE_FROM } from "@/core/gala/clock"
import { Pressable } from "@/ui/Pressable"
import { GalaCopy } from "../look/GalaCopy"
import { PanelLead } from "../look/PanelLead"
import { LINE, PAPER } from "../look/palette"
import { galaShanghaiClock } from "../plans/galaTimes"
import { useGalaText } from "../texts/galaText"

/**
 * The text keys below are joined onto this prefix, so a rename in the texts must be matched here.
 */
const KEY = "gala.preview.liveSystem"

/**
 * The names become part of text keys, as in drawTitle and petalPurpose, so a new system needs
 * texts of both kinds.
 */
const SYSTEMS = { draw: { number: "01", tone: "red" }, petal: { number: "02", tone: "blue" } } as const

/**
 * Without a handler the link is left out, while the entry's text stays.
 */
export type LiveSystemLinks = {
  hostRehearsalActive?: boolean
  onOpenHostRehearsal?: () => void
  onPreviewPetalRoster?: () => void
}

/** The draw and the petals are often taken for one thing: this tells them apart, with the entries to each. */
export function LiveSystems({
  hostRehearsalActive,
  onOpenHostRehearsal,
  onPreviewPetalRoster,
  sideBySide,
}: LiveSystemLinks & { sideBySide: boolean }) {
  const t = useGalaText()
  const [participant, host] = [t(`${KEY}.participantLabel`), t(`${KEY}.hostLabel`)]
  // While a host rehearsal is active, the host's entry for the draw changes its text and loses its
  // link, since an undefined onPress hides it. The draw's participant entry has no action at all.
  return (
    <View style={styles.panel}>
      <PanelLead
        eyebrow={t(`${KEY}.eyebrow`)}
        title={t(`${KEY}.title`)}
        lead={t(`${KEY}.body`)}
        tone="blue"
        variant="heading"
      />
      <View style={[styles.systems, sideBySide && styles.row]}>
        <LiveSystem system="draw" fills={sideBySide}>
          <PreviewEntry label={participant} value={t(`${KEY}.drawParticipant`)} />
          <PreviewEntry
            label={host}
            value={t(hostRehearsalActive ? `${KEY}.drawHostActive` : `${KEY}.drawHost`)}
            action={t(`${KEY}.openHost`)}
            a11y={t(`${KEY}.openHostA11y`)}
            onPress={hostRehearsalActive ? undefined : onOpenHostRehearsal}
          />
        </LiveSystem>
        <LiveSystem system="petal" fills={sideBySide}>
          <PreviewEntry
            label={participant}
            value={t(`${KEY}.petalParticipant`)}
            action={t(`${KEY}.previewRoster`)}
            a11y={t(`${KEY}.previewRosterA11y`)}
            onPress={onPreviewPetalRoster}
          />
          <PreviewEntry label={host} value={t(`${KEY}.petalHost`)} />
        </LiveSystem>
      </View>
      <GalaCopy variant="caption" tone="dim">
        {t(`${KEY}.safeNote`)}
      </GalaCopy>
    </View>
  )
}

/**
 * fills is set only in the row layout, where it gives both systems an equal share of the width.
 */
type LiveSystemProps = { system: keyof typeof SYSTEMS; fills: boolean; children: ReactNode }

function LiveSystem({ system, fills, children }: LiveSystemProps) {
  const t = useGalaText()
  const { number, tone } = SYSTEMS[system]
  return (
    <View style={[styles.system, fills && styles.fills]}>
      <View style={styles.name}>
        <GalaCopy variant="meta" tone={tone} bold>
          {number}
        </GalaCopy>
        <GalaCopy variant="heading">{t(`${KEY}.${system}Title`)}</GalaCopy>
      </View>
      <GalaCopy variant="small" tone="dim">
        {t(`${KEY}.${system}Purpose`)}
      </GalaCopy>
      <GalaCopy variant="meta" tone="gold" bold>
        {t(`${KEY}.status`, { at: galaShanghaiClock(GALA_LIVE_FROM) })}
      </GalaCopy>
      {children}
    </View>
  )
}

type PreviewEntryProps = {
  label: string
  value: string
  action?: string
  a11y?: string
  onPress?: () => void
}

/**
 * a11y falls back to the action's text, without the arrow that is added on screen. An action
 * without onPress, or the reverse, shows no link.
 */
function PreviewEntry({ label, value, action, a11y = action, onPress }: PreviewEntryProps) {
  return (
    <View>
      <GalaCopy variant="meta" tone="blue">
        {label}
      </GalaCopy>
      <GalaCopy variant="small">{value}</GalaCopy>
      {!!action && onPress && (
        <Pressable aria-label={a11y} onPress={onPress} style={styles.link}>
          <GalaCopy variant="small" tone="blue" bold style={styles.underlined}>{`${action} ↗`}</GalaCopy>
        </Pressable>
      )}
    </View>
  )
}

/**
 * The link is at least 44 high, so that a short text still leaves a finger enough to press.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, padding: 14, borderRadius: 6, backgroundColor: PAPER },
  systems: { gap: 12 },
  row: { flexDirection: "row", gap: 28 },
  system: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: LINE },
  fills: { flex: 1 },
  name: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  link: { alignSelf: "flex-start", justifyContent: "center", maxWidth: "100%", minHeight: 44 },
  underlined: { textDecorationLine: "underline" },
})
