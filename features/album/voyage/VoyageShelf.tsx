/*
 * Shows the voyage progress as a panel that opens the full landmark archive wherever it is
 * pressed. The expeditions query comes in as a prop, and `landmarkPreview` turns its data into an
 * ordered list and two totals. The head shows rank and share, while `content` chooses between a
 * spinner, a notice and the tiles with their footer.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { AlbumPanel } from "../parts/AlbumPanel"
import { ShelfHead } from "../parts/ShelfHead"
import type { AlbumRecords } from "../parts/useAlbumRecords"
import { LandmarkTiles } from "./LandmarkTiles"
import { landmarkPreview } from "./landmarkPreview"

/**
 * The rank falls back with `||`, so an empty label gets the beginner's title as well as a missing
 * one. The English text takes no rank.
 */
const TEXTS = {
  title: ["航海档案", "Voyage archive"],
  meta: [
    (share: string, rank?: string) => `${rank || "见习水手"} · 地标 ${share}`,
    (share: string) => `Voyage rank · Landmarks ${share}`,
  ],
  failed: {
    title: ["航海进度暂时没读出来", "Voyage progress did not load"],
    text: [
      "这不代表地标清零；进入完整档案后可以重新读取。",
      "Your landmarks were not reset. Open the full archive to retry.",
    ],
  },
  missing: {
    title: ["地标清单暂时没有返回", "Landmark list did not load"],
    text: [
      "当前不会用空白方框冒充图鉴；进入完整档案后可重新读取。",
      "Blank tiles will not impersonate a real collection. Open the full archive to retry.",
    ],
  },
  someLit: [
    (lit: number) => `已点亮 ${lit} 个地标；优先展示已经积累的金色档案。`,
    (lit: number) => `${lit} landmarks lit; collected gold records appear first.`,
  ],
  noneLit: [
    "尚未点亮 · 以下是等待首次实景打卡的地标，不是图片加载失败。",
    "None lit yet · these landmarks are waiting for your first on-site check-in.",
  ],
  rule: [
    "只统计实景局内 QR + 定位验证 · 普通到访不会自动计入",
    "Only QR + location verification in field sessions counts · ordinary visits are not added automatically",
  ],
  viewAll: [
    (total: number) => `查看全部 ${total} 个地标 ›`,
    (total: number) => `View all ${total} landmarks ›`,
  ],
} as const

/**
 * The event goes out before the page opens. The whole panel calls this, which is why the "view
 * all" words in the footer are plain text without a handler.
 */
function openLandmarks() {
  track(events.cardAlbumOpenShelf, { shelf: "voyage" })
  openPage("/expedition/pokedex")
}

/** A glimpse of the landmark collection. It has no retry: the full archive that it opens reads again. */
export function VoyageShelf({ expeditions }: { expeditions: AlbumRecords["expeditions"] }) {
  const t = useOwnTexts(TEXTS)
  const { data, isLoading, isError } = expeditions
  // Runs in every state, since missing data is allowed: it gives an empty list, 0 lit and the
  // usual total of 24. Lit and total are summed from the campuses' own figures, not counted from
  // the list, so 3 of 12 and 2 of 12 show as 5/24.
  const { landmarks, lit, total } = landmarkPreview(data?.pokedex)

  function content() {
    if (isLoading) return <Spinner />
    // Must come before the test for an empty list: a failed first read leaves the list empty too
    // and would be reported as a missing one.
    if (isError) return <ShelfNotice {...t.failed} />
    if (landmarks.length === 0) return <ShelfNotice {...t.missing} />
    return (
      <>
        <Text variant="caption" tone="dim">
          {lit > 0 ? t.someLit(lit) : t.noneLit}
        </Text>
        <LandmarkTiles landmarks={landmarks} />
        <View style={styles.footer}>
          <Text variant="caption" tone="dim" style={styles.rule}>
            {t.rule}
          </Text>
          <Text variant="meta" tone="brass" bold>
            {t.viewAll(total)}
          </Text>
        </View>
      </>
    )
  }

  // The head leaves out its figures while loading or after a failure without data, because the
  // fallback 0/24 would read as real progress.
  return (
    <AlbumPanel onPress={openLandmarks}>
      <ShelfHead
        title={t.title}
        meta={isLoading || (isError && !data) ? undefined : t.meta(`${lit}/${total}`, data?.rank.label)}
        metaColor={MARITIME.brassDeep}
      />
      {content()}
    </AlbumPanel>
  )
}

function ShelfNotice({ title, text }: { title: string; text: string }) {
  return (
    <View style={styles.notice}>
      <Text variant="body" bold>
        {title}
      </Text>
      <Text variant="caption" tone="dim">
        {text}
      </Text>
    </View>
  )
}

/**
 * `rule` takes the width that the link leaves and wraps within it.
 */
const styles = StyleSheet.create({
  footer: { flexDirection: "row", alignItems: "center", gap: 12 },
  rule: { flex: 1 },
  notice: {
    gap: 2,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.veil,
  },
})
