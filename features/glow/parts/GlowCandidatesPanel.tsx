/*
 * Draws the pool of candidates while it is being read, after a failure and when ready, with a
 * summary above and the rules below. The caller owns the data: it passes the read, the number of
 * cards to draw and the lights, and is asked for another read through onRetry. Each card looks up
 * its lit and unlocked state by id, while the lock and the member's test count are the same for
 * the whole list. The panel's only own state is the list's measured height.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { haptics } from "@/platform/haptics"
import { Button } from "@/ui/Button"
import { LoadingLine } from "@/ui/LoadingLine"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Rows } from "@/ui/Rows"
import { Text } from "@/ui/Text"
import { PoolCandidateCard } from "../cards/PoolCandidateCard"
import { isHighMatch } from "../model/candidate"
import type { GlowPool, GlowRead } from "../state/glowRecords"
import type { GlowStanding } from "../state/useGlowStanding"
import type { Lights } from "../state/useLights"
import { candidateCountText } from "./stampTexts"

/**
 * Looked up by the state of the read, so a new state needs a note here too.
 */
const STATE_NOTES = { failed: "读取失败", syncing: "请稍候", ready: "已脱敏" }

/**
 * A pool that is not ready gets words instead of a number, so it cannot be taken for an empty one.
 * The figures cover the whole pool, not just the cards drawn: with three candidates sharing two or
 * more results, the line ends in "3 高合拍".
 */
function summaryOf({ status }: GlowStanding, pool: GlowRead<GlowPool>): string {
  if (pool.state !== "ready") return pool.state === "failed" ? "没读出来" : "同步中"
  const count = candidateCountText(status, pool.data.pool.length)
  const highMatches = pool.data.pool.filter(isHighMatch).length
  return highMatches > 0 ? `${count} · ${highMatches} 高合拍` : count
}

/**
 * Replaces this page, whereas LightButton opens the same one without that option.
 */
function openLetters() {
  haptics.selectionTick()
  openPage("/bottle", { replace: true })
}

type GlowCandidatesPanelProps = {
  standing: GlowStanding
  pool: GlowRead<GlowPool>
  /** How many of the candidates are drawn so far. */
  drawn: number
  lights: Lights
  wide: boolean
  /**
   * Separate from the syncing state: it keeps the retry button busy while the failure notice is
   * still showing.
   */
  isReading: boolean
  onRetry: () => void
}

export function GlowCandidatesPanel({
  standing,
  pool,
  drawn,
  lights,
  wide,
  isReading,
  onRetry,
}: GlowCandidatesPanelProps) {
  // Kept while the list is read again after a light, or the page would shrink and lose the member's place.
  const [listHeight, setListHeight] = useState(0)

  // Tracked before the new read is asked for, so a press counts whatever comes of it.
  function retry() {
    track(events.glowPoolRetry)
    onRetry()
  }

  // The list's height is noted on each layout but applied only while syncing. A list of 900 stays
  // 900 high under the loading line and may shrink again once the pool is ready. The measured
  // height and minHeight both include the padding, so repeated reads do not make it creep upward.
  // Rows stays in the tree throughout and gets undefined until there is a pool to show.
  return (
    <PaperPanel screws={false}>
      <View style={styles.head}>
        <Text
          role="heading"
          variant="small"
          bold
          style={styles.title}
        >{`同频候选 · ${summaryOf(standing, pool)}`}</Text>
        <Text variant="meta" tone="dim">
          {STATE_NOTES[pool.state]}
        </Text>
      </View>
      <View
        onLayout={({ nativeEvent }) => setListHeight(nativeEvent.layout.height)}
        style={[styles.list, pool.state === "syncing" && { minHeight: listHeight }]}
      >
        {pool.state === "syncing" && <LoadingLine text="正在同步同频候选…" />}
        {pool.state === "failed" && (
          <Notice tone="warning" text="候选池暂时没读出来；这不代表池里没有人。">
            <Button look="secondary" size="small" label="重新读取" busy={isReading} onPress={retry} />
          </Notice>
        )}
        {pool.state === "ready" && pool.data.pool.length === 0 && (
          <Text variant="small" tone="dim" centered style={styles.nobody}>
            当前没有可查阅的候选；稍后回来会自动重新读取。
          </Text>
        )}
        <Rows
          growsBelow
          items={pool.state === "ready" ? pool.data.pool.slice(0, drawn) : undefined}
          keyOf={({ id }) => id}
        >
          {(candidate) => (
            <PoolCandidateCard
              candidate={candidate}
              lit={lights.isLit(candidate.id)}
              unlocked={lights.isUnlocked(candidate.id)}
              actionLock={lights.actionLock}
              doneTestCount={standing.doneIds.length}
              wide={wide}
              onGlow={lights.onGlow}
            />
          )}
        </Rows>
      </View>
      <View style={styles.foot}>
        <Text variant="caption" tone="dim">
          · 签名只露画像 · 不存手机/学校/姓名
        </Text>
        <Text variant="caption" tone="dim">
          · 已亮过的人不会重复出现在候选列表 · 双向解锁后揭面 → 私信
        </Text>
        <View style={styles.lastLine}>
          <Text variant="caption" tone="dim">
            · 还没揭面 / 想匿名定向 ping 某个人 →
          </Text>
          <Pressable role="link" hitSlop={12} onPress={openLetters}>
            <Text variant="caption" tone="brass" bold style={styles.link}>
              漾信
            </Text>
          </Pressable>
        </View>
      </View>
    </PaperPanel>
  )
}

/**
 * The title takes all the width left over, which holds the state note at the right edge.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 13,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.hairline,
  },
  title: { flex: 1 },
  list: { gap: 12, padding: 12 },
  nobody: { paddingVertical: 24 },
  foot: { gap: 4, padding: 16, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  lastLine: { flexDirection: "row", flexWrap: "wrap", columnGap: 6 },
  link: { textDecorationLine: "underline" },
})
