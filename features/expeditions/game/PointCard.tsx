/*
 * Draws one point of the hunt in one of three states: checked, active, or shown as locked. The
 * state decides the frame, the badge, whether the clue is revealed and whether the check-in button
 * appears. The check-in itself is shared by the cards and comes from the parent; this card reads
 * its phase and starts it with its own point.
 */
import { StyleSheet, View } from "react-native"
import { accentLook, Button } from "@/ui/Button"
import { Icon } from "@/ui/Icon"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { ExpeditionPoint } from "../records/detail"
import { checkinRadius } from "../rules/gates"
import type { Checkin } from "./useCheckin"

/**
 * Keyed by the phase of the check-in; any phase but idle also makes the button busy.
 */
const CHECKIN_LABELS = { idle: "定位并打卡", reading: "正在读取当前位置…", posting: "正在确认打卡…" }
const LOCKED_OPACITY = 0.62

type PointCardProps = { point: ExpeditionPoint; tone: string; isCurrent: boolean; checkin: Checkin }

/** Of the points still to come, only the current one shows its clue and offers the check-in. */
export function PointCard({ point, tone, isCurrent, checkin }: PointCardProps) {
  const { checked, locked, isTreasure, seq, clueText, themeTag } = point
  // Being current is not enough: a point that is already checked or still marked locked does not
  // offer the check-in.
  const isActive = isCurrent && !checked && !locked
  // Goes by what the card shows, not by the record's locked flag, so a point that is not locked
  // but not yet current hides its clue as well.
  const isShownLocked = !checked && !isActive
  const frame = checked ? MARITIME.success : isTreasure ? tone : MARITIME.brass
  // A point without clue text falls back to a general line. seq counts from zero, so seq 0 reads
  // as point 1.
  const clue = clueText || (isTreasure ? "宝藏点 —— 抵达即通关" : `点位 ${seq + 1}`)

  // The order of the checks is the precedence: a checked treasure shows the checkmark, while an
  // unchecked one shows the trophy even when its clue is still hidden. The plain number is left
  // for an active point that is no treasure.
  function badge() {
    if (checked) return <Icon name="checkmark" size={18} color={MARITIME.success} />
    if (isTreasure) return <Icon name="trophy" size={18} color={tone} />
    if (isShownLocked) return <Icon name="lock-closed" size={17} />
    return (
      <Text variant="heading" tone="brass" allowFontScaling={false}>
        {seq + 1}
      </Text>
    )
  }

  return (
    <View
      testID="expedition-point"
      style={[styles.card, { borderColor: frame }, isShownLocked && styles.locked]}
    >
      <View style={styles.line}>
        <View style={[styles.badge, { borderColor: frame, backgroundColor: withAlpha(frame, 0.1) }]}>
          {badge()}
        </View>
        <View style={styles.words}>
          <Text
            variant={isActive ? "reading" : "body"}
            bold={isActive}
            numberOfLines={isActive ? undefined : 2}
          >
            {isShownLocked ? "打卡上一个点位后解锁线索" : clue}
          </Text>
          {!!themeTag && !isShownLocked && <Text variant="meta" tone="brass">{`#${themeTag}`}</Text>}
        </View>
      </View>
      {isActive && (
        <>
          <Text variant="small" tone="soft">
            到达当前地标后授权一次定位。系统只校验这一点，成功后才解锁下一点。
          </Text>
          <Button
            size="large"
            icon="location"
            look={accentLook(tone)}
            label={CHECKIN_LABELS[checkin.phase]}
            description="定位并打卡当前地标"
            busy={checkin.phase !== "idle"}
            onPress={() => checkin.run(point)}
          />
          <Text variant="caption" tone="dim">
            {`按下时只读取一次当前位置，不会因此开启队友位置共享。需进入约 ${Math.round(checkinRadius(point))} 米范围，位置误差不超过 50 米。`}
          </Text>
        </>
      )}
    </View>
  )
}

/**
 * The badge's radius is half its side, 18 of 36, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderWidth: 1, borderRadius: 8, backgroundColor: MARITIME.paperSoft },
  locked: { opacity: LOCKED_OPACITY },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  badge: {
    width: 36,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 18,
  },
  words: { flex: 1, gap: 2 },
})
