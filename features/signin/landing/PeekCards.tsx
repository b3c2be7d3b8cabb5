/*
 * Shows four sample entries as paper cards, in one column or, when `wide`, two to a row. The
 * samples hold locale keys rather than words. `PeekCards` hands each sample to a card, which looks
 * up its time and kind and passes each run of text on to `Run`. That picks a look by the one key
 * that the run has: masked, plain, blurred or figure.
 */
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { ToneEntry } from "@/ui/sections/ToneRow"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

/** Made-up glimpses of what happens inside, as runs of text: members are masked, and what they plan is blurred. */
const SAMPLES = [
  {
    time: "demo_1_time",
    kind: "kind_idea_pool",
    tone: "bottle",
    runs: [
      { masked: "demo_1_masked" },
      { plain: "demo_1_text_1" },
      { blurred: "demo_1_blur" },
      { plain: "demo_1_text_2" },
      { blurred: "demo_1_blur_2" },
      { plain: "demo_1_text_3" },
    ],
  },
  {
    time: "demo_2_time",
    kind: "kind_matched",
    tone: "match",
    runs: [
      { masked: "demo_2_masked_a" },
      { plain: "demo_2_text_1" },
      { masked: "demo_2_masked_b" },
      { plain: "demo_2_text_2" },
      { blurred: "demo_2_blur" },
      { plain: "demo_2_text_3" },
    ],
  },
  {
    time: "demo_3_time",
    kind: "kind_meetup",
    tone: "meet",
    runs: [
      { masked: "demo_3_masked" },
      { plain: "demo_3_text_1" },
      { blurred: "demo_3_blur" },
      { plain: "demo_3_text_2" },
      { figure: "4/6" },
    ],
  },
  {
    time: "demo_4_time",
    kind: "kind_bounty",
    tone: "bounty",
    runs: [
      { masked: "demo_4_masked" },
      { plain: "demo_4_text_1" },
      { figure: "☕×2" },
      { plain: "demo_4_text_2" },
      { blurred: "demo_4_blur" },
      { plain: "demo_4_text_3" },
    ],
  },
] as const

/**
 * Derived from the `as const` table, so the keys stay literal types and the `auth.signin.` lookups
 * below are built from exact names instead of any string.
 */
type Sample = (typeof SAMPLES)[number]

/**
 * `kind` is the React key of a card, so two samples can't share one. A second sample of the same
 * kind would need another key.
 */
export function PeekCards({ wide }: { wide: boolean }) {
  return (
    <View style={[styles.cards, wide && styles.pairs]}>
      {SAMPLES.map((sample) => (
        <PeekCard key={sample.kind} sample={sample} wide={wide} />
      ))}
    </View>
  )
}

function PeekCard({ sample: { time, kind, tone, runs }, wide }: { sample: Sample; wide: boolean }) {
  const t = useText()
  // The anchor is positioned absolutely and comes before the entry, so it lies behind the text
  // without taking up room. A run is keyed by its only value, such as `demo_1_masked`; a text or
  // figure used twice within one sample would give two runs the same key.
  return (
    <PaperPanel
      screws={false}
      textureOpacity={0.06}
      style={[styles.card, wide && styles.half]}
      contentStyle={styles.content}
    >
      <View style={styles.anchor}>
        <Icon name="anchor" size={54} color={MARITIME.ink} />
      </View>
      <ToneEntry time={t(`auth.signin.${time}`)} kind={t(`auth.signin.${kind}`)} tone={tone} demo>
        {runs.map((run) => (
          <Run key={Object.values(run)[0]} run={run} />
        ))}
      </ToneEntry>
    </PaperPanel>
  )
}

/**
 * Tells the kinds of run apart by which key is present. The last line relies on the three checks
 * before it: only a plain run is left there, so a new kind needs its own check above it.
 */
function Run({ run }: { run: Sample["runs"][number] }) {
  const t = useText()
  // A figure such as "4/6" is shown as written; the other kinds hold keys that are looked up.
  if ("figure" in run) return <Text bold>{run.figure}</Text>
  if ("masked" in run) return <Text tone="dim">{t(`auth.signin.${run.masked}`)}</Text>
  if ("blurred" in run) return <Text style={styles.blurred}>{t(`auth.signin.${run.blurred}`)}</Text>
  return <Text>{t(`auth.signin.${run.plain}`)}</Text>
}

/**
 * With a basis of 40%, two cards fit in a row and a third would need 120%, so it wraps. `flexGrow`
 * then stretches the pair over the remaining width.
 */
const styles = StyleSheet.create({
  cards: { gap: 7 },
  pairs: { flexDirection: "row", flexWrap: "wrap" },
  card: { minHeight: 78 },
  half: { flexBasis: "40%", flexGrow: 1 },
  content: { flexGrow: 1 },
  anchor: { position: "absolute", right: 10, bottom: 6, opacity: 0.075 },
  // The dim of the masked runs would be too faint on the bar.
  blurred: { color: MARITIME.brassDeep, backgroundColor: withAlpha(MARITIME.line, 0.7) },
})
