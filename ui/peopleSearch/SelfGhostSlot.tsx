/*
 * Shows members their own entry in the people list, in one of two forms chosen by
 * `isFoundBySearch`. The visible form is one large button. The hidden form names what stands in
 * the way and offers a chip that leads to the page where it can be changed. Neither navigates
 * itself: both hand an address to `onActionPress`.
 */
import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { Avatar } from "../Avatar"
import { resolveAvatar } from "../avatarValue"
import { Chip } from "../Chip"
import type { Href } from "../navigation"
import { Pressable } from "../Pressable"
import { MARITIME } from "../palette"
import { isFoundBySearch } from "../selfDiscoverable"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"

const TILE_SIZE = 46

const VISIBLE = {
  label: ["你已露面 · 查看出航地图", "You are visible · open voyage map"],
  title: ["你 · 已露面", "You · visible"],
  line: [
    (pct: number) => `画像 ${pct}% · 船长在这张列表里能搜到你`,
    (pct: number) => `Profile ${pct}% · captains can find you in this list`,
  ],
  live: ["露面", "LIVE"],
} as const

/**
 * `card` and `shadow` have the same keys and call signatures, so that `HiddenSelf` can pick one by
 * name and use it without further checks. That is why the shadow texts take a percentage they
 * don't show.
 */
const HIDDEN = {
  title: ["你 · 暂未露面", "You · not visible yet"],
  card: {
    label: [
      (pct: number) => `你暂未露面，画像 ${pct}%，差 1 项`,
      (pct: number) => `You are not visible yet, profile ${pct}%, 1 item remaining`,
    ],
    line: [
      (pct: number) => `画像 ${pct}% · 差 1 项就能被船长在这里搜到`,
      (pct: number) => `Profile ${pct}% · complete 1 more to appear here`,
    ],
    wayOut: ["填基础名片 →", "Complete basics →"],
  },
  shadow: {
    label: [
      (_pct: number) => "你暂未露面，影子模式开着",
      (_pct: number) => "You are not visible, shadow mode is on",
    ],
    line: [
      (_pct: number) => "影子模式开着 · 谁也搜不到你",
      (_pct: number) => "Shadow mode is on · nobody can find you",
    ],
    wayOut: ["影子模式 →", "Shadow mode →"],
  },
} as const

/** The pages on which members change what keeps them out of the others' searches. */
const WAYS_OUT = {
  card: "/card-edit?section=basics",
  shadow: { pathname: "/profile/[id]", params: { id: "me" } },
} as const satisfies Record<string, Href>

type SelfGhostSlotProps = {
  profile: ProfileView | undefined
  onActionPress: (href: Href) => void
}

/** The member's own entry: whether the others can find them here, and what stands in the way. */
export function SelfGhostSlot({ profile, onActionPress }: SelfGhostSlotProps) {
  // A profile that couldn't be read says nothing about what the others find.
  if (!profile) return null
  // The visible entry's destination is fixed here; the hidden one picks its own from `WAYS_OUT`.
  return isFoundBySearch(profile) ? (
    <VisibleSelf profile={profile} onPress={() => onActionPress("/voyage")} />
  ) : (
    <HiddenSelf profile={profile} onActionPress={onActionPress} />
  )
}

/** Holds the entry's place until the profile is there. */
export const SelfSlotToCome = () => <View style={[styles.card, styles.toCome]} />

function VisibleSelf({ profile, onPress }: { profile: ProfileView; onPress: () => void }) {
  const t = useOwnTexts(VISIBLE)
  // School and class go in empty, so the avatar rests on the picture's address, the name and the
  // company.
  const avatar = resolveAvatar(profile.avatarUrl, profile.name, "", "", profile.company)
  return (
    <Pressable aria-label={t.label} onPress={onPress} style={[styles.card, styles.line]}>
      <Avatar avatar={avatar} size={TILE_SIZE} />
      <View style={styles.middle}>
        <Text variant="heading">{t.title}</Text>
        <Text variant="small" tone="dim">
          {t.line(profile.portraitPct ?? 0)}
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

/**
 * Takes the whole `onActionPress`, since the address depends on the obstacle it finds.
 */
type HiddenSelfProps = { profile: ProfileView; onActionPress: (href: Href) => void }

function HiddenSelf({ profile: { portraitPct = 0, shadow }, onActionPress }: HiddenSelfProps) {
  const t = useOwnTexts(HIDDEN)
  // Shadow mode comes first: while it is on, it is named as the obstacle even if the basics are
  // lacking too. Once it is off, a member who still isn't found gets the card's texts. The same
  // key picks the texts and the way out, so the two can't drift apart.
  const obstacle = shadow ? "shadow" : "card"
  const { label, line, wayOut } = t[obstacle]
  return (
    <View role="group" aria-label={label(portraitPct)} style={[styles.card, styles.dashed]}>
      <View style={styles.line}>
        <View aria-hidden style={styles.unknown}>
          <Text variant="title" tone="brass" allowFontScaling={false}>
            ?
          </Text>
        </View>
        <View style={styles.middle}>
          <Text variant="heading">{t.title}</Text>
          <Text variant="small" tone="dim">
            {line(portraitPct)}
          </Text>
        </View>
        <Chip label={wayOut} onPress={() => onActionPress(WAYS_OUT[obstacle])} />
      </View>
    </View>
  )
}

/**
 * The placeholder's least height is 46 + 26 = 72: the tile, twice 12 of padding and twice 1 of
 * border. It matches a card whose tile is its tallest part, so the list doesn't jump when the
 * profile arrives. `line` lays out the visible card itself, but a row inside the hidden one.
 */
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
