/*
 * Offers a button that greets a visitor back through `sendTouch`. The answer decides what follows:
 * a mutual touch with a thread opens the chat, anything else leaves just a notice.
 */
import { visitorsPeekQuery, visitorsQuery } from "@/core/queries/visitors"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { useWrite } from "@/ui/useWrite"
import { sendTouch, type TouchAnswer } from "../actions/touches"

const LABEL = "回个招呼 · 对方仍看不到你是谁"

/**
 * `done` and `opensPage` share this test, so the notice of a chat being opened and the opening go
 * together. A mutual touch with an empty `convId` is treated like a plain greeting.
 */
const opensThread = ({ mutual, convId }: TouchAnswer) => mutual && convId !== ""

/** Pokes a masked visitor, who isn't told by whom. */
export function WaveBack({ to }: { to: string }) {
  const wave = useWrite({
    send: () => sendTouch({ to, kind: "poke", anchor: "看过你的画像" }),
    refreshes: [visitorsQuery(), visitorsPeekQuery()],
    done(answer) {
      if (opensThread(answer)) return "互相有回应了 · 正在打开私聊"
      return answer.already ? "已经打过招呼了" : "已回招呼 · TA 会收到，但还看不到你是谁"
    },
    failed: () => "没发出去 · 稍后再试",
    onDone: ({ mutual }) => track("visitor_wave_back", { mutual }),
    opensPage(answer) {
      if (opensThread(answer)) openThread({ id: answer.convId, meetupId: null })
    },
  })
  return (
    <Button
      label={wave.isRunning ? "发送中…" : LABEL}
      description={LABEL}
      icon="hand-left"
      look="outline"
      size="small"
      disabled={wave.isRunning}
      onPress={() => wave.run()}
    />
  )
}
