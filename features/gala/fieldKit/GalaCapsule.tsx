/*
 * Lets a signed-in member write a line, send it off to be delivered later, and then see the date
 * it comes back. The text lives in an unsent form rather than in plain state, and `useWrite` ties
 * that form to `sealCapsule`, its failure text and what follows a success. The delivery date is
 * worked out anew from `now` on each render, and it decides whether the panel is shown at all.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { LASTING } from "@/core/writes/unsentForms"
import { Field } from "@/ui/Field"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { FailureLine } from "../look/FailureLine"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { Wrap } from "../look/Wrap"
import { useGalaText } from "../texts/galaText"
import { capsuleFailureKey, GALA_CAPSULE_LIMIT, galaCapsuleDelivery, sealCapsule } from "./capsule"
import { KitPanel } from "./KitPanel"

type GalaCapsuleProps = { authed: boolean; now: number; onSignIn: () => void }

/** One line to oneself, sealed until the gala's day or its anniversary. */
export function GalaCapsule({ authed, now, onSignIn }: GalaCapsuleProps) {
  const t = useGalaText()
  const [text, form] = useUnsent("gala capsule", "", LASTING)
  // Keeps the date as it was promised, apart from `delivery`, which moves on with `now`.
  const [sealedUntil, setSealedUntil] = useState<string>()
  const delivery = galaCapsuleDelivery(now)
  // The empty fallback is there for the hook below, which has to run on each render and so stands
  // before the early returns. The form itself is not reached without a delivery.
  const date = delivery?.date ?? ""
  // The failure is shown inside the panel, above the button. After a success the sent text is
  // cleared from the form and the date is kept, which swaps the form for the confirmation.
  const seal = useWrite({
    form,
    send: sealCapsule,
    failed: (error) => t(capsuleFailureKey(error), { date }),
    showsFailure: "inline",
    onDone: () => form.clearSent(),
    onDoneHere: () => setSealedUntil(date),
  })
  // Tested before `delivery`, so the confirmation stays even when `now` has passed the last
  // possible date.
  if (sealedUntil)
    return (
      <KitPanel
        title={t("gala.capsule.sealedTitle", { date: sealedUntil })}
        sub={t("gala.capsule.sealedSub")}
      />
    )
  if (!delivery) return null

  // The same string is shown above the field and sent as `prompt`, so the answer is stored with
  // the question the member saw. The answer goes out trimmed, while the counter counts the text as
  // typed.
  const prompt = t("gala.capsule.prompt", { date })
  return (
    <KitPanel title={t("gala.capsule.title")} sub={t("gala.capsule.sub", { date })}>
      {authed ? (
        <>
          <GalaCopy variant="small" tone="gold" bold>
            {prompt}
          </GalaCopy>
          <Field
            aria-label={t("gala.capsule.textA11y")}
            placeholder={t("gala.capsule.placeholder")}
            lines={2}
            limit={GALA_CAPSULE_LIMIT}
            editable={!seal.isRunning}
            value={text}
            onChangeText={form.set}
          />
          <FailureLine>{seal.failure}</FailureLine>
          <Wrap style={styles.foot}>
            <GalaBtn
              tone="solid"
              label={t(seal.isRunning ? "gala.capsule.sealing" : "gala.capsule.seal")}
              a11y={t("gala.capsule.sealA11y", { date })}
              disabled={!text.trim()}
              busy={seal.isRunning}
              onPress={() => seal.run({ prompt, answer: text.trim(), deliverInDays: delivery.deliverInDays })}
            />
            <GalaCopy variant="meta" tone="dim">
              {t("gala.capsule.counter", { n: text.length, max: GALA_CAPSULE_LIMIT })}
            </GalaCopy>
          </Wrap>
        </>
      ) : (
        <>
          <GalaCopy variant="small">{t("gala.capsule.needLogin")}</GalaCopy>
          <Wrap>
            <GalaBtn
              label={t("gala.capsule.signIn")}
              a11y={t("gala.capsule.signInA11y")}
              onPress={onSignIn}
            />
          </Wrap>
        </>
      )}
    </KitPanel>
  )
}

const styles = StyleSheet.create({ foot: { justifyContent: "space-between" } })
