/*
 * Shows two links under the casting rows: one tells how many ways to cast the member's
 * completeness has unlocked, the other how many open shouts are live. The percentage comes from
 * the parent, while the shouts are queried here and thinned by the member's hidden items. Either
 * link falls back to a text without a number when its figure is not known.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { shoutsQuery } from "@/core/queries/shouts"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useIsHidden } from "@/ui/hiddenItems"
import { type Href, openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text, type TextTone } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CAST_COUNT, castsUnlockedAt } from "../standing/useCompleteness"

const TEXTS = {
  unlocked: [
    (count: number) => `已解锁 ${count}/${CAST_COUNT} 张网 · 补画像开新网 →`,
    (count: number) => `${count}/${CAST_COUNT} casts unlocked · Complete profile →`,
  ],
  syncing: ["解锁状态同步中", "Syncing unlocks"],
  toVoyage: ["查看解锁进度 · 去补画像", "View unlock progress · Complete profile"],
  live: [
    (count: number) => `网落在公海频道 · ${count} 条在播 →`,
    (count: number) => `CASTS LAND IN EXPLORE · ${count} LIVE →`,
  ],
  calm: ["网落在公海频道 · 去逛 →", "CASTS LAND IN EXPLORE · VIEW →"],
  toChannel: ["去公海频道", "Open the open-sea channel"],
} as const

/** How many ways to cast are open to the member, and how many shouts are out. */
export function CastFooter({ pct }: { pct: number | undefined }) {
  const t = useOwnTexts(TEXTS)
  // With no user the query stays disabled and fetches nothing.
  const enabled = Boolean(useUser().user)
  const isHidden = useIsHidden()
  const shouts = useQuery({ ...shoutsQuery("open"), staleTime: 30_000, enabled }).data?.items
  // Undefined until the shouts are there, and 0 when none are open or all are hidden. Both are
  // falsy, so the link then shows the calm text and not "0 live".
  const open = shouts?.filter(({ id }) => !isHidden("shout", id)).length
  // Compared with undefined, because 0 is a real completeness and still unlocks casts: the
  // section's test expects 2/4 at 0.
  const unlocks = pct === undefined ? t.syncing : t.unlocked(castsUnlockedAt(pct))
  return (
    <View style={styles.row}>
      <FooterLink text={unlocks} spoken={t.toVoyage} tone="brass" href="/voyage" />
      <FooterLink text={open ? t.live(open) : t.calm} spoken={t.toChannel} tone="danger" href="/channel" />
    </View>
  )
}

/**
 * The spoken text is the link's label for screen readers, in place of the visible one with its
 * arrow and count.
 */
type FooterLinkProps = { text: string; spoken: string; tone: TextTone; href: Href }

function FooterLink({ text, spoken, tone, href }: FooterLinkProps) {
  return (
    <Pressable aria-label={spoken} onPress={() => openPage(href)} style={styles.link}>
      <Text variant="meta" tone={tone} numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 8 },
  link: { justifyContent: "center", maxWidth: "100%" },
  text: { fontSize: 10 },
})
