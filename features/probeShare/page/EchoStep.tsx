/*
 * Tells the visitor, after the answer, whether others stand on the same side, and leads on to the
 * stance step. The echo picks one of two sets of words; the layout is the same for both.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import type { SameSideEcho } from "../client/probeClient"
import { BUTTONS, PAGE, probeTextStyles } from "./look"
import { Fleuron, Sparkle } from "./ornaments"
import { SeaScene } from "./SeaScene"

/**
 * "thin" also stands for a failed request, the sample and any status but "cohort", so its words
 * must hold when nothing is known. Neither set gives a number.
 */
const ECHOES = {
  cohort: {
    pill: "已有几位清北和你同岸",
    lead: "你不是一个人",
    body: "漾不显示精确人数——先带你去和同岸的清北校友彼此看见。",
  },
  thin: {
    pill: "你会是 · 早班船员",
    lead: "同频的人还很少",
    body: "我们不编造人数。你来得早——第一批点亮这片海的人。",
  },
}

/**
 * The echo must be settled before this is rendered, as there are no words for waiting.
 */
export function EchoStep({ echo, onContinue }: { echo: SameSideEcho; onContinue: () => void }) {
  const { pill, lead, body } = ECHOES[echo]
  return (
    <>
      <Text role="heading" style={probeTextStyles.headline}>
        漾里，和你一样的清北人{"\n"}正在彼此看见
      </Text>
      <Fleuron />
      <SeaScene />
      <View style={styles.pill}>
        <Sparkle />
        <Text bold style={[probeTextStyles.note, probeTextStyles.red]}>
          {pill}
        </Text>
      </View>
      <Text aria-live="polite" style={probeTextStyles.lead}>
        {lead}
      </Text>
      <Text style={probeTextStyles.body}>{body}</Text>
      <Button look={BUTTONS.main} label="这是你今天的立场 →" onPress={onContinue} />
    </>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: PAGE.seal,
  },
})
