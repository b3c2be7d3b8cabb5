import { StyleSheet, View } from "react-native"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { Wrap } from "../../look/Wrap"
import type { GalaTicket } from "../../records/wall"
import { galaMottoText } from "../../ticket/mottos"
import { cardColors } from "./cardColors"
import { codexTable } from "./codexTexts"

export function IdentityBand({ ticket, authed }: { ticket: GalaTicket; authed: boolean }) {
  const t = useText(codexTable)
  const { accent, onAccent, ink, tint, border } = cardColors(ticket)
  const tags = [galaMottoText(ticket.motto), authed && ticket.archetype].flatMap((tag) => tag || [])
  return (
    <View style={[styles.band, { backgroundColor: tint, borderBottomColor: border, borderTopColor: accent }]}>
      <View aria-hidden style={[styles.disc, { backgroundColor: accent }]}>
        <GalaCopy variant="title" allowFontScaling={false} style={{ color: onAccent }}>
          {[...ticket.name][0]}
        </GalaCopy>
      </View>
      <View style={styles.words}>
        <GalaCopy variant="kicker" style={{ color: ink }}>
          {t("gala.codex.boardingPassShort")}
        </GalaCopy>
        <Wrap style={styles.close}>
          <GalaCopy role="heading" aria-level={5} variant="title">
            {ticket.name}
          </GalaCopy>
          {!!ticket.classLabel && <GalaTag tone="state" label={ticket.classLabel} />}
        </Wrap>
        {authed && !!ticket.industry && (
          <GalaCopy variant="caption" numberOfLines={2}>
            {ticket.industry}
          </GalaCopy>
        )}
        {tags.length > 0 && (
          <Wrap style={styles.close}>
            {tags.map((tag) => (
              <GalaTag key={tag} square variant="meta" tone="gilded" label={tag} />
            ))}
          </Wrap>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 14,
    borderTopWidth: 5,
    borderBottomWidth: 1,
  },
  disc: { width: 52, height: 52, alignItems: "center", justifyContent: "center", borderRadius: 26 },
  words: { flex: 1, gap: 3 },
  close: { rowGap: 2 },
})
