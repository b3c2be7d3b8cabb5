import type { Href } from "expo-router"
import { Pressable, StyleSheet, View } from "react-native"
import type { OwnProfile } from "@/core/queries/ownProfile"
import { Avatar } from "../Avatar"
import { resolveAvatar } from "../avatarValue"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useLocale, useOwnTexts } from "../texts/locale"
import { sideOf } from "../texts/pairs"
import { type MissingItem, ownStanding } from "./ownStanding"

const TILE_SIZE = 46
const MAX_ITEMS = 3

type SelfGhostSlotProps = {
  profile: OwnProfile | undefined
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

function VisibleSelf({ profile, onPress }: { profile: OwnProfile | undefined; onPress: () => void }) {
  const t = useOwnTexts({
    label: ["你已露面 · 查看出航地图", "You are visible · open voyage map"],
    title: ["你 · 已露面", "You · visible"],
    line: [
      `画像 ${profile?.portraitPct}% · 船长在这张列表里能搜到你`,
      `Profile ${profile?.portraitPct}% · captains can find you in this list`,
    ],
    live: ["露面", "LIVE"],
  })
  const avatar = resolveAvatar(profile?.avatarUrl, profile?.name, "", "", profile?.company)
  return (
    <Pressable
      role="button"
      aria-label={t.label}
      onPress={onPress}
      style={({ pressed }) => [styles.card, styles.line, pressed && styles.pressed]}
    >
      <Avatar avatar={avatar} size={TILE_SIZE} />
      <View style={styles.middle}>
        <Text style={styles.title}>{t.title}</Text>
        <Text style={styles.note}>{t.line}</Text>
      </View>
      <View style={styles.live}>
        <Text style={styles.liveText}>{t.live}</Text>
        <Text style={styles.liveMark}>LIVE</Text>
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
  const t = useOwnTexts({
    label: [
      `你暂未露面，画像 ${portraitPct}%，差 ${count} 项`,
      `You are not visible yet, profile ${portraitPct}%, ${count} items remaining`,
    ],
    title: ["你 · 暂未露面", "You · not visible yet"],
    line: [
      `画像 ${portraitPct}% · 差 ${count} 项就能被船长在这里搜到`,
      `Profile ${portraitPct}% · complete ${count} more to appear here`,
    ],
    more: [`还差 ${more} 项 →`, `${more} more →`],
    moreLabel: ["看完整画像", "Open full profile"],
  })
  const chips = missing
    .slice(0, MAX_ITEMS)
    .map((item) => <ItemChip key={String(item.href)} item={item} onActionPress={onActionPress} />)
  return (
    <View role="group" aria-label={t.label} style={[styles.card, styles.dashed]}>
      <View style={styles.line}>
        <View aria-hidden style={styles.unknown}>
          <Text allowFontScaling={false} style={styles.unknownGlyph}>
            ?
          </Text>
        </View>
        <View style={styles.middle}>
          <Text style={styles.title}>{t.title}</Text>
          <Text numberOfLines={2} style={styles.note}>
            {t.line}
          </Text>
        </View>
        {count === 1 && chips}
      </View>
      {count > 1 && (
        <View style={styles.chips}>
          {chips}
          {more > 0 && (
            <Pressable
              role="button"
              aria-label={t.moreLabel}
              hitSlop={6}
              onPress={() => onActionPress("/card-edit")}
              style={({ pressed }) => [styles.more, pressed && styles.pressed]}
            >
              <Text style={styles.chipText}>{t.more}</Text>
            </Pressable>
          )}
        </View>
      )}
    </View>
  )
}

type ItemChipProps = { item: MissingItem; onActionPress: (href: Href) => void }

function ItemChip({ item, onActionPress }: ItemChipProps) {
  const [language] = useLocale()
  return (
    <Pressable
      role="button"
      hitSlop={4}
      onPress={() => onActionPress(item.href)}
      style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
    >
      <Text style={styles.chipText}>{sideOf(item.label, language)} →</Text>
    </Pressable>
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
  pressed: { opacity: 0.7 },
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
  unknownGlyph: { color: MARITIME.brassDeep, fontFamily: FONT.serif, fontSize: 20, fontWeight: "700" },
  middle: { flex: 1, minWidth: 0, gap: 2 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 16, lineHeight: 24, fontWeight: "700" },
  note: { color: MARITIME.dim, fontSize: 13, lineHeight: 18 },
  live: { flexShrink: 0, alignItems: "center" },
  liveText: { color: MARITIME.brassDeep, fontSize: 14, lineHeight: 20, fontWeight: "700" },
  liveMark: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 9, lineHeight: 12, letterSpacing: 1 },
  chips: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  chip: {
    minHeight: 40,
    justifyContent: "center",
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  more: { minHeight: 40, justifyContent: "center", paddingHorizontal: 4 },
  chipText: { color: MARITIME.brassDeep, fontSize: 13, lineHeight: 18, fontWeight: "700" },
})
