/*
 * Draws one scheduled game as a card: campus and status, title, facts, signups and a button. The
 * title and the button share one open function, so both record the same event and lead to the same
 * game. Moderation actions sit between them, outside the pressable title. Signups and MetaChip
 * only draw what they are given, and the card keeps no state of its own.
 */
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { Icon, type IconName } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { filledTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { openGame } from "../parts/openGame"
import { EXPEDITION_LISTS, EXPEDITION_LOBBIES } from "../records/gameQueries"
import type { ExpeditionListItem } from "../rules/expeditionList"
import { fillRatio } from "../rules/numbers"
import { startLabel } from "../rules/times"
import { campusLabel, campusTone, MODE_SHORT, modeLabel, statusLabel } from "../rules/vocabulary"

/** A scheduled game in the list. */
export function ExpeditionRow({ item, now }: { item: ExpeditionListItem; now: number }) {
  const { id, campus, mode, timeMode, status, title, theme, joined, pointCount, hostLabel } = item
  const { isSignedIn } = useAuth()
  // Either sign is enough: with 8 signups for 8 places the game counts as full even while its
  // status still says otherwise.
  const isFull = status === "full" || item.signupCount >= item.capacity

  // Records the event before navigating, with traits of the game but not its id.
  function open() {
    track("expedition_card_open", { mode, campus, timeMode, status })
    openGame(id)
  }

  // The theme is left out when it only repeats the title. The moderation actions need
  // viewerIsAuthor to be exactly false, so an unknown author shows none. The !! guards matter in
  // React Native, where a bare 0 or empty string outside a Text is an error. Having joined
  // outranks being full: a member keeps the primary button into the game, while others see a full
  // game with a secondary one.
  return (
    <PaperPanel texture={false} screws={false} style={styles.panel} contentStyle={styles.card}>
      <View style={styles.line}>
        <Tag square bold label={campusLabel(campus)} tone={filledTag(campusTone(campus))} />
        <Text
          variant="caption"
          tone="dim"
          style={styles.rest}
        >{`${MODE_SHORT[mode]} · ${modeLabel(mode)}`}</Text>
        <Text variant="caption" tone={isFull ? "danger" : "brass"} bold>
          {statusLabel(status)}
        </Text>
      </View>
      <Pressable onPress={open} style={styles.titles}>
        <Text variant="title" numberOfLines={2}>
          {title}
        </Text>
        {!!theme && theme !== title && (
          <Text variant="small" tone="dim" numberOfLines={1}>{`主题 · ${theme}`}</Text>
        )}
      </Pressable>
      {isSignedIn && item.isUserAuthored && item.viewerIsAuthor === false && (
        <UgcContentActions
          targetType="expedition"
          targetId={id}
          testIDPrefix={`expedition-list-${id}`}
          refreshes={[EXPEDITION_LISTS, EXPEDITION_LOBBIES]}
          style={styles.safety}
        />
      )}
      <View style={styles.facts}>
        <MetaChip icon="time" text={startLabel(item.startAt, now)} />
        {!!pointCount && <MetaChip icon="location" text={`${pointCount} 个点位`} />}
        {!!hostLabel && <MetaChip icon="ribbon" text={hostLabel} />}
      </View>
      <Signups item={item} />
      <Button
        icon="enter"
        look={isFull && !joined ? "secondary" : "primary"}
        label={joined ? "进入我的局" : isFull ? "看看这局" : "报名开局"}
        onPress={open}
      />
    </PaperPanel>
  )
}

/**
 * The chip is at most as wide as its row and its text may shrink, so a long host label wraps
 * inside it instead of running over the edge.
 */
function MetaChip({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={13} />
      <Text variant="caption" tone="soft" style={styles.factText}>
        {text}
      </Text>
    </View>
  )
}

/** The bar fills towards the minimum that starts the game, not towards its capacity. */
function Signups({
  item: { signupCount, capacity, minToStart, status, campus },
}: {
  item: ExpeditionListItem
}) {
  // Measured against minToStart, so the bar can be full while places remain; from a ratio of 1 it
  // changes from the campus tone to the success colour.
  const ratio = fillRatio(signupCount, minToStart)
  // Only a game still gathering players can be short: 3 signups with a minimum of 4 read as one
  // missing, but a game in another status shows no shortfall.
  const isShort = (status === "open" || status === "filling") && signupCount < minToStart
  return (
    <View style={styles.signups}>
      <View style={styles.line}>
        <Text variant="caption" tone="dim" style={styles.rest}>
          {`${signupCount}/${capacity} 人 · 最低 ${minToStart} 人 · 到点开局`}
        </Text>
        {isShort && <Text variant="caption" tone="danger" bold>{`还差 ${minToStart - signupCount} 人`}</Text>}
      </View>
      <ProgressBar
        label="开局人数"
        height={4}
        percent={Math.round(100 * ratio)}
        color={ratio >= 1 ? MARITIME.success : campusTone(campus)}
      />
    </View>
  )
}

/**
 * Cards in a row may be stretched to one height; the automatic top margin of signups then pushes
 * the bar and button to the bottom, so they line up. The margin of -10 on safety takes back the
 * card's gap of 10 above and below.
 */
const styles = StyleSheet.create({
  panel: { flexGrow: 1 },
  card: { flexGrow: 1, gap: 10, padding: 16 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  rest: { flex: 1 },
  titles: { justifyContent: "center", gap: 2 },
  safety: { justifyContent: "flex-end", marginVertical: -10 },
  facts: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  fact: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: MARITIME.paperDeep,
  },
  factText: { flexShrink: 1 },
  signups: { gap: 6, marginTop: "auto" },
})
