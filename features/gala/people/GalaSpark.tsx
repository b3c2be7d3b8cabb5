/*
 * Lets a member light a lamp for one guest and shows what came of it. What is drawn depends on two
 * sources: the answer to a press made here, and the ledger's entry for the guest, which is watched
 * for changes. A match from either leads to the conversation, a lamp already lit shows a note, and
 * otherwise the button is offered. A failure leaves the button in place with its message beside
 * it.
 */
import { useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { Button, type ButtonLook } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, GOLD, INK } from "../look/palette"
import { type GalaSparkResult, galaSparkLight } from "./spark/galaSparkLight"
import { galaSparkLitEntry, watchSparkLedger } from "./spark/sparkLedger"
import { sparkTable } from "./spark/sparkTexts"

const LAMP: ButtonLook = {
  box: { backgroundColor: ARC.gold, borderColor: GOLD },
  text: { color: INK, fontFamily: FONT.serif, fontSize: 13 },
  disabled: { box: { opacity: 0.55 } },
}

type GalaSparkProps = {
  userId: string | null | undefined
  name: string
  onConversation: (convId: string, opener?: string) => void
  disabled?: boolean
  pill?: boolean
  /** A first message, which the conversation offers unsent. */
  opener?: string | null
  idleLabel?: string
  idleA11y?: string
}

/**
 * A match is reported twice, as a flag on the light and as an event of its own.
 */
function trackLight(result: GalaSparkResult): void {
  if (!result.ok) track(events.galaSparkLight, { ok: false, status: result.status })
  else track(events.galaSparkLight, { ok: true, mutual: result.mutual })
  if (result.ok && result.mutual) track(events.galaSparkMutual)
}

/** An anonymous lamp for one guest. Two that answer each other open a conversation. */
export function GalaSpark({ userId, ...props }: GalaSparkProps) {
  // The key makes a new lamp for another guest, so the answer and entry of the previous one aren't
  // carried over. A missing or empty id draws nothing.
  return userId ? <Lamp key={userId} userId={userId} {...props} /> : null
}

function Lamp(props: GalaSparkProps & { userId: string }) {
  const { userId, name, onConversation, disabled, pill, opener, idleLabel, idleA11y } = props
  const t = useText(sparkTable)
  // Read in the initialiser, so that a lamp lit earlier shows as lit from the first render.
  const [entry, setEntry] = useState(() => galaSparkLitEntry(userId))
  // What the watcher returns serves as the effect's clean-up, so it must be the function that ends
  // the watching.
  useEffect(() => watchSparkLedger(() => setEntry(galaSparkLitEntry(userId))), [userId])
  const [result, setResult] = useState<GalaSparkResult>()
  const light = useWrite({
    send: () => galaSparkLight(userId),
    failed: t("gala.err.unknown"),
    onDone: trackLight,
    onDoneHere: (ended) => setResult(ended),
  })

  const match = result?.ok && result.mutual ? result : undefined
  // The answer counts even when the ledger has no entry, for instance because the store could not
  // be written. Its conversation id comes before the stored one. If neither has an id, the match
  // is still announced, but without a button.
  if (match || entry?.mutual) {
    const convId = match?.convId ?? entry?.convId
    const open = (id: string) => {
      track(events.galaSparkGo)
      // An empty opener is left out altogether instead of being passed on as an empty message.
      if (opener) onConversation(id, opener)
      else onConversation(id)
    }
    return (
      <View style={styles.line}>
        <GalaCopy role="status" variant="small" tone="blue" bold>
          {t("gala.spark.mutual")}
        </GalaCopy>
        {!!convId && (
          <GalaBtn
            tone="solid"
            label={t("gala.spark.go")}
            a11y={t("gala.spark.goA11y", { name })}
            style={pill && styles.pill}
            onPress={() => open(convId)}
          />
        )}
        {!!convId && !!opener && (
          <GalaCopy variant="caption" tone="dim">
            {t("gala.spark.openerHint")}
          </GalaCopy>
        )}
      </View>
    )
  }
  // A lamp lit just now is announced as a status with the longer note. One known from the ledger
  // alone gets the quieter waiting text.
  if (result?.ok || entry) {
    return (
      <View style={styles.line}>
        <GalaCopy
          role={result?.ok ? "status" : undefined}
          variant={result?.ok ? "caption" : "meta"}
          tone="gold"
        >
          {t(result?.ok ? "gala.spark.litNote" : "gala.spark.waiting")}
        </GalaCopy>
      </View>
    )
  }
  // Here the result is either absent or a failure, which is why its message can be read below. The
  // message is hidden while a new attempt runs.
  return (
    <View style={styles.line}>
      <Button
        look={LAMP}
        label={light.isRunning ? t("gala.spark.lighting") : (idleLabel ?? t("gala.spark.light"))}
        description={idleA11y ?? t("gala.spark.lightA11y", { name })}
        busy={light.isRunning}
        disabled={disabled}
        style={pill && styles.pill}
        onPress={() => light.run()}
      />
      {result && !light.isRunning && (
        <GalaCopy role="alert" variant="caption" tone="dim">
          {result.msg}
        </GalaCopy>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", flexShrink: 1, alignItems: "center", gap: 8 },
  pill: { borderRadius: 999 },
})
