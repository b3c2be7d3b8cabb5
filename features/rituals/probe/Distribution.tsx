/*
 * Draws a bar and a percentage for each option, marks the member's own, and offers a text to copy
 * and a poster below. Options and shares are matched by index, so payoff.dist has to be in the
 * order of probe.opts. The text and the poster get the same probeNo, but the member's percentage
 * goes to the text alone, and only when the figures are not a sample.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { useUser } from "@/core/session/InviteAuthProvider"
import { holdIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { probeShareText } from "@/shell/links/shareTexts"
import { Button } from "@/ui/Button"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { ResultBlock } from "../daily/resultParts"
import type { DailyProbeAnswered } from "./probeRecords"
import { PROBE_TEXTS } from "./probeTexts"

const ProbeSharePoster = loadOnDemand(
  async () => (await import("@/features/probeShare/ProbeSharePoster")).ProbeSharePoster,
)

const COPIED_TOAST_MS = 2_400

/** How everyone answered, and the two ways to pass the question on. Nothing without a share for each option. */
export function Distribution({
  answered: { probe, picked, payoff, share },
}: {
  answered: DailyProbeAnswered
}) {
  const t = useOwnTexts(PROBE_TEXTS)
  // Covers two cases at once: without a payoff the left side is undefined, which equals no length,
  // and a list of the wrong length, such as one share for two options, is turned away too. Below
  // this line TypeScript knows that payoff exists.
  if (payoff?.dist.length !== probe.opts.length) return null
  // The defaults apply only to undefined. If myPct is missing, the picked option's own share takes
  // its place: with shares of 80 and 20 and picked 0, that is 80.
  const { dist, probeNo = 1, myPct = dist[picked]?.pct ?? 0 } = payoff
  return (
    <ResultBlock heading={t.distribution} isSample={payoff.distSeeded}>
      {probe.opts.map((option, index) => {
        const isMine = index === picked
        const pct = dist[index]?.pct ?? 0
        return (
          <View key={option.t} style={styles.option}>
            <View style={styles.words}>
              <Text variant="small" tone={isMine ? "ink" : "dim"} bold={isMine} style={styles.label}>
                {isMine ? option.t + t.youAreHere : option.t}
              </Text>
              <Text variant="meta" tone={isMine ? "ink" : "dim"} bold={isMine}>{`${pct}%`}</Text>
            </View>
            <ProgressBar percent={pct} color={isMine ? MARITIME.ink : MARITIME.brass} />
          </View>
        )
      })}
      <ShareTextButton probeId={probe.id} probeNo={probeNo} myPct={payoff.distSeeded ? undefined : myPct} />
      <ProbeSharePoster
        probeId={share?.probeId ?? probe.id}
        probeNo={probeNo}
        question={probe.q}
        senderChoice={probe.opts[picked]?.t ?? ""}
        shareUrl={share?.qr.pending === false ? share.qr.url : undefined}
      />
    </ResultBlock>
  )
}

/**
 * While myPct is undefined the copied text leaves the comparison out: issue 9 reads "第 9 期 ⚓" and
 * not "第 9 期 · 全船 80% 和我想的一样 ⚓".
 */
type ShareTextProps = { probeId: string; probeNo: number; myPct: number | undefined }

function ShareTextButton({ probeId, probeNo, myPct }: ShareTextProps) {
  const t = useOwnTexts(PROBE_TEXTS)
  const [language] = useLocale()
  const copyToClipboard = useCopyToClipboard()
  // Copying does not wait for this read. Until it has data, the text is built with an undefined
  // code and owner. A code read within the last minute is reused without another request.
  const invite = useQuery({ ...inviteCodeQuery(useUser().user?.id), staleTime: 60_000 }).data

  async function copy() {
    // Taken before the wait for the clipboard, so that the check afterwards can tell whether the
    // same member is still signed in. If not, the share is not tracked, as it would count for
    // someone else.
    const identity = holdIdentity()
    const text = probeShareText(probeNo, myPct, invite?.code, invite?.ownerId, language)
    await copyToClipboard(text, {
      copied: { text: t.copied, ms: COPIED_TOAST_MS },
      notCopied: t.notCopied,
    })
    if (identity.isCurrent()) track(events.probeShare, { probeId, kind: "text" })
  }

  return <Button look="outline" label={`⚓ ${t.share}`} onPress={copy} style={styles.share} />
}

const styles = StyleSheet.create({
  option: { gap: 3 },
  words: { flexDirection: "row", alignItems: "center", gap: 8 },
  label: { flex: 1 },
  share: { marginTop: 6 },
})
