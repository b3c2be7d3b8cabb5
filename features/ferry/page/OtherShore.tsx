/*
 * Lists the people open on the side facing the member, under a head with their count. Items the
 * member has hidden are filtered out first, and the count, the numbering and the choice of view
 * all work on what remains. Without data, `NotLoaded` gets a panel for loading and one for
 * failure; an empty list has a panel of its own, so a failed read never looks like an empty shore.
 */
import { StyleSheet, View } from "react-native"
import { type DuDirection, otherSideOf } from "@/core/ferry"
import { Button } from "@/ui/Button"
import { useIsHidden } from "@/ui/hiddenItems"
import { NotLoaded } from "@/ui/Loaded"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Titles } from "@/ui/Titles"
import { useOwnTexts } from "@/ui/texts/locale"
import { DU_DIRECTION_COPY } from "../ferryTexts"
import type { Ferry } from "../useFerry"
import { FerryCandidateCard } from "./FerryCandidateCard"

const TEXTS = {
  count: [(count: number) => `${count} 位开放中`, (count: number) => `${count} open`],
  noneYet: ["等待第一位", "Waiting for the first"],
  loading: {
    title: ["正在看谁此刻愿意聊…", "Looking who is open to talk…"],
    body: ["只读取主动开放的方向。", "Only what members opened themselves is read."],
  },
  failed: {
    title: ["这次没读到渡口名单", "The ferry's list didn't load"],
    body: [
      "不是“暂时没人”，只是网络或服务没有返回。",
      "It isn't empty: the network or the service gave no answer.",
    ],
    action: ["重新读取", "Load again"],
  },
  leaveYours: [
    "先把你的方向留在这里。有人从另一边发起邀请时，消息会叫你回来。",
    "Leave your topic here. When an invitation comes from the other side, a message calls you back.",
  ],
} as const

/**
 * `direction` is the member's own side, and `read` must be the list for the opposite one, as
 * `useFerry` pairs them.
 */
type OtherShoreProps = { direction: DuDirection; read: Ferry["otherShore"]; wide: boolean }

/** Those who have opened the side opposite to the member's. */
export function OtherShore({ direction, read, wide }: OtherShoreProps) {
  const t = useOwnTexts(TEXTS)
  const copy = useOwnTexts(DU_DIRECTION_COPY)
  const isHidden = useIsHidden()
  // Stays undefined until there is data, which is distinct from an empty list. With five people
  // read and two hidden, the head counts 3 and the cards run from 01 to 03; with all five hidden,
  // the view is the same as for nobody.
  const shown = read.data?.list.filter(({ ugcTargetId }) => !isHidden("du_topic", ugcTargetId))

  // The kicker names the opposite side, but `candidates` and `nobody` come from the copy of the
  // member's own side. The views are chosen by data and not by error, so a list already read stays
  // up if a later refetch fails.
  return (
    <View style={styles.shore}>
      <View style={styles.head}>
        <Titles
          kicker={`${copy[otherSideOf(direction)].eyebrow} · OTHER SHORE`}
          title={copy[direction].candidates}
          style={styles.lines}
        />
        {shown && (
          <Text variant="meta" tone="dim">
            {shown.length > 0 ? t.count(shown.length) : t.noneYet}
          </Text>
        )}
      </View>
      {!shown ? (
        <NotLoaded
          read={read}
          loading={<StatusPanel {...t.loading} />}
          failed={<StatusPanel {...t.failed} onPress={read.refetch} />}
        />
      ) : shown.length === 0 ? (
        <StatusPanel title={copy[direction].nobody} body={t.leaveYours} />
      ) : (
        <View style={styles.cards}>
          {shown.map((item, index) => (
            <FerryCandidateCard key={item.userId} item={item} index={index} wide={wide} />
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * The button needs both `action` and `onPress`. The failed panel has them; the loading and empty
 * panels pass neither.
 */
type StatusPanelProps = { title: string; body: string; action?: string; onPress?: () => void }

function StatusPanel({ title, body, action, onPress }: StatusPanelProps) {
  return (
    <View role="status" style={styles.status}>
      <Text variant="heading" centered>
        {title}
      </Text>
      <Text variant="small" tone="dim" centered>
        {body}
      </Text>
      {!!action && onPress && <Button look="outline" label={action} onPress={onPress} />}
    </View>
  )
}

/**
 * `cards` has no column gap: two cards of 49.4% leave 1.2% between them, about 12 in a row of
 * 1000. A wider column gap would push each second card onto a row of its own.
 */
const styles = StyleSheet.create({
  shore: { gap: 16 },
  head: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-end",
    justifyContent: "space-between",
    gap: 6,
  },
  lines: { flexShrink: 1, gap: 6 },
  cards: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 14 },
  status: {
    alignItems: "center",
    gap: 8,
    padding: 24,
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 6,
    borderColor: MARITIME.line,
  },
})
