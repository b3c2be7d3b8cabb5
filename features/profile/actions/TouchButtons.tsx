/*
 * Sends pokes, echoes and flares to a member and shows how things stand between the two. Two
 * queries, the touch status and the flare quota, feed the labels; each write refreshes the queries
 * it changes, so the labels follow from the service's answers and not from local state. Poke and
 * echo share one write, the flare has its own with a check of the quota. Once the status is
 * mutual, a line below leads to the conversation.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Button, type ButtonLook } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"
import { flareQuotaQuery, sendTouch, type TouchAnswer, touchStatusQuery } from "./touches"

const NO_FLARES = "本周信号弹用完了（每周 3 发，用在最想认识的人身上）"

const POKED: ButtonLook = {
  box: { borderColor: MARITIME.red, backgroundColor: MARITIME.dangerSoft },
  text: { color: MARITIME.red },
}

/**
 * Makes the toast for an answer. A repeated touch is reported as such even if it is mutual; only a
 * new one can announce the mutual response.
 */
const outcome = (words: { already: string; sent: string }) => (answer: TouchAnswer) => {
  if (answer.already) return words.already
  return answer.mutual ? "互相有回应了 · 直接私信吧" : words.sent
}

/** Signs of interest that cost no words; an answered one opens the conversation. */
export function TouchButtons({ memberId: to, profile }: { memberId: string; profile: ProfileView }) {
  const { isSignedIn } = useAuth()
  // Without a session neither query runs, so status and quota stay undefined and the labels show
  // their neutral form.
  const { data: status } = useQuery({ ...touchStatusQuery(to), enabled: isSignedIn })
  const { data: quota } = useQuery({ ...flareQuotaQuery(), enabled: isSignedIn })

  const touch = useWrite({
    send: (kind: "poke" | "echo") => sendTouch({ to, kind }),
    refreshes: [touchStatusQuery(to)],
    done: outcome({ already: "已经轻触过啦", sent: "已轻触 · 对方会收到" }),
    failed: "轻触失败 · 稍后再试",
  })
  const flare = useWrite({
    // Stops the flare only when the quota is known to be used up. While it is still unread, the
    // flare goes out and the service decides.
    check: () => (quota && quota.flareLeft <= 0 ? NO_FLARES : undefined),
    // The anchor is the first of tag, company and role that isn't empty. Tags ["纪录片"] give 纪录片;
    // with no tags the first is undefined and the company is tried.
    send: () => sendTouch({ to, kind: "flare", anchor: profile.tags[0] || profile.company || profile.role }),
    refreshes: [touchStatusQuery(to), flareQuotaQuery()],
    done: outcome({ already: "已经向 TA 发过信号弹了", sent: "信号弹已发射 · TA 会知道你认真想认识" }),
    failed: "信号弹发射失败 · 稍后再试",
  })

  // An unread status counts as not touched. The button stays pressable after a poke; a repeat is
  // answered with 已经轻触过啦.
  const hasTouched = !!status && status.sent > 0
  // Shared by the three buttons; POKED is spread after it and so replaces its look.
  const small = { size: "small", look: "secondary", style: styles.button } as const
  return (
    <>
      <View style={styles.line}>
        <Button
          {...small}
          {...(hasTouched && { look: POKED })}
          label={hasTouched ? "已戳 ✓" : "👋 戳一下"}
          disabled={touch.isRunning}
          onPress={() => touch.run("poke")}
        />
        <Button {...small} label="✨ 共鸣" disabled={touch.isRunning} onPress={() => touch.run("echo")} />
        <Button
          {...small}
          label={quota ? `🔥 信号弹 · 本周剩 ${quota.flareLeft}` : "🔥 信号弹"}
          disabled={flare.isRunning}
          onPress={() => flare.run()}
        />
      </View>
      {!!status && status.mutual > 0 && <MutualLine convId={status.convId} />}
    </>
  )
}

function MutualLine({ convId }: { convId: string }) {
  // A mutual touch may come without a conversation id. There is nothing to open then, so plain
  // text takes the button's place.
  if (!convId) {
    return (
      <Text variant="small" tone="success" centered>
        · 互相有回应
      </Text>
    )
  }
  return (
    <Button
      label="你们互相有回应 · 直接私信 →"
      description="你们互相有回应 · 直接私信"
      look="gold"
      onPress={() => openThread({ id: convId, meetupId: null })}
    />
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 4 },
  button: { flexGrow: 1, paddingHorizontal: 10 },
})
