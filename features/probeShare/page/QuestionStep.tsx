/*
 * Shows the options twice over: first as buttons that answer, then as the same buttons disabled,
 * with the pick marked while the answer is on its way. Both views map probe.options in order, and
 * the position in that list is what travels as the answer, out through onAnswer and back as
 * choiceIdx. The first view also changes its wording with probe.isLive, so that a sample question
 * says its answers are not recorded.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { LoadingLine } from "@/ui/LoadingLine"
import { Text } from "@/ui/Text"
import type { ProbeRecord } from "../client/sharedProbe"
import { BUTTONS, probeTextStyles } from "./look"
import { Cartouche, CheckSeal, Fleuron, IconLine, Sparkle } from "./ornaments"
import { ChoiceLine, QuestionText } from "./QuestionText"

type QuestionStepProps = {
  probe: ProbeRecord
  /**
   * Tested for truth, so an empty string gets the inviting line just as undefined does.
   */
  senderChoice: string | undefined
  /**
   * Takes the position in probe.options and not the option's value, which serves here as the
   * button's key.
   */
  onAnswer: (index: number) => void
}

export function QuestionStep({ probe, senderChoice, onAnswer }: QuestionStepProps) {
  return (
    <>
      <Cartouche>
        <QuestionText question={probe.question} size={30} />
        <Fleuron>
          <Sparkle />
        </Fleuron>
        <Text style={probeTextStyles.label}>
          {probe.isLive ? "发你这张的人 · 亲手作答" : "这是一道示例题 · 作答不会被记录"}
        </Text>
        {senderChoice ? (
          <ChoiceLine lead="发你这张的人选了" choice={senderChoice} />
        ) : (
          <Text style={probeTextStyles.lead}>亮出你的一票 · 即刻见分晓</Text>
        )}
      </Cartouche>
      {probe.isLive && <IconLine icon="lock-closed" text="作答＝亮出你的一票给 TA" />}
      <View testID="probe-options" style={styles.options}>
        {probe.options.map(({ value, label }, index) => (
          <Button key={value} look={BUTTONS.option} label={label} onPress={() => onAnswer(index)} />
        ))}
      </View>
      <Text style={probeTextStyles.note}>无需注册 · 点一下，即刻见分晓</Text>
    </>
  )
}

/**
 * These buttons are there to be read: they are disabled and their onPress does nothing. With
 * choiceIdx 1 the second one gets the chosen look and a checkmark, and the others keep the look
 * they had in the question.
 */
export function SubmittingStep({ probe, choiceIdx }: { probe: ProbeRecord; choiceIdx: number }) {
  return (
    <>
      <Text style={probeTextStyles.lead}>{probe.question}</Text>
      <View style={styles.options}>
        {probe.options.map(({ value, label }, index) => (
          <Button
            key={value}
            disabled
            label={label}
            look={index === choiceIdx ? BUTTONS.chosen : BUTTONS.option}
            icon={index === choiceIdx ? "checkmark" : undefined}
            onPress={() => {}}
          />
        ))}
      </View>
      <Cartouche>
        <View style={styles.seal}>
          <CheckSeal size={48} />
        </View>
        <Text style={probeTextStyles.lead}>已记下你的一票</Text>
        <Text style={probeTextStyles.note}>仅这张卡的发卡人可见 · 不入任何群、不做公开统计</Text>
      </Cartouche>
      <LoadingLine text="正在为你揭晓 · 你和 TA 同岸还是两岸" style={styles.waiting} />
    </>
  )
}

const styles = StyleSheet.create({
  options: { gap: 10 },
  seal: { alignItems: "center" },
  waiting: { paddingVertical: 0 },
})
