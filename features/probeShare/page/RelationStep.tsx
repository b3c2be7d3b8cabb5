/*
 * Tells the visitor how their answer stands to the sender's by looking the relation up in a table
 * of wordings. Two of the relations bring a medallion, while unknown shows a check seal in its
 * place, so one layout serves them all. The button calls onContinue, and the visit decides what
 * follows.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { ProbeRelation } from "../client/sharedProbe"
import { BUTTONS, PAGE, probeTextStyles } from "./look"
import { CheckSeal, IconLine } from "./ornaments"

/**
 * The unknown entry writes its medallion out as undefined, so that the field exists on every entry
 * and can be destructured whatever the side.
 */
const RELATIONS = {
  same: {
    medallion: { shore: "同岸", motto: "想到一块了" },
    headline: "你俩想到一块了",
    body: "同一个问题，你们给了同一个答案。",
  },
  cross: {
    medallion: { shore: "两岸", motto: "各有各的岸" },
    headline: "你们站在不同的岸",
    body: "同一个问题，你们给了不同的答案。这很好——真实的差异，值得尊重。",
  },
  unknown: {
    medallion: undefined,
    headline: "你已亮出今天的一票",
    body: "这张卡没带发卡人的立场——先看看漾里和你同频的清北人。",
  },
}

/**
 * The headline is a polite live region, so a screen reader can announce the outcome without
 * cutting into what it is saying.
 */
export function RelationStep({ side, onContinue }: { side: ProbeRelation; onContinue: () => void }) {
  const { medallion, headline, body } = RELATIONS[side]
  return (
    <>
      <View style={styles.emblem}>{medallion ? <Medallion {...medallion} /> : <CheckSeal size={96} />}</View>
      <Text role="heading" aria-live="polite" style={probeTextStyles.headline}>
        {headline}
      </Text>
      <Text style={probeTextStyles.body}>{body}</Text>
      <View style={styles.privacy}>
        <IconLine icon="lock-closed" text="这只有你看得到。" />
        <Text style={probeTextStyles.note}>你的一票只回给发卡人，永不回传任何群。</Text>
      </View>
      <Button look={BUTTONS.main} label="看看漾里和你同岸的清北人 →" onPress={onContinue} />
    </>
  )
}

/**
 * Font scaling is off because the circle has a fixed size. Of its 190, the border takes 2.5 and
 * the padding 7 on either side, which leaves 171 for the ring, and enlarged text could run out of
 * it.
 */
function Medallion({ shore, motto }: { shore: string; motto: string }) {
  return (
    <View style={styles.medallion}>
      <View style={styles.ring}>
        <Text allowFontScaling={false} style={probeTextStyles.label}>
          你 和 TA
        </Text>
        <Text allowFontScaling={false} style={[probeTextStyles.headline, probeTextStyles.red, styles.shore]}>
          {shore}
        </Text>
        <Text allowFontScaling={false} style={probeTextStyles.note}>
          {motto}
        </Text>
      </View>
    </View>
  )
}

const thinGold = withAlpha(PAGE.gold, 0.5)

/**
 * A radius of 95 is half of 190 and makes the medallion a circle; on the smaller ring it is more
 * than half, which rounds that fully as well.
 */
const styles = StyleSheet.create({
  emblem: { alignItems: "center" },
  medallion: {
    width: 190,
    height: 190,
    padding: 7,
    borderWidth: 2.5,
    borderRadius: 95,
    borderColor: PAGE.gold,
    backgroundColor: PAGE.cream,
  },
  ring: { flex: 1, justifyContent: "center", borderWidth: 1, borderRadius: 95, borderColor: thinGold },
  shore: { fontSize: 50, lineHeight: 68 },
  privacy: { gap: 2, padding: 12, borderWidth: 1, borderRadius: 8, borderColor: thinGold },
})
