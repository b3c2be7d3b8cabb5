/*
 * Offers a member one button to call former teammates, and tells in a toast what came of it. The
 * request carries an id made once per mounted button, and the answer says how many were called or
 * whether it was a replay. The button locks as done after a call that reached someone or a replay,
 * and otherwise stays usable.
 */
import { useState } from "react"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { presentableServerText } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { looseFlag, looseNumber, looseText } from "@/core/queries/recordFields"
import { track } from "@/core/telemetry/track"
import { randomness } from "@/platform/randomness"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { useWrite } from "@/ui/useWrite"
import { tintedLook } from "../parts/tintedLook"
import { expeditionErrorMessage } from "../rules/failures"

const RallySchema = v.object({ rallied: looseNumber, replayed: looseFlag, msg: looseText })

/**
 * The empty disabled style replaces the one from tintedLook, since the button is disabled once
 * done and this look is meant for that state.
 */
const DONE_LOOK = { ...tintedLook(MARITIME.success), disabled: {} }

/**
 * A replay is tested first, so its text wins whatever count comes with it. With nobody called, the
 * server's own message is shown if presentable, else a fixed text.
 */
function rallyToast({ rallied, replayed, msg }: v.InferOutput<typeof RallySchema>): string {
  if (replayed) return "刚才已经喊过一轮了 · 没有重复打扰他们"
  if (rallied > 0) return `已喊 ${rallied} 位老队友来补位`
  return presentableServerText(msg) ?? "暂时没有可召集的老队友 · 先玩一局攒队友"
}

type RallyButtonProps = { expeditionId: string; needMore: number; tone: string }

/** Calls the member's former teammates to a game that still lacks players. */
export function RallyButton({ expeditionId, needMore, tone }: RallyButtonProps) {
  // Not the write's own id, which ends with a success: a rally that called nobody is tried again as the same one.
  const [clientRequestId] = useState(() => randomness.randomUUID())
  const [isDone, setIsDone] = useState(false)
  const rally = useWrite({
    send: async () =>
      v.parse(
        RallySchema,
        await postAction(apiPath`/api/expedition/${expeditionId}/rally`, { clientRequestId }),
      ),
    done: rallyToast,
    failed: (error) => expeditionErrorMessage(error, "召集失败 · 稍后再试"),
    onDone: ({ rallied, replayed }) => void track("expedition_rally", { rallied, replayed }),
    // A rally that called 0 and was no replay leaves this false, so the next press sends the same
    // id again.
    onDoneHere: ({ rallied, replayed }) => setIsDone(replayed || rallied > 0),
  })
  // A needMore of 0 drops the count from the label.
  const call = needMore ? `喊老队友补位 · 还差 ${needMore} 人` : "一键召集老队友补位"
  return (
    <Button
      label={isDone ? "已召集老队友" : rally.isRunning ? "召集中…" : call}
      icon={isDone ? "checkmark-circle" : "megaphone"}
      look={isDone ? DONE_LOOK : tintedLook(tone)}
      disabled={isDone}
      busy={rally.isRunning}
      onPress={() => rally.run()}
    />
  )
}
