import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useLocale, useText } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { CaptainCard } from "./CaptainCard"
import { dayBandAt, getGreetingKeys } from "./greeting"
import { Horizon } from "./Horizon"
import { PulseLine } from "./PulseLine"

const WIDE_FROM = 760
/** The width in which the horizon keeps clear of the longest first line of a greeting. */
const HORIZON_FROM = { zh: 310, en: 375 }

type BridgeLogProps = { hour: number; dateLabel: string; isMember: boolean }

/** The head of the home: the day, the greeting, the circle's pulse and the captain. */
export function BridgeLog({ hour, dateLabel, isMember }: BridgeLogProps) {
  const t = useText()
  const [language] = useLocale()
  const width = useResponsiveWidth()
  const isWide = width >= WIDE_FROM
  const hasRoomForHorizon = width / useTextRatio() >= HORIZON_FROM[language]
  const { main, sub } = getGreetingKeys(hour)
  const narrowGreeting = language === "zh" ? styles.greeting : styles.longGreeting
  return (
    <View>
      {hasRoomForHorizon && <Horizon band={dayBandAt(hour)} width={isWide ? 232 : 116} />}
      <Text variant="kicker" tone="brass">
        BRIDGE LOG · {dateLabel.toUpperCase()}
      </Text>
      <Text role="heading" variant="display" style={isWide ? styles.wideGreeting : narrowGreeting}>
        {t(main)}
      </Text>
      <Text variant="small" tone="dim">
        {t(sub)}
      </Text>
      {isMember ? <PulseLine /> : <View style={styles.withoutPulse} />}
      <CaptainCard />
    </View>
  )
}

const styles = StyleSheet.create({
  greeting: { marginTop: 8, marginBottom: 4, fontSize: 27 },
  // So narrow that every English question takes two lines in the fallback font as well: one that just fits its line
  // would break anew when its font arrives, and move the whole home.
  longGreeting: { maxWidth: 330, marginTop: 14, marginBottom: 4, fontSize: 22, lineHeight: 31 },
  wideGreeting: { marginTop: 10, marginBottom: 6, marginRight: 232, fontSize: 34, lineHeight: 46 },
  withoutPulse: { height: 14 },
})
