/*
 * Offers a hidden member the chance to reveal themselves to the pod. The button first asks, and
 * only the answer `reveal` starts the write. Once that succeeds, it is tracked and marked in the
 * cached pod, and the write also names the pod and the list of pods as queries to refresh.
 */
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { podListQuery } from "@/core/queries/pods"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { ask } from "@/ui/dialogs"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"
import { PodPanel } from "./PodPanel"
import { type PodDetail, podQuery } from "./pod"

/** Tells a hidden member so, and lets them reveal themselves to the whole pod, for good. */
export function SubmergedPanel({ pod: { id, kind } }: { pod: PodDetail }) {
  const reveal = useWrite({
    send: () => postAction(apiPath`/api/pod/${id}/reveal`),
    refreshes: [podQuery(id), podListQuery()],
    done: "已向全舱亮身份 · 大家现在能看到你了",
    failed: "暂时亮不出来 · 稍后再试",
    onDone(_answer, _input, cache) {
      track("pod_reveal", { podId: id, kind })
      // Shows the reveal without waiting for a fresh pod. With no pod in the cache the updater
      // gives undefined, which leaves the cache as it is.
      cache.setQueryData(podQuery(id).queryKey, (pod) => pod && { ...pod, myRevealed: true })
    },
  })

  async function askToReveal() {
    const answer = await ask("向这个舱亮身份？", {
      message: "亮了之后，舱里现在和之后的所有成员都能看到你的真实画像。这一步不可撤销 —— 潜水也能一直发言。",
      buttons: { cancel: "再想想", reveal: "亮身份" },
      destructive: "reveal",
    })
    if (answer === "reveal") reveal.run()
  }

  return (
    <PodPanel plate="潜水中 · SUBMERGED">
      <Text variant="body" bold>
        🛟 你还潜着 · 只有脱敏代号露出
      </Text>
      <Text variant="caption" tone="dim">
        先靠发言互相判断气味也行。想让大家认识你，就向整个舱亮身份 —— 不可撤销。
      </Text>
      <Button
        size="small"
        label={reveal.isRunning ? "亮身份中…" : "向这个舱亮身份 →"}
        disabled={reveal.isRunning}
        onPress={askToReveal}
      />
    </PodPanel>
  )
}
