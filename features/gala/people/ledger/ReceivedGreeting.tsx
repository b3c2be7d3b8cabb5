import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { useText } from "@/ui/texts/locale"
import { FailureLine } from "../../look/FailureLine"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { LINE } from "../../look/palette"
import type { GalaGreeting } from "../../records/me"
import type { PersonActionState } from "../usePersonAction"
import { GuestName } from "./GuestName"
import { ledgerTable } from "./ledgerTexts"

const WAVE_LABELS = { idle: "waveBack", busy: "waveBusy", error: "waveRetry" } as const

type ReceivedGreetingProps = {
  person: GalaGreeting
  wave: PersonActionState<GalaGreeting> | undefined
  isNarrow: boolean
  onOpen: () => void
  onWaveBack: () => void
}

export function ReceivedGreeting({ person, wave, isNarrow, onOpen, onWaveBack }: ReceivedGreetingProps) {
  const t = useText(ledgerTable)
  const kind = wave?.kind ?? "idle"
  return (
    <View style={styles.entry}>
      <View style={!isNarrow && styles.across}>
        <GuestName
          person={person}
          style={!isNarrow && styles.grows}
          onPress={() => {
            track(events.galaGreetedOpenProfile)
            onOpen()
          }}
        >
          <GalaCopy variant="caption" tone="blue">
            → {t("gala.greeted.openProfile")}
          </GalaCopy>
        </GuestName>
        {kind === "done" ? (
          <GalaCopy role="status" variant="small" tone="blue" bold>
            {t("gala.greeted.mutual")}
          </GalaCopy>
        ) : (
          <GalaPillButton
            tone="solid"
            label={t(`gala.greeted.${WAVE_LABELS[kind]}`)}
            description={t("gala.greeted.waveBackA11y", { name: person.name })}
            busy={kind === "busy"}
            onPress={() => {
              track(events.galaGreetedWaveBack)
              onWaveBack()
            }}
          />
        )}
      </View>
      <FailureLine>{wave?.msg}</FailureLine>
    </View>
  )
}

const styles = StyleSheet.create({
  entry: {
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
  },
  across: { flexDirection: "row", alignItems: "center", gap: 12 },
  grows: { flex: 1 },
})
