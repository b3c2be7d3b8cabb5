import { useMutation } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { Pressable, StyleSheet } from "react-native"
import { deleteAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { holdIdentity } from "@/core/session/session"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useTapGuard } from "@/ui/useTapGuard"
import { backendMsg } from "../backendMsg"
import { refetchInbox } from "../inboxRecords"

const RETRACT_WINDOW_MS = 60_000

const TEXTS = {
  retract: ["撤回", "Retract"],
  retracting: ["撤回中…", "Retracting…"],
  retracted: ["已撤回", "Retracted"],
  failed: ["撤回失败 · 稍后再试", "Could not retract · try again shortly"],
} as const

/** Counts down by the clock, as a phone's timers rest while the app is in the background. */
function useSecondsLeft(createdAt: string): number {
  const secondsLeft = () =>
    Math.max(0, Math.ceil((RETRACT_WINDOW_MS - (Date.now() - Date.parse(createdAt))) / 1_000)) || 0
  const [seconds, setSeconds] = useState(secondsLeft)
  const isOver = seconds === 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: one ticker for the whole countdown.
  useEffect(() => {
    if (isOver) return
    const ticker = setInterval(() => setSeconds(secondsLeft()), 1_000)
    return () => clearInterval(ticker)
  }, [isOver])
  return seconds
}

const requestRetraction = (id: string) => deleteAction(apiPath`/api/meetup/${id}/retract`)

type RetractButtonProps = { id: string; createdAt: string; onRetracted: (id: string) => void }

/** Takes an invitation back within its first minute; afterwards nothing is drawn. */
export function RetractButton({ id, createdAt, onRetracted }: RetractButtonProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { show } = useToast()
  const seconds = useSecondsLeft(createdAt)
  const retraction = useMutation({
    mutationFn: () => requestRetraction(id),
    onMutate: holdIdentity,
    onSuccess(_answer, _none, held) {
      if (!held.isCurrent()) return
      show(t.retracted)
      onRetracted(id)
    },
    onError(error, _none, held) {
      if (!held?.isCurrent()) return
      // The other member may have answered, or the service may have taken it back without the word getting through.
      refetchInbox()
      show(backendMsg(error, t.failed, language))
    },
  })
  const retract = useTapGuard(() => retraction.mutate())
  const isRunning = retraction.isPending || retraction.isSuccess
  if (seconds === 0) return null
  return (
    <Pressable
      role="button"
      disabled={isRunning}
      hitSlop={6}
      onPress={retract}
      style={[styles.button, isRunning && styles.running]}
    >
      <Text style={styles.label}>{isRunning ? t.retracting : `${t.retract} ${seconds}s`}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignSelf: "flex-end",
    minHeight: 40,
    justifyContent: "center",
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
  running: { opacity: 0.5 },
  label: { color: MARITIME.red, fontFamily: FONT.mono, fontSize: 11, fontWeight: "700" },
})
