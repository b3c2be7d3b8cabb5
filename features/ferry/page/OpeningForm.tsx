/*
 * Lets the member choose a side, write a topic and open it, or pause what is already open. It
 * keeps no state of its own: the values shown and the changes made go through the `ferry` object
 * from `useFerry`. The chosen direction selects the prompt, placeholder and samples, while the
 * opening, which may belong to the other side, decides whether sending counts as an update.
 */
import { StyleSheet, View } from "react-native"
import { DU_TOPIC_LENGTH } from "@/core/ferry"
import type { DuOpening } from "@/core/queries/ferry"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Titles } from "@/ui/Titles"
import { useOwnTexts } from "@/ui/texts/locale"
import { DirectionTabs } from "../DirectionTabs"
import { DU_DIRECTION_COPY } from "../ferryTexts"
import type { Ferry } from "../useFerry"

/**
 * The 140 in `terms` is written out, whereas the field takes its limit from
 * `DU_TOPIC_LENGTH.most`, so a change to one calls for the other.
 */
const TEXTS = {
  heading: ["你今天站在渡口的哪一边？", "Which side of the crossing are you on today?"],
  oneAtATime: [
    "一次只开放一个方向。说具体，比写一串行业标签更容易被接住。",
    "One side at a time. Something concrete is picked up sooner than a string of labels.",
  ],
  pause: ["暂停开放", "Pause"],
  pausing: ["暂停中…", "Pausing…"],
  hint: [
    "写“想解决什么 / 走过什么”比只写行业名更容易收到合格回应。",
    "What you want to solve, or have been through, draws better replies than the name of a trade.",
  ],
  reword: [
    (title: string) => `换个更具体的说法，更新你当前的「${title}」`,
    (title: string) => `Put it more concretely to update “${title}”`,
  ],
  opening: ["正在开放…", "Opening…"],
  update: [(title: string) => `更新「${title}」`, (title: string) => `Update “${title}”`],
  terms: [
    "公开方向，不公开联系方式 · 最多 140 字 · 随时可以暂停",
    "Your topic is public, your contacts are not · 140 characters · pause any time",
  ],
} as const

/**
 * `submit` sends the trimmed text with the chosen direction. `canSubmit` is false while the
 * trimmed text is too short or a submit is running, which keeps a second press from sending twice.
 */
export function OpeningForm({ ferry, wide }: { ferry: Ferry; wide: boolean }) {
  const t = useOwnTexts(TEXTS)
  const copy = useOwnTexts(DU_DIRECTION_COPY)[ferry.direction]
  // False without an opening, and also when the opening is on the other side. With "mentor" open
  // and "mentee" chosen, the strip still shows the mentor topic, but the button offers a new
  // opening instead of an update.
  const isOpenHere = ferry.opening?.direction === ferry.direction
  // This gives way to `t.opening` while the submit is running.
  const submitLabel = isOpenHere ? t.update(copy.title) : copy.submit
  // Shared by the first and last rows, so that both turn from stacked to side by side together.
  const pair = wide ? styles.beside : styles.lines
  return (
    <View style={styles.form}>
      <View style={pair}>
        <Titles kicker="CHOOSE YOUR SIDE" title={t.heading} />
        <Text variant="small" tone="dim" style={wide && styles.aside}>
          {t.oneAtATime}
        </Text>
      </View>
      <DirectionTabs value={ferry.direction} onChange={ferry.setDirection} />
      {ferry.opening && <CurrentOpening opening={ferry.opening} pause={ferry.pause} />}
      <View style={styles.lines}>
        <Text role="heading" variant="heading">
          {copy.prompt}
        </Text>
        <Text variant="small" tone="dim">
          {t.hint}
        </Text>
      </View>
      <Field
        aria-label={copy.prompt}
        value={ferry.text}
        onChangeText={ferry.setText}
        placeholder={isOpenHere ? t.reword(copy.title) : copy.placeholder}
        lines={3}
        limit={DU_TOPIC_LENGTH.most}
      />
      <ChipRow>
        {Object.values(copy.samples).map((sample) => (
          <Chip key={sample} label={sample} onPress={() => ferry.setText(sample)} />
        ))}
      </ChipRow>
      <View style={pair}>
        <Button
          size="large"
          label={ferry.isSubmitting ? t.opening : submitLabel}
          disabled={!ferry.canSubmit}
          onPress={ferry.submit}
        />
        <Text variant="caption" tone="dim" style={wide && styles.aside}>
          {t.terms}
        </Text>
      </View>
    </View>
  )
}

/**
 * Takes the whole `pause` write, since its `isRunning` both changes the label and blocks a second
 * press.
 */
function CurrentOpening({ opening, pause }: { opening: DuOpening; pause: Ferry["pause"] }) {
  const t = useOwnTexts(TEXTS)
  // Looked up by the opening's own direction, not the chosen tab, so the title stays right when
  // the member looks at the other side.
  const { title } = useOwnTexts(DU_DIRECTION_COPY)[opening.direction]
  return (
    <View style={styles.strip}>
      <View style={styles.opened}>
        <Text variant="kicker" tone="danger">
          CURRENTLY OPEN · {title}
        </Text>
        <Text variant="body">“{opening.topic}”</Text>
      </View>
      <Button
        look="outline"
        size="small"
        label={pause.isRunning ? t.pausing : t.pause}
        disabled={pause.isRunning}
        onPress={pause.run}
      />
    </View>
  )
}

/**
 * `opened` starts from a basis of 180 and grows; when the button doesn't fit beside that, it wraps
 * below.
 */
const styles = StyleSheet.create({
  form: { gap: 14 },
  lines: { gap: 6 },
  beside: { flexDirection: "row", alignItems: "flex-end", gap: 24 },
  aside: { flex: 1, textAlign: "right" },
  strip: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    padding: 12,
    borderLeftWidth: 3,
    borderColor: MARITIME.red,
    backgroundColor: MARITIME.paper,
  },
  opened: { flexGrow: 1, flexBasis: 180, gap: 4 },
})
