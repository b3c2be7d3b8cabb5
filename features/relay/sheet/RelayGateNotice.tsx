/*
 * Explains why activation is unavailable for a gated source, and offers a new check once the
 * current one has ended. The status from the gate picks both the text and the controls.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { GatedSource } from "../protocol/capabilities"
import { GATE_TEXTS } from "./gateTexts"
import type { RelayGate } from "./useRelayGate"

/** Why nothing can be activated; nothing while the gate is open. */
export function RelayGateNotice({
  source,
  gate: { status, check },
}: {
  source: GatedSource
  gate: RelayGate
}) {
  // The hook runs before the early return below, since React needs the same hooks in the same
  // order on each render.
  const t = useOwnTexts(GATE_TEXTS)[source]
  // Besides hiding the box, this narrows the status to the ones that have a notice text; "enabled"
  // has none.
  if (status === "enabled") return null
  // While a check is running there is a spinner and no button, so a second check can't be started
  // from here.
  const isLoading = status === "loading"
  return (
    <View style={styles.box}>
      <View style={styles.line}>
        {isLoading ? <Spinner aria-hidden /> : <Icon name="shield-checkmark" size={20} />}
        <Text variant="small" tone="warning" style={styles.text}>
          {t.notice[status]}
        </Text>
      </View>
      {!isLoading && <Button look="outline" size="small" label={t.checkAgain} onPress={check} />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: 10, padding: 12, borderRadius: 6, backgroundColor: MARITIME.warningSoft },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  text: { flex: 1 },
})
