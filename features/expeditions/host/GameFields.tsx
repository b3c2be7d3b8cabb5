/*
 * Edits the campus, time mode, start time, title and theme of the host's form. It holds no state:
 * each field sends a partial change up and shows what comes back in `form`. Some changes carry a
 * second field that must not fall out of step, as a new campus empties the chosen points, and new
 * start text brings its parsed result along.
 */
import { StyleSheet, View } from "react-native"
import { isAbroad } from "@/core/shanghaiTime"
import { Field } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { ConsentBox } from "../parts/ConsentBox"
import { ExpeditionCampusChoices } from "../parts/ExpeditionCampusChoices"
import { parseExpeditionStartAt } from "../rules/times"
import { campusTone, modeLabel } from "../rules/vocabulary"
import { HostFormSection } from "./HostFormSection"
import type { HostFormProps } from "./hostForm"
import { OptionRow } from "./OptionRow"

/**
 * `as const` keeps each `timeMode` a literal, so that the chosen one can go straight into a form
 * change.
 */
const TIME_MODES = [
  {
    timeMode: "scheduled",
    icon: "calendar",
    label: "约时间",
    note: "定个开局时间 · 到点达到最低人数即开（推荐）",
  },
  {
    timeMode: "realtime",
    icon: "flash",
    label: "现在开一局",
    note: "60 秒窗口 · 另一位附近同校玩家加入即开",
  },
] as const

/**
 * Empty text gives undefined rather than an error, so an untouched field shows the dim hint and
 * isn't marked wrong. Choosing a time mode judges the text again, because a time that was in the
 * future when typed may have passed since.
 */
const judged = (text: string) => (text ? parseExpeditionStartAt(text) : undefined)

/** Where, what and when. */
export function GameFields({ form, onChange }: HostFormProps) {
  const tone = campusTone(form.campus)
  return (
    <>
      <HostFormSection caption="校园">
        <ExpeditionCampusChoices
          look="boxes"
          value={form.campus}
          onChange={(campus) => campus !== form.campus && onChange({ campus, pointIds: [] })}
        />
      </HostFormSection>
      <HostFormSection caption="玩法">
        <View role="radiogroup" aria-label="玩法">
          <OptionRow
            icon="compass"
            label={modeLabel("treasure")}
            note="线索链 · 先到宝藏点通关"
            tone={tone}
            isChosen
          />
        </View>
      </HostFormSection>
      {form.timeMode === "scheduled" ? (
        <StartField form={form} onChange={onChange} />
      ) : (
        <ConsentBox
          statement="我同意读取一个当前定位，仅用于确认我在所选校区并发起 60 秒实时匹配；局内持续共享会再次单独征得同意。"
          checked={form.allowsLocation}
          onChange={(allowsLocation) => onChange({ allowsLocation })}
        />
      )}
      <HostFormSection caption="时间">
        <View role="radiogroup" aria-label="时间" style={styles.lines}>
          {TIME_MODES.map(({ timeMode, ...option }) => (
            <OptionRow
              key={timeMode}
              {...option}
              tone={tone}
              isChosen={timeMode === form.timeMode}
              onPress={() => onChange({ timeMode, start: judged(form.startText) })}
            />
          ))}
        </View>
      </HostFormSection>
      <Field
        label="局名（选填）"
        placeholder={`如「${modeLabel("treasure")} · 周末场」`}
        limit={40}
        value={form.title}
        onChangeText={(title) => onChange({ title })}
      />
      <Field
        label="主题线索方向"
        placeholder="如「老校区建筑史」「食堂寻味」—— 线索会围绕它出"
        limit={60}
        lines={2}
        value={form.theme}
        onChangeText={(theme) => onChange({ theme })}
      />
    </>
  )
}

/**
 * Shows the typed start with a verdict below it. The text and its parsed result travel in one
 * change, so the verdict belongs to the text on screen.
 */
function StartField({ form: { startText, start }, onChange }: HostFormProps) {
  const isElsewhere = isAbroad(Date.now())
  // There are three cases: nothing judged yet gives the dim hint, an error shows its own words in
  // the danger tone, and a good time says which time zone it is taken in. Where `isAbroad` holds,
  // both this line and the field's label name Beijing time.
  const [line, tone] = !start
    ? (["必须填写真实未来时间，报名者会看到这一个开局时间", "dim"] as const)
    : start.error
      ? ([start.error, "danger"] as const)
      : ([`时间有效 · 将按${isElsewhere ? "北京时间" : "你当前时区"}创建`, "success"] as const)
  return (
    <View style={styles.lines}>
      <Field
        label={isElsewhere ? "开局时间（北京时间）" : "开局时间"}
        placeholder="YYYY-MM-DD HH:mm（如 2026-07-28 14:30）"
        limit={16}
        autoCapitalize="none"
        autoCorrect={false}
        isWrong={Boolean(start?.error)}
        value={startText}
        onChangeText={(text) => onChange({ startText: text, start: judged(text) })}
      />
      <Text aria-live="polite" variant="caption" tone={tone}>
        {line}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ lines: { gap: 6 } })
