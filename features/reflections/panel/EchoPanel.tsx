/*
 * Holds the parts from which the pending and the saved section are built. A section draws
 * `MissingSection` until its read has succeeded, then puts one `EchoEntry` for each listed source
 * into an `EchoPanel`. The tone, given to both, ties the colours of frame, kicker and action
 * together.
 */
import type { ReactNode, Ref } from "react"
import { StyleSheet, View } from "react-native"
import type { Read } from "@/ui/Loaded"
import { LoadingLine } from "@/ui/LoadingLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { ReadFailure, type ReadFailureTexts } from "../ReadFailure"
import type { ExplorationReflectionSource } from "../records/reflectionRecords"

/** How many entries a section lists by itself. */
export const FIRST_ENTRIES = 3

/**
 * `edge` colours the frame and `color` the text on it; the saved tone takes a deeper brass for its
 * text.
 */
const TONES = {
  pending: { edge: MARITIME.purple, color: MARITIME.purple },
  saved: { edge: MARITIME.brass, color: MARITIME.brassDeep },
}

/**
 * Taken from the keys above, so a new tone needs its colours there and nothing here.
 */
type Tone = keyof typeof TONES

export type EchoSectionProps = {
  userId: string
  /**
   * The label goes along because the sheet shows it as its context and the source alone carries no
   * name.
   */
  onOpen: (source: ExplorationReflectionSource, label: string) => void
  /** For the entry to which the focus returns; undefined for all others. */
  refOf: (source: ExplorationReflectionSource) => Ref<View> | undefined
}

type EchoPanelProps = { tone: Tone; kicker: string; title: string; note: string; children: ReactNode }

/** The frame of both sections. */
export function EchoPanel({ tone, kicker, title, note, children }: EchoPanelProps) {
  const { edge, color } = TONES[tone]
  return (
    <PaperPanel texture={false} style={{ borderColor: edge }} contentStyle={styles.content}>
      <View style={styles.head}>
        <Text role="heading" variant="heading">
          {title}
        </Text>
        <Text variant="kicker" style={{ color }}>
          {kicker}
        </Text>
      </View>
      <Text variant="caption" tone="dim" style={styles.note}>
        {note}
      </Text>
      {children}
    </PaperPanel>
  )
}

/**
 * `description` is all that screen readers get of an entry, so whatever they should hear from the
 * children must be in it too.
 */
type EchoEntryProps = {
  ref?: Ref<View>
  tone: Tone
  description: string
  action: string
  onPress: () => void
  children: ReactNode
}

/**
 * The `aria-label` stands for the whole entry, and the action text is hidden so that it is not
 * read out besides.
 */
export function EchoEntry({ ref, tone, description, action, onPress, children }: EchoEntryProps) {
  return (
    <Pressable ref={ref} aria-label={description} onPress={onPress} style={styles.entry}>
      <View style={styles.lines}>{children}</View>
      <Text aria-hidden variant="small" bold style={{ color: TONES[tone].color }}>
        {action}
      </Text>
    </Pressable>
  )
}

type MissingSectionProps = { read: Read<unknown>; loading: string; failure: ReadFailureTexts }

/** Stands in for a section whose list is on its way, or failed. */
export function MissingSection({ read, loading, failure }: MissingSectionProps) {
  // A read that is fetching shows the loading line even if it failed before, so pressing retry
  // takes the failure away at once.
  if (read.isError && !read.isFetching) return <ReadFailure {...failure} onRetry={read.refetch} />
  return <LoadingLine inline text={loading} style={styles.loading} />
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 10 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", justifyContent: "space-between" },
  note: { marginBottom: 6 },
  entry: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 5,
    borderTopWidth: 1,
    borderTopColor: MARITIME.hairline,
  },
  lines: { flex: 1 },
  loading: { justifyContent: "center" },
})
