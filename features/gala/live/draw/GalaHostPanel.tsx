/*
 * Lets the host draw the raffle one round at a time. The panel keeps no state of its own:
 * `useHostPass` holds the passphrase typed into the field, and `useRoundDrawing` takes it together
 * with the page's pass and returns the round number, the messages and the actions behind the
 * buttons. The host can set the round with minus and plus before drawing, and the draw button
 * stays disabled until there is a passphrase and while a draw is under way.
 */
import { StyleSheet } from "react-native"
import { FailureLine } from "../../look/FailureLine"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { SectionHead } from "../../look/SectionHead"
import { Wrap } from "../../look/Wrap"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { HostPassField } from "../host/HostPassField"
import { useHostPass } from "../host/useHostPass"
import { useDrawText } from "./useDrawText"
import { useRoundDrawing } from "./useRoundDrawing"

export function GalaHostPanel({ pass, onDrawn }: GalaPanelProps<"hostPanel">) {
  const t = useDrawText()
  const hostPass = useHostPass("programme")
  // Named `n` to match the `{{n}}` in the texts. `restored` fills `restoredRound`, and that
  // sentence becomes the `note` of a second one: done 3 and next 4 read "Picked up after the
  // reload: round 3 has been drawn, next up is round 4".
  const { round: n, restored, result, failure, isBusy, step, draw } = useRoundDrawing(pass, hostPass, onDrawn)
  return (
    <GalaCard testID="gala-host-panel">
      <SectionHead title={t("gala.host.title")} />
      <GalaCopy variant="small" tone="dim">
        {t("gala.host.sub")}
      </GalaCopy>
      <HostPassField
        hostPass={hostPass}
        label={t("gala.host.passA11y")}
        placeholder={t("gala.host.passPlaceholder")}
      />
      {restored && (
        <GalaCopy variant="small" tone="gold">
          {t("gala.host.restored", { note: t("gala.host.restoredRound", restored) })}
        </GalaCopy>
      )}
      <Wrap>
        <GalaCopy variant="heading" style={styles.round}>
          {t("gala.host.nextRound", { n })}
        </GalaCopy>
        <GalaBtn
          label="−"
          a11y={t("gala.host.roundDownA11y", { n })}
          takesFastTaps
          onPress={() => step(-1)}
          style={styles.step}
        />
        <GalaBtn
          label="＋"
          a11y={t("gala.host.roundUpA11y", { n })}
          takesFastTaps
          onPress={() => step(1)}
          style={styles.step}
        />
      </Wrap>
      <GalaBtn
        tone="now"
        size="large"
        label={isBusy ? t("gala.host.drawing") : t("gala.host.draw", { n })}
        a11y={t("gala.host.drawA11y", { n })}
        disabled={isBusy || !hostPass.value}
        onPress={draw}
      />
      <FailureLine>{failure}</FailureLine>
      {!!result && (
        <GalaCopy role="status" tone="blue" bold>
          {result}
        </GalaCopy>
      )}
    </GalaCard>
  )
}

const styles = StyleSheet.create({ round: { flexGrow: 1 }, step: { minWidth: 48 } })
