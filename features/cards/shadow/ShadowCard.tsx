/*
 * Shows whether the member is in shadow mode and switches it. The profile read from the service
 * decides the state, and an effect copies that state to the device, where the end date for the
 * count of days is kept. A switch goes the other way: it is sent, its answer is mirrored on the
 * device with the new end, and then the profile cache is updated through `shadowWrite`.
 */
import { useQuery } from "@tanstack/react-query"
import { useEffect } from "react"
import { StyleSheet, View } from "react-native"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { useUser } from "@/core/session/InviteAuthProvider"
import { DAY_MS } from "@/core/shanghaiTime"
import { offlineQueueDeadReason, statusCodeOf } from "@/core/writes/writeFailures"
import { shadowWrite } from "@/features/profile/shadowWrite"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { useCardWrite } from "../kit/cardState"
import { FIELD_BG, FIELD_LINE, MBtn, MCard, MKicker } from "../kit/maritime"
import { mirrorShadow, useShadowEnd } from "./shadowMirror"

const TEXTS = {
  unknown: {
    state: ["状态确认中", "CHECKING"],
    headline: ["正在向服务端确认你现在是否可见", "Checking whether you are visible right now"],
    action: ["重新确认状态", "Check again"],
  },
  off: {
    state: ["未开启", "OFF"],
    headline: ["30 天内你看得到圈子，圈子看不到你", "For 30 days you see the circle, and it can't see you"],
    action: ["开启 30 天影子", "Go quiet for 30 days"],
  },
  on: {
    state: ["已激活", "ON"],
    headline: ["影子模式已开启", "Shadow mode is on"],
    action: ["立即退出", "Leave now"],
  },
  daysLeft: [(days: number) => `潜水中 · 还剩 ${days} 天`, (days: number) => `In shadow · ${days} d left`],
  rules: [
    "· 其他人搜不到你、看不到动态\n· AI 不主动推消息\n· 你仍能主动发起\n· 30 天后自动唤醒",
    "· Nobody finds you or sees your activity\n· The AI sends nothing unasked\n· You can still reach out\n· It ends by itself after 30 days",
  ],
  switching: ["切换中…", "Switching…"],
  checking: ["确认中…", "Checking…"],
  stillVisible: ["没能切换 · 你现在仍然可见", "Could not switch · you are still visible"],
  stillHidden: ["没能切换 · 你现在仍处于影子", "Could not switch · you are still in shadow"],
  offline: ["网络不通", "no connection"],
} as const

/** Shows shadow mode as the service knows it, and switches it. */
export function ShadowCardImpl() {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const memberId = useUser().user?.id
  // Waits for a signed-in member. Without retries, a failed first read soon leaves the card in its
  // unknown state, whose button reads again.
  const profile = useQuery({ ...ownProfileQuery(), staleTime: 30_000, retry: false, enabled: !!memberId })
  // Three states: true, false, and undefined for not known. A fallback profile counts as not
  // known, since its `shadow` is no answer from the service.
  const isOn = profile.data?.isFallback ? undefined : profile.data?.shadow
  const end = useShadowEnd(memberId)

  // An unknown state must not be mirrored: taken as off, it would delete the stored end. No
  // `until` is passed, as the profile is read here only for on or off.
  useEffect(() => {
    if (memberId && isOn !== undefined) mirrorShadow(memberId, { isOn })
  }, [memberId, isOn])

  const toggle = useCardWrite("shadow", {
    ...shadowWrite,
    // The id comes from the write's own identity and not from `memberId`, which may have changed
    // by the time the answer arrives.
    async send(enable: boolean, { identity: { userId } }) {
      if (!userId) throw new Error("shadow_requires_authenticated_owner")
      // `until` tells the state as well as the end: above 0 the member is in shadow, at 0 they are
      // visible.
      const answer = await shadowWrite.send(enable)
      // Here, not in `onDone`: the mirror is the sender's, whoever is signed in by now.
      mirrorShadow(userId, { isOn: answer.until > 0, until: answer.until })
      return answer
    },
    // The cache takes the state from the answer, not from what was asked for, so it agrees with
    // the mirror.
    onDone: (answer, _enable, cache) => shadowWrite.onDone(answer, answer.until > 0, cache),
    done: ({ words }) => words,
    // A failed switch leaves the former state: whoever tried to enable is still visible, whoever
    // tried to leave is still hidden. The toast tells it here, so no words are returned.
    failed(error, enable) {
      // Status 0 stands for a request that got no response, so it is worded as a lost connection.
      const reason = statusCodeOf(error) === 0 ? t.offline : offlineQueueDeadReason(error)
      show(`${enable ? t.stillVisible : t.stillHidden} · ${reason}`, { ms: 3_200 })
      return undefined
    },
  })

  const { state, headline, action } = t[isOn === undefined ? "unknown" : isOn ? "on" : "off"]
  // Only an unknown state shows as checking. A refresh behind a known state leaves the button's
  // label alone.
  const isChecking = isOn === undefined && profile.isFetching
  return (
    <MCard>
      <View style={styles.lines}>
        <MKicker>{`● SHADOW MODE · ${state}`}</MKicker>
        <Text role="heading" variant="heading">
          {isOn ? <DaysLeft end={end} /> : headline}
        </Text>
        <Text variant="body" tone="soft" style={styles.rules}>
          {t.rules}
        </Text>
        <MBtn
          primary
          full
          label={toggle.isRunning ? t.switching : isChecking ? t.checking : action}
          disabled={toggle.isRunning}
          onPress={() => (isOn === undefined ? profile.refetch() : toggle.run(!isOn))}
        />
      </View>
    </MCard>
  )
}

/** The clock is cut to whole seconds, and the service's may run ahead: neither makes 30 days 31. */
const CLOCK_SLACK_MS = 60_000

function DaysLeft({ end }: { end: number }) {
  const t = useOwnTexts(TEXTS)
  // With the service's clock one second ahead, a fresh end lies 30 days and 1 second away, which
  // would round up to 31. Less the slack it is just under 30 days and gives 30. Within the last
  // minute, or with no known end (0), the result isn't positive and the plain headline stands in.
  const days = Math.ceil((end - useNow() - CLOCK_SLACK_MS) / DAY_MS)
  return <Text>{days > 0 ? t.daysLeft(days) : t.on.headline}</Text>
}

const styles = StyleSheet.create({
  lines: { gap: 10 },
  rules: { padding: 12, borderWidth: 1, borderRadius: 8, borderColor: FIELD_LINE, backgroundColor: FIELD_BG },
})
