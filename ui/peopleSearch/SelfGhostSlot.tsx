import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { Avatar } from "../Avatar"
import { resolveAvatar } from "../avatarValue"
import { Button } from "../Button"
import { Chip } from "../Chip"
import { ChipRow } from "../ChipRow"
import type { Href } from "../navigation"
import { Pressable } from "../Pressable"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useLocale, useOwnTexts } from "../texts/locale"
import { sideOf } from "../texts/pairs"
import { type MissingItem, ownStanding } from "./ownStanding"

const TILE_SIZE = 46
const MAX_ITEMS = 3

const VISIBLE = {
  label: ["你已露面 · 查看出航地图", "You are visible · open voyage map"],
  title: ["你 · 已露面", "You · visible"],
  line: [
    (pct: number) => `画像 ${pct}% · 船长在这张列表里能搜到你`,
    (pct: number) => `Profile ${pct}% · captains can find you in this list`,
  ],
  live: ["露面", "LIVE"],
} as const

const HIDDEN = {
  label: [
    (pct: number, n: number) => `你暂未露面，画像 ${pct}%，差 ${n} 项`,
    (pct: number, n: number) => `You are not visible yet, profile ${pct}%, ${n} items remaining`,
  ],
  title: ["你 · 暂未露面", "You · not visible yet"],
  line: [
    (pct: number, n: number) => `画像 ${pct}% · 差 ${n} 项就能被船长在这里搜到`,
    (pct: number, n: number) => `Profile ${pct}% · complete ${n} more to appear here`,
  ],
  more: [(n: number) => `还差 ${n} 项 →`, (n: number) => `${n} more →`],
  moreLabel: ["看完整画像", "Open full profile"],
} as const

type SelfGhostSlotProps = {
  profile: ProfileView | undefined
  onActionPress: (href: Href) => void
}

/** The member's own entry: whether the others can find them here, and what is missing for it. */
export function SelfGhostSlot({ profile, onActionPress }: SelfGhostSlotProps) {
  const standing = ownStanding(profile)
  return standing.isVisible ? (
    <VisibleSelf profile={profile} onPress={() => onActionPress("/voyage")} />
  ) : (
    <HiddenSelf {...standing} onActionPress={onActionPress} />
  )
}

/** Holds the entry's place until the profile is there. */
export const SelfSlotToCome = () => <View style={[styles.card, styles.toCome]} />

function VisibleSelf({ profile, onPress }: { profile: ProfileView | undefined; onPress: () => void }) {
  const t = useOwnTexts(VISIBLE)
  const avatar = resolveAvatar(profile?.avatarUrl, profile?.name, "", "", profile?.company)
  return (
    <Pressable aria-label={t.label} onPress={onPress} style={[styles.card, styles.line]}>
      <Avatar avatar={avatar} size={TILE_SIZE} />
      <View style={styles.middle}>
        <Text variant="heading">{t.title}</Text>
        <Text variant="small" tone="dim">
          {t.line(profile?.portraitPct ?? 0)}
        </Text>
      </View>
      <View style={styles.live}>
        <Text variant="body" tone="brass" bold>
          {t.live}
        </Text>
        <Text variant="kicker" tone="dim">
          LIVE
        </Text>
      </View>
    </Pressable>
  )
}

type HiddenSelfProps = {
  portraitPct: number
  missing: readonly MissingItem[]
  onActionPress: (href: Href) => void
}

function HiddenSelf({ portraitPct, missing, onActionPress }: HiddenSelfProps) {
  const count = missing.length
  const more = count - MAX_ITEMS
  const t = useOwnTexts(HIDDEN)
  const [language] = useLocale()
  const chips = missing
    .slice(0, MAX_ITEMS)
    .map(({ label, href }) => (
      <Chip key={String(href)} label={`${sideOf(label, language)} →`} onPress={() => onActionPress(href)} />
    ))
  return (
    <View role="group" aria-label={t.label(portraitPct, count)} style={[styles.card, styles.dashed]}>
      <View style={styles.line}>
        <View aria-hidden style={styles.unknown}>
          <Text variant="title" tone="brass" allowFontScaling={false}>
            ?
          </Text>
        </View>
        <View style={styles.middle}>
          <Text variant="heading">{t.title}</Text>
          <Text variant="small" tone="dim" numberOfLines={2}>
            {t.line(portraitPct, count)}
          </Text>
        </View>
        {count === 1 && chips}
      </View>
      {count > 1 && (
        <ChipRow>
          {chips}
          {more > 0 && (
            <Button
              look="link"
              size="small"
              label={t.more(more)}
              description={t.moreLabel}
              onPress={() => onActionPress("/card-edit")}
            />
          )}
        </ChipRow>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 6,
    padding: 12,
    gap: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
  },
  dashed: { borderStyle: "dashed" },
  toCome: { minHeight: TILE_SIZE + 26, opacity: 0.5 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  unknown: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 12,
    borderStyle: "dashed",
    borderColor: MARITIME.brass,
  },
  middle: { flex: 1, minWidth: 0 },
  live: { flexShrink: 0, alignItems: "center" },
})
