/*
 * Turns the standing and the two reads, pool and inbox, into the short texts of the glow screens.
 * A read that failed or is still running gets words of its own instead of a figure, so that it
 * can't pass for a count of zero. Some texts go by the readiness status and others by the finer
 * stage, which also tells the pool choices apart.
 */
import { GLOW_BASELINE_COUNT } from "@/features/persona/glowBaselineTests"
import { TOTAL_TESTS } from "@/features/persona/personaTests"
import { nextTier, portraitPercent, tierFor } from "../model/tiers"
import type { GlowInbox, GlowPool, GlowRead } from "../state/glowRecords"
import { type GlowStage, type GlowStanding, glowStageOf } from "../state/useGlowStanding"

type Status = GlowStanding["status"]

/**
 * The visitor is answered first because glowPoolQuery is disabled without a user id: its read
 * would stay pending and be reported as syncing for good.
 */
export function poolNote({ status }: GlowStanding, pool: GlowRead<GlowPool>): string {
  if (status === "signed-out") return "未登录"
  if (pool.state !== "ready") return pool.state === "failed" ? "候选读取失败" : "候选同步中"
  return `${pool.data.pool.length} ${status === "eligible" ? "位候选" : "位围观"}`
}

export const candidateCountText = (status: Status, count: number): string =>
  `${count} ${status === "eligible" ? "位可查阅" : "位可围观"}`

function poolSummary(status: Status, pool: GlowRead<GlowPool>): string {
  if (status === "signed-out") return "未登录"
  if (pool.state === "ready") return candidateCountText(status, pool.data.pool.length)
  return pool.state === "failed" ? "候选未读到" : "候选同步中"
}

/**
 * Has no entry for "locked" and "eligible", the statuses with figures to show; entryMeta falls
 * through to the counts for those two.
 */
const UNREAD_READINESS: Partial<Record<Status, string>> = {
  "signed-out": "登录后读取画像",
  loading: "基线同步中 · 画像同步中",
  error: "基线未读到 · 画像未读到",
}

export function entryMeta(
  { status, baselineDoneCount, doneIds }: GlowStanding,
  pool: GlowRead<GlowPool>,
): string {
  const readiness =
    UNREAD_READINESS[status] ??
    `${baselineDoneCount}/${GLOW_BASELINE_COUNT} 基线 · ${portraitPercent(doneIds.length)}% 画像`
  return `${poolSummary(status, pool)} · ${readiness}`
}

export function progressStamp({ status, doneIds, baselineDoneCount, missingTests }: GlowStanding) {
  const done = doneIds.length
  const tier = tierFor(done, baselineDoneCount)
  const next = nextTier(tier)
  // With minDone 10 and 7 done this asks for 3 more. The clamp covers a count already past the
  // threshold: 12 done gives 0, not -2. Without a next tier the closing sentence is used.
  const outlook = next
    ? `再测 ${Math.max(0, next.minDone - done)} 套升「${next.label}」：${next.unlock}`
    : "满级画像会进入优先曝光，系统会更主动推送高合拍人。"
  const baseline = `${GLOW_BASELINE_COUNT} 套基线`
  // Names the size of the baseline but no progress, unlike the read texts below.
  const unread = { title: "画像进度 · 同步中", meta: `进度待同步 · ${baseline}` }
  const read = {
    title:
      done >= TOTAL_TESTS ? "画像满级 · 优先曝光" : `${tier.label} · 画像 ${portraitPercent(done)}% 完整`,
    meta: `${done}/${TOTAL_TESTS} 测评 · ${baseline}`,
  }
  // The spread comes first in each entry, so that "error" can replace the title and still keep the
  // shared meta.
  return {
    "signed-out": { ...unread, desc: outlook },
    loading: { ...unread, desc: "正在合并云端与本机画像进度；同步完成前不会把缺项当成未完成。" },
    error: {
      ...unread,
      title: "画像进度 · 暂时未读到",
      desc: "画像进度暂时没读出来，这不代表你的测评数据为空。点开可重新读取。",
    },
    locked: { ...read, desc: `还差 ${missingTests.length} 套基线，签名才能漂进池子，亮灯也会解锁。` },
    eligible: { ...read, desc: outlook },
  }[status]
}

const CHOOSE_FIRST = "旧的本地开关没有账号归属，不能替当前账号做决定；请明确选择后再读取。"

const INBOX_DESCRIPTIONS: Record<GlowStage, string> = {
  "signed-out": CHOOSE_FIRST,
  loading: "画像进度仍在同步；匿名候选可先围观，亮灯记录暂不读取。",
  error: "画像进度没读到不影响围观候选；亮灯记录未请求，这不等于记录为 0。",
  locked: "匿名候选已经可以围观；完成基线并入池后，才能亮灯和查看回亮。",
  syncing: CHOOSE_FIRST,
  open: CHOOSE_FIRST,
  in: "不在页面里长展开；进入查阅舱看画像，再决定要不要回亮。",
  out: "开启匹配后，查阅面板会开始同步亮灯池和收件箱。",
}

/**
 * Dashes stand for an inbox that was not handed in at all, as distinct from one that is syncing or
 * has failed.
 */
function inboxMeta(inbox: GlowRead<GlowInbox> | undefined): string {
  if (!inbox) return "-- 收到亮灯 · -- 双向"
  if (inbox.state === "ready") return `${inbox.data.items.length} 收到亮灯 · ${inbox.data.mutualCount} 双向`
  return inbox.state === "failed" ? "亮灯记录未读到 · 可重试" : "亮灯记录同步中"
}

export const inboxStamp = (standing: GlowStanding, inbox: GlowRead<GlowInbox> | undefined) => ({
  title: "亮灯查阅 · 收到回亮",
  desc: INBOX_DESCRIPTIONS[glowStageOf(standing)],
  meta: inboxMeta(inbox),
})
