/*
 * Shows exported reports in two halves, one for single expeditions and one for voyages, both cut
 * from the same query result. `ReportArchive` handles loading and failure once for both; after
 * that each `ReportHalf` filters its own kind and shows either tiles or an invitation to make the
 * first report. One half can therefore be empty while the other is full.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import type { SpectrumArchiveCard } from "@/core/queries/spectrumArchive"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { AlbumCardGrid } from "../parts/AlbumCardGrid"
import { AlbumPanel } from "../parts/AlbumPanel"
import { ArchiveStarterCard, LOAD_FAILED_TEXTS } from "../parts/ArchiveStarterCard"
import { ShelfHead } from "../parts/ShelfHead"
import type { AlbumRecords } from "../parts/useAlbumRecords"
import { ArchiveInlineAction } from "./ArchiveInlineAction"
import { ReportTile } from "./ReportTile"
import { REPORT_TEXTS, type ReportKind, startReport } from "./reportKinds"

/**
 * Spreading `REPORT_TEXTS` adds an entry for each kind, which is what makes `t[kind]` work below.
 * A new kind must not share its name with a key above, or it would replace that text.
 */
const TEXTS = {
  title: ["战报与航海报告 · 存档", "Field and voyage reports · Archive"],
  note: ["两类内容分别留存", "Both report types are saved separately"],
  count: [(n: number) => `${n} 张`, (n: number) => `${n} cards`],
  failed: {
    ...LOAD_FAILED_TEXTS,
    title: ["战报与航海海报暂时没读出来", "Report posters did not load"],
    description: [
      "存档没有被清空；重新读取即可恢复已经导出的海报。",
      "The archive was not cleared. Retry to restore exported posters.",
    ],
  },
  ...REPORT_TEXTS,
} as const

/**
 * For each half. The heading counts all reports of the kind, so 12 reports read as 12 above 8
 * tiles.
 */
const MOST_TILES = 8

/** The exported reports of single expeditions and of whole seasons. */
export function ReportArchive({
  posters,
  cardWidth,
}: {
  posters: AlbumRecords["posters"]
  cardWidth: number
}) {
  const t = useOwnTexts(TEXTS)
  // From this width on the halves stand side by side; below it they are stacked.
  const isRoomy = useResponsiveWidth() >= 720
  const { data, isLoading, isError, refetch } = posters

  function content() {
    if (isLoading) return <Spinner />
    // When a later read fails while earlier data is still held, the tiles stay. Only a failure
    // with nothing to show brings the starter card.
    if (isError && !data)
      return (
        <ArchiveStarterCard
          eyebrow="ARCHIVE"
          accent={MARITIME.brassDeep}
          mark="⚑"
          {...t.failed}
          onAction={() => void refetch()}
        />
      )
    // Missing data becomes an empty list, so both halves then show their invitations.
    const half = { archive: data?.cards ?? [], cardWidth }
    // On a narrow screen the style passed to each half is `false`, which React Native ignores, and
    // the halves keep their natural height.
    return (
      <View style={[styles.group, isRoomy && styles.sideBySide]}>
        <ReportHalf kind="expedition" {...half} style={isRoomy && styles.equal} />
        <View style={styles.rule} />
        <ReportHalf kind="voyage" {...half} style={isRoomy && styles.equal} />
      </View>
    )
  }

  return (
    <AlbumPanel>
      <ShelfHead title={t.title} meta={t.note} />
      {content()}
    </AlbumPanel>
  )
}

type ReportHalfProps = {
  kind: ReportKind
  archive: SpectrumArchiveCard[]
  cardWidth: number
  style: StyleProp<ViewStyle>
}

function ReportHalf({ kind, archive, cardWidth, style }: ReportHalfProps) {
  const t = useOwnTexts(TEXTS)
  // Filtered before the cut to eight, so many reports of one kind cannot crowd out the other.
  const reports = archive.filter((card) => card.kind === kind)
  return (
    <View style={[styles.half, style]}>
      <ShelfHead
        title={t[kind].heading}
        meta={t.count(reports.length)}
        metaColor={MARITIME.brassDeep}
        minor
      />
      {reports.length > 0 ? (
        <AlbumCardGrid>
          {reports.slice(0, MOST_TILES).map((card) => (
            <ReportTile key={card.id} kind={kind} card={card} cardWidth={cardWidth} />
          ))}
        </AlbumCardGrid>
      ) : (
        <ArchiveInlineAction {...t[kind].empty} onAction={() => startReport(kind)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { borderWidth: 1, borderRadius: 10, borderColor: MARITIME.hairline, backgroundColor: MARITIME.veil },
  sideBySide: { flexDirection: "row" },
  half: { gap: 10, padding: 12 },
  equal: { flex: 1 },
  rule: { minWidth: 1, minHeight: 1, backgroundColor: MARITIME.hairline },
})
