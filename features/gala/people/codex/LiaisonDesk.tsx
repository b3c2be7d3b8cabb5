import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { ARC } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { codexTable } from "./codexTexts"

type LiaisonDeskProps = { isWide: boolean; onOpenWall: () => void; onShareLink: () => void }

export function LiaisonDesk({ isWide, onOpenWall, onShareLink }: LiaisonDeskProps) {
  const t = useText(codexTable)
  const button = (text: "openWall" | "groupShare", step: string, act: () => void) => (
    <GalaPillButton
      label={t(`gala.codex.${text}`)}
      description={t(`gala.codex.${text}A11y`)}
      style={styles.button}
      onPress={() => {
        track(events.galaBeforeAction, { step, surface: "codex" })
        act()
      }}
    />
  )
  return (
    <View style={[styles.desk, isWide && styles.across]}>
      <View style={styles.words}>
        <GalaCopy variant="kicker" tone="blue">
          {t("gala.codex.liaisonEyebrow")}
        </GalaCopy>
        <GalaCopy variant="heading">{t("gala.codex.liaisonTitle")}</GalaCopy>
        <GalaCopy variant="small">{t("gala.codex.tierWaitingSub")}</GalaCopy>
      </View>
      <Wrap>
        {button("openWall", "people", onOpenWall)}
        {button("groupShare", "referral", onShareLink)}
      </Wrap>
    </View>
  )
}

const styles = StyleSheet.create({
  desk: { gap: 12, padding: 14, borderRadius: 10, backgroundColor: ARC.blue },
  across: { flexDirection: "row", alignItems: "center" },
  words: { flexGrow: 1, flexShrink: 1, gap: 3 },
  button: { maxWidth: "100%" },
})
