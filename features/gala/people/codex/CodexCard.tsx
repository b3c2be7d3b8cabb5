import { Image, StyleSheet, View } from "react-native"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { CARD } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import type { GalaPanelProps } from "../../panels/panelInputs"
import type { GalaTicket } from "../../records/wall"
import { parseTriLineBio } from "../../rules/bioFields"
import { galaCommonGround } from "../../rules/codex"
import { useGalaText } from "../../texts/galaText"
import { GuestLamp } from "../GuestLamp"
import { cardColors } from "./cardColors"
import { codexTable } from "./codexTexts"
import { IdentityBand } from "./IdentityBand"
import { OwnWords } from "./OwnWords"

type CodexCardProps = Pick<
  GalaPanelProps<"codex">,
  "authed" | "onRead" | "onGreet" | "onSparkConversation"
> & {
  ticket: GalaTicket
  me: GalaTicket | undefined
  isRead: boolean
}

export function CodexCard({
  ticket,
  me,
  authed,
  isRead,
  onRead,
  onGreet,
  onSparkConversation,
}: CodexCardProps) {
  const t = useText(codexTable)
  const pageText = useGalaText()
  const colors = cardColors(ticket)
  const bio = parseTriLineBio(authed ? ticket.bio : "")
  const commonGround = authed ? galaCommonGround(me, ticket, pageText) : []
  return (
    <View testID="gala-codex-card" style={[styles.card, { borderColor: colors.border }]}>
      <Image aria-hidden source={require("@/assets/gala/codex-ground.webp")} style={styles.ground} />
      <IdentityBand ticket={ticket} authed={authed} />
      <View style={styles.body}>
        <OwnWords bio={bio} colors={colors} />
        {commonGround.length > 0 && (
          <Wrap style={styles.common}>
            {commonGround.map((line) => (
              <GalaCopy key={line} variant="caption" tone="blue">
                {line}
              </GalaCopy>
            ))}
          </Wrap>
        )}
        {authed && ticket.lit && !!ticket.userId && (
          <>
            <Wrap>
              <GalaPillButton
                tone="solid"
                label={t(bio.askMe ? "gala.codex.greetWithPrompt" : "gala.codex.greet")}
                description={t("gala.codex.greetA11y", { name: ticket.name })}
                onPress={() => {
                  onRead(ticket.id)
                  onGreet(ticket)
                }}
              />
              <GuestLamp ticket={ticket} onConversation={onSparkConversation} />
            </Wrap>
            <GalaCopy variant="caption" tone="dim">
              {t("gala.codex.onePathHint")}
            </GalaCopy>
          </>
        )}
        {isRead && (
          <GalaCopy variant="meta" tone="blue">
            {t("gala.codex.readDone")}
          </GalaCopy>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, backgroundColor: CARD, overflow: "hidden" },
  ground: { position: "absolute", width: "100%", height: "100%", opacity: 0.08 },
  body: { gap: 8, padding: 14, backgroundColor: "rgba(253,250,243,0.94)" },
  common: { columnGap: 14, rowGap: 2 },
})
