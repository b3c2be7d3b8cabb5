/*
 * Shows the visitor's pick under the question and takes an optional reason before the card is
 * made. The reason lives in this step's state until the button hands it to the write passed in as
 * minting, and while that write runs the same button is busy. The step changes no phase itself;
 * the write does that once the card call has settled.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import type { Write } from "@/ui/useWrite"
import type { ProbeRecord } from "../client/sharedProbe"
import { IssueBadge } from "./Frame"
import { BUTTONS, PAGE, probeTextStyles } from "./look"
import { Cartouche, Fleuron } from "./ornaments"
import { ChoiceLine, QuestionText } from "./QuestionText"

/**
 * The placeholder spells out the same figure, so the two have to change together.
 */
const REASON_LIMIT = 20

/**
 * choiceIdx is a position in probe.options; where no option stands there, the line shows an empty
 * choice.
 */
type MintStepProps = { probe: ProbeRecord; choiceIdx: number; minting: Write<string> }

/** The visitor's own card, which carries nothing of the sender. */
export function MintStep({ probe, choiceIdx, minting }: MintStepProps) {
  // An untouched field sends an empty string.
  const [reason, setReason] = useState("")
  return (
    <>
      <Text role="heading" style={probeTextStyles.headline}>
        这是你今天的立场
      </Text>
      <Text style={probeTextStyles.note}>一张属于你自己的署名卡 · 想发才发</Text>
      <Fleuron />
      <Cartouche>
        <IssueBadge probe={probe} />
        <QuestionText question={probe.question} size={17} />
        <Fleuron>
          <Text style={probeTextStyles.label}>我 · 亲手作答</Text>
        </Fleuron>
        <ChoiceLine lead="我选" choice={probe.options[choiceIdx]?.label ?? ""} />
        <Field
          placeholder="+ 写一句理由（可选，≤20 字）"
          limit={REASON_LIMIT}
          value={reason}
          onChangeText={setReason}
          style={styles.reason}
        />
      </Cartouche>
      <Button
        look={BUTTONS.main}
        label="生成我的立场卡"
        busy={minting.isRunning}
        onPress={() => minting.run(reason)}
      />
      <Text style={probeTextStyles.note}>不带「谁发给我」的痕迹 · 无需转发解锁</Text>
    </>
  )
}

const styles = StyleSheet.create({
  reason: {
    borderStyle: "dashed",
    borderColor: PAGE.gold,
    backgroundColor: "transparent",
    textAlign: "center",
  },
})
