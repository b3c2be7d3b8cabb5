/*
 * Shows whether the member is hidden and lets them change it. It holds no copy of that state: a
 * press sends the opposite of `isOn`, and `shadowWrite` puts the new value into the cached own
 * profiles.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"
import { shadowWrite } from "../shadowWrite"

/**
 * `action` names what a press does, so it is the opposite of the state it stands under.
 */
const STATES = {
  on: { title: "潜水中", line: "圈子看不到你 · 30 天后 AI 唤醒", action: "退出", look: "primary" },
  off: { title: "活跃", line: "开启后 · 30 天内对圈子隐身", action: "开启", look: "outline" },
} as const

export function ShadowSwitch({ isOn }: { isOn: boolean }) {
  const { title, line, action, look } = STATES[isOn ? "on" : "off"]
  const change = useWrite({
    ...shadowWrite,
    // `enable` is the value given to `run`; words from the service come before these.
    done: ({ words }, enable) => words ?? (enable ? "已进入影子" : "已退出影子"),
    failed: "切换失败 · 稍后再试",
  })
  return (
    <View style={styles.line}>
      <View style={styles.words}>
        <Text variant="heading">{title}</Text>
        <Text variant="caption" tone="dim">
          {line}
        </Text>
      </View>
      <Button
        label={change.isRunning ? "…" : action}
        description={`${action}影子模式`}
        look={look}
        disabled={change.isRunning}
        onPress={() => change.run(!isOn)}
        style={styles.button}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  words: { flex: 1 },
  button: { minWidth: 76 },
})
