import { useSyncExternalStore } from "react"
import { startNearMiss } from "@/core/nearMiss/nearMiss"
import { isNearMissEnabled, onNearMissSwitch } from "@/core/nearMiss/nearMissRun"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Text } from "@/ui/Text"
import { useCardWrite } from "../kit/cardState"
import { MBtn } from "../kit/maritime"
import { NearMissFace } from "./NearMissFace"
import { NearMissList } from "./NearMissList"
import { nearMissQuery } from "./nearMissQuery"

const START_TOASTS = {
  started: "已开启 · 在前台每 5 分钟记录一次",
  denied: "定位权限被拒 · 去设置里打开才能用擦肩",
  stopped: undefined,
}

/** The only switch of the location pings; while they are on, whom the member has just missed. */
export function NearMissCardImpl() {
  const memberId = useUser().user?.id
  const isOn = useSyncExternalStore(onNearMissSwitch, () => isNearMissEnabled(memberId))
  const start = useCardWrite("start", {
    send: () => startNearMiss(memberId),
    refreshes: [nearMissQuery(memberId)],
    done: (outcome) => START_TOASTS[outcome],
    failed: () => "没能开启擦肩 · 请重新登录后再试",
  })

  if (isOn && memberId) return <NearMissList memberId={memberId} />
  return (
    <NearMissFace>
      <Text variant="body">
        开启后 · App 在前台每 5 分钟悄悄记一下你大致位置(精度 5 公里 · 粒度 5 分钟), 和同班同学 geohash
        对上时告诉你。
        {"\n"}
        <Text variant="caption" tone="dim">
          不跑后台 · 不记原始坐标 · 30 天自动删 · 随时可关。
        </Text>
      </Text>
      <MBtn primary full label="开启擦肩" busy={start.isRunning} onPress={() => start.run()} />
    </NearMissFace>
  )
}
