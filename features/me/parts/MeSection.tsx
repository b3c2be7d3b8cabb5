import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import type { Read } from "@/ui/Loaded"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Pressable, type PressableProps } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useMeText } from "./useMeText"

/** A titled panel of entries. */
export function MeSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <MaritimeSectionLabel title={title} />
      <PaperPanel screws={false}>
        <View style={styles.withinFrame}>
          <View style={styles.entries}>
            <ErrorCatcher>{children}</ErrorCatcher>
          </View>
        </View>
      </PaperPanel>
    </View>
  )
}

type EntryProps = Pick<PressableProps, "onPress" | "role" | "aria-label"> & {
  children: ReactNode
  style?: StyleProp<ViewStyle>
}

/** One entry of a section; with `onPress` it leads somewhere. */
export function Entry({ style, role = "link", ...entry }: EntryProps) {
  if (!entry.onPress) return <View style={[styles.entry, style]}>{entry.children}</View>
  return <Pressable {...entry} role={role} style={[styles.entry, style]} pressedStyle={styles.pressed} />
}

/** The sign at an entry's end; screen readers hear the entry's role instead. */
export function Arrow({ sign }: { sign: string }) {
  return (
    <Text aria-hidden variant="heading" tone="brass">
      {sign}
    </Text>
  )
}

/** In place of a section's record: on its way, or failed with a retry. */
export function MissingEntry({ read, failed }: { read: Read<unknown>; failed: string }) {
  const t = useMeText()
  if (read.isError && !read.isFetching) {
    return (
      <Entry style={styles.failure}>
        <LoadFailedNotice compact label={failed} onRetry={() => read.refetch()} />
      </Entry>
    )
  }
  return (
    <Entry>
      <Text variant="small" tone="dim">
        {t("loading")}
      </Text>
    </Entry>
  )
}

export const ENTRY_STYLES = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  /** The texts of a row, which take its free width. */
  texts: { flex: 1, gap: 3 },
  /** What is still to be filled in. */
  blank: { fontStyle: "italic" },
})

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 10 },
  // The wash keeps the chart's drawings from competing with small print.
  withinFrame: {
    margin: 5,
    borderRadius: 5,
    backgroundColor: withAlpha(MARITIME.paperSoft, 0.7),
    overflow: "hidden",
  },
  // Every entry has a hairline below it and at its right; those at the panel's edge are pushed out of sight.
  entries: { flexDirection: "row", flexWrap: "wrap", marginRight: -1, marginBottom: -1 },
  entry: {
    width: "100%",
    gap: 8,
    paddingHorizontal: 13,
    paddingVertical: 13,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: MARITIME.hairline,
  },
  pressed: { backgroundColor: withAlpha(MARITIME.brassLight, 0.25) },
  failure: { paddingTop: 5 },
})
