/*
 * Shows referrals in both directions, or nothing when there is neither to tell. The title and
 * chips depend on the count, the last line on the referrer's name, so either part can stand alone.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { SEPIA } from "../look/palette"
import type { GalaReferralSummary } from "../records/me"
import { useGalaText } from "../texts/galaText"

const GALA_REF_PEERS_SHOWN = 6

/**
 * A referrer without a name is no news. The same two conditions guard the parts below, so the
 * bordered box is never drawn empty.
 */
const hasGalaReferralNews = ({ count, by }: GalaReferralSummary): boolean => count > 0 || !!by?.name

/** Who came in through the member's ticket, and through whose the member did. Its browns need a card below them. */
export function GalaReferralNote({ referrals }: { referrals: GalaReferralSummary }) {
  // Has to run before the early return, because React needs the same hooks in the same order on
  // each render.
  const t = useGalaText()
  if (!hasGalaReferralNews(referrals)) return null
  const { count, by } = referrals
  const chips = referrals.peers
    .slice(0, GALA_REF_PEERS_SHOWN)
    .map(({ name, classLabel }) => `${name} · ${classLabel}`)
  // Taken from the total, as the list of peers may be shorter. With a count of 3 and no peers, the
  // rest is 3 but stays unshown, since the chip row is left out.
  const rest = count - chips.length
  return (
    <View style={styles.note}>
      {count > 0 && (
        <>
          <Text variant="body" bold style={styles.title}>
            {t("gala.ticket.refTitle", { n: count })}
          </Text>
          {chips.length > 0 && (
            <View style={styles.chips}>
              {chips.map((chip) => (
                <Tag key={chip} square label={chip} tone={{ color: SEPIA.ink, border: SEPIA.rule }} />
              ))}
              {rest > 0 && <Hint>{t("gala.ticket.refMore", { n: rest })}</Hint>}
            </View>
          )}
          <Hint>{t("gala.ticket.refHint")}</Hint>
        </>
      )}
      {!!by?.name && <Hint>{t("gala.ticket.refBy", { name: by.name })}</Hint>}
    </View>
  )
}

function Hint({ children }: { children: string }) {
  return (
    <Text variant="caption" style={styles.hint}>
      {children}
    </Text>
  )
}

const styles = StyleSheet.create({
  note: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: SEPIA.rule },
  title: { fontFamily: FONT.serif, color: SEPIA.gold },
  chips: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  hint: { fontFamily: FONT.serif, color: SEPIA.muted },
})
