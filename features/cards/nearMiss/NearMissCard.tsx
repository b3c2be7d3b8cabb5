/*
 * Chooses between asking for consent and showing the near misses. The choice rests on a stored
 * flag for the current member, read through a hook that follows the store, so the card needs no
 * state of its own for it. The button starts the pings, refreshes the list query and turns the
 * outcome into a toast.
 */
import { startNearMiss } from "@/core/nearMiss/nearMiss"
import { isNearMissEnabled } from "@/core/nearMiss/nearMissRun"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useStored } from "@/core/stores/useStored"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCardWrite } from "../kit/cardState"
import { MBtn } from "../kit/maritime"
import { NearMissFace } from "./NearMissFace"
import { NearMissList } from "./NearMissList"
import { nearMissQuery } from "./nearMissQuery"

const TEXTS = {
  consent: [
    "开启后 · App 在前台每 5 分钟悄悄记一下你大致位置(精度 5 公里 · 粒度 5 分钟), 和同班同学 geohash 对上时告诉你。",
    "While the app is open, it notes roughly where you are every 5 minutes (to 5 km), and tells you when a classmate was there too.",
  ],
  promise: [
    "不跑后台 · 不记原始坐标 · 30 天自动删 · 随时可关。",
    "Never in the background · no coordinates kept · deleted after 30 days · off any time.",
  ],
  start: ["开启擦肩", "Turn on"],
  started: ["已开启 · 在前台每 5 分钟记录一次", "On · noted every 5 minutes while the app is open"],
  denied: ["定位权限被拒 · 去设置里打开才能用擦肩", "Location was refused · allow it in the settings first"],
  failed: ["没能开启擦肩 · 请重新登录后再试", "Not turned on · sign in again and retry"],
} as const

/** The only switch of the location pings; while they are on, whom the member has just missed. */
export function NearMissCardImpl() {
  const t = useOwnTexts(TEXTS)
  const memberId = useUser().user?.id
  const isOn = useStored(() => isNearMissEnabled(memberId))
  const start = useCardWrite("start", {
    send: () => startNearMiss(memberId),
    refreshes: [nearMissQuery(memberId)],
    // The outcome doubles as a key of TEXTS, so "started" and "denied" must keep those names.
    // "stopped" has no text, and undefined is returned for it.
    done: (outcome) => (outcome === "stopped" ? undefined : t[outcome]),
    failed: () => t.failed,
  })

  // The list needs an id, so a member who isn't known gets the consent view whatever the flag
  // says.
  if (isOn && memberId) return <NearMissList memberId={memberId} />
  return (
    <NearMissFace>
      <Text variant="body">
        {t.consent}
        {"\n"}
        <Text variant="caption" tone="dim">
          {t.promise}
        </Text>
      </Text>
      <MBtn primary full label={t.start} busy={start.isRunning} onPress={() => start.run()} />
    </NearMissFace>
  )
}
