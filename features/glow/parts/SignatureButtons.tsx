/*
 * Draws the buttons for the stage that glowStageOf works out from the standing. A press either
 * calls the entry action handed in by the parent or sends a move to the matching choice, which
 * writes it to the service. The buttons that answer an open question, or lead out of the pool
 * before the baseline is done, send a telemetry event before they confirm. While a write runs, the
 * moves are disabled and reworded.
 */
import { events, track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { type GlowStanding, glowStageOf } from "../state/useGlowStanding"
import type { MatchingChoice } from "../state/useMatchingChoice"

type SignatureButtonsProps = { standing: GlowStanding; matching: MatchingChoice; onEntryAction: () => void }

export function SignatureButtons({ standing, matching, onEntryAction }: SignatureButtonsProps) {
  const { confirm, isWriting, wasActive } = matching

  // Returns a handler, so calling it while rendering sends nothing; the event goes out on the
  // press, ahead of the entry action.
  const enter = (state: string) => () => {
    track(events.glowEntryAction, { state })
    onEntryAction()
  }
  const choose = (move: "goOn" | "stayOut", state: string) => () => {
    track(events.glowMatchingChoice, { active: move === "goOn", state })
    confirm(move)
  }
  const writing = (label: string, meanwhile: string) => ({
    label: isWriting ? meanwhile : label,
    disabled: isWriting,
  })

  switch (glowStageOf(standing)) {
    case "signed-out":
      return <Button label="先登录" onPress={enter("signed-out")} />
    case "loading":
      return <Button label="同步中" disabled onPress={onEntryAction} />
    case "error":
      return <Button look="secondary" label="重新读取" onPress={enter("error")} />
    case "locked":
      // The choice comes from the service's record and not from the baseline, so a locked member
      // may already be "in" and needs a way out. With "out" or "syncing" just the first button is
      // drawn.
      return (
        <>
          <Button label="查看同频候选 →" onPress={enter("locked")} />
          {standing.choice === "in" && (
            <Button
              look="secondary"
              {...writing("暂停匹配", "正在确认离池…")}
              onPress={choose("stayOut", "locked-active")}
            />
          )}
          {standing.choice === "open" && (
            <Button
              look="secondary"
              {...writing("先确认暂不入池", "正在确认离池…")}
              onPress={choose("stayOut", "locked")}
            />
          )}
        </>
      )
    case "in":
      // Pausing is a move of its own, not "stayOut": useMatchingChoice adds a tap of haptics and
      // calls onPaused once it is done.
      return (
        <Button look="secondary" {...writing("暂停匹配", "正在确认离场…")} onPress={() => confirm("pause")} />
      )
    case "out":
      return <Button {...writing("开始匹配", "正在确认入池…")} onPress={enter("join")} />
    case "open":
      return (
        <>
          <Button
            {...writing(wasActive ? "继续上次匹配" : "继续匹配", "正在确认…")}
            onPress={choose("goOn", "eligible")}
          />
          <Button
            look="secondary"
            {...writing("暂不入池", "正在确认…")}
            onPress={choose("stayOut", "eligible")}
          />
        </>
      )
    case "syncing":
      return <Button label="入池状态同步中…" disabled onPress={onEntryAction} />
  }
}
