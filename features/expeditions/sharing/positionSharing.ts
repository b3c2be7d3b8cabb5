import { refusalOf } from "@/core/api/errors"
import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"
import { location } from "@/platform/location"
import { fixOf, readFix } from "../location/readFix"
import { expeditionErrorMessage } from "../rules/failures"
import type { Fix } from "../rules/gates"
import { createPresencePosts } from "./presencePosts"

const WATCH = { everyMs: 5_000, everyMeters: 5 }
const POSTS_APART_MS = 4_000
const START_FAILED = "定位失败 · 检查权限/信号后再试"
const WILL_LAPSE = "旧点将在 120 秒内自动过期，请重试撤销"

export type SharingState = {
  /** Whether the point of an earlier visit has been withdrawn. Sharing can start only when it is "ready". */
  revoke: "idle" | "pending" | "ready" | "error"
  /** The member's last fix; there exactly while they share. */
  position?: Fix
  /** A start or a stop is under way. */
  isBusy?: boolean
  note?: string
}

type Surroundings = { toast: (text: string) => void; forgetTeammates: () => void; rereadGame: () => void }

/**
 * What ends the sharing in each game, by its id. A game can be open twice, one screen covering the other, and the
 * covered one must not go on posting behind a button that says that sharing is off.
 */
const sharingEnds = new Map<string, () => void>()

function isOutOfGame(error: unknown): boolean {
  const { code, reason } = refusalOf(error)
  return [code, reason].some((word) => word === "not_running" || word === "not_member")
}

/** One visit's sharing of the member's position with their team. However it ends, its last post is a stop. */
export function createPositionSharing(expeditionId: string, surroundings: Surroundings) {
  const { toast, forgetTeammates, rereadGame } = surroundings
  const identity = holdIdentity()
  const posts = createPresencePosts(expeditionId, identity)
  const { subscribe, tell } = createListeners()
  let state: SharingState = { revoke: "idle" }
  let stopWatch: (() => void) | undefined
  let turn = 0

  function set(next: SharingState): void {
    state = next
    tell()
  }

  /** Ends the step before this one. Returns whether this one still counts, to be asked after every wait. */
  function beginStep(next: SharingState): () => boolean {
    const ownTurn = ++turn
    if (stopWatch || posts.isShareUnderWay()) withdraw()
    stopWatch?.()
    stopWatch = undefined
    if (sharingEnds.get(expeditionId) === endSharing) sharingEnds.delete(expeditionId)
    set(next)
    return () => turn === ownTurn && identity.isCurrent()
  }

  const withdraw = () => posts.withdraw({ unless: () => state.position !== undefined })

  function endSharing(): void {
    beginStep({ revoke: "ready" })
    forgetTeammates()
  }

  function watch(isCurrent: () => boolean): () => void {
    let lastPostAt = Date.now()
    const setNote = (note?: string) => isCurrent() && note !== state.note && set({ ...state, note })
    return location.watch({
      ...WATCH,
      onFailure: () => setNote("连续定位启动失败，请关闭后重试"),
      onPosition(reading) {
        if (!isCurrent()) return
        const position = fixOf(reading)
        set({ ...state, position })
        if (Date.now() - lastPostAt < POSTS_APART_MS) return
        lastPostAt = Date.now()
        posts.share(position).then(
          () => setNote(),
          (error) => {
            if (!isCurrent() || !isOutOfGame(error)) return setNote("当前点暂未同步，正在等待下一次定位更新")
            // The record is not polled while the member walks without touching the screen.
            endSharing()
            rereadGame()
          },
        )
      },
    })
  }

  async function revokeOldPresence(): Promise<void> {
    sharingEnds.get(expeditionId)?.()
    const isCurrent = beginStep({ revoke: "pending" })
    try {
      await posts.stop()
      if (!isCurrent()) return
      forgetTeammates()
      set({ revoke: "ready" })
    } catch (error) {
      const why = expeditionErrorMessage(error, "旧点撤销请求暂未送达")
      if (isCurrent()) set({ revoke: "error", note: `撤销未成功：${why}；不会开启新共享，${WILL_LAPSE}` })
    }
  }

  async function startSharing(): Promise<void> {
    if (state.isBusy || state.position || state.revoke !== "ready") return
    const isCurrent = beginStep({ revoke: "ready", isBusy: true })
    sharingEnds.set(expeditionId, endSharing)
    let position: Fix | undefined
    try {
      position = await readFix({
        refused: "未获得定位权限，无法向队友共享当前点",
        unreadable: START_FAILED,
        isWanted: isCurrent,
      })
      await posts.share(position)
      if (!isCurrent()) return
      stopWatch = watch(isCurrent)
      set({ revoke: "ready", position })
      toast("本局位置共享已开启 · 只对同队显示当前点")
    } catch (error) {
      if (!isCurrent()) return
      // The service may have taken the point although its answer was lost.
      if (position) withdraw()
      set({ revoke: "ready" })
      toast(expeditionErrorMessage(error, START_FAILED))
    }
  }

  async function stopSharing(): Promise<void> {
    if (!state.position) return
    const stopped = posts.stop()
    const isCurrent = beginStep({ revoke: "ready", isBusy: true })
    try {
      await stopped
      if (!isCurrent()) return
      forgetTeammates()
      set({ revoke: "ready" })
      toast("本局位置共享已关闭")
    } catch (error) {
      const why = expeditionErrorMessage(error, "关闭请求暂未送达")
      if (isCurrent()) set({ revoke: "error", note: `撤销未成功：${why}；${WILL_LAPSE}` })
    }
  }

  /** The member has left the game, or it has ended. */
  function leave(): void {
    beginStep({ revoke: "idle" })
    forgetTeammates()
  }

  return { subscribe, getSnapshot: () => state, revokeOldPresence, startSharing, stopSharing, leave }
}

export type PositionSharing = ReturnType<typeof createPositionSharing>
