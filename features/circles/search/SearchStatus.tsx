/*
 * Heads the result rows with a short title, the refresh button and, after a failed read, a compact
 * notice with a retry.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { useText } from "@/ui/texts/locale"
import type { Search } from "./useSearch"

type SearchStatusProps = { search: Search; refreshButton: ReactNode }

/** What the rows below are, and that they may be outdated. Without rows the list itself says what is going on. */
export function SearchStatus({ search: { read, rows, sought }, refreshButton }: SearchStatusProps) {
  const t = useText()
  if (rows.length === 0) return null
  const searching = read.isFetching && t("search.searching")
  // With search text the title shows only during a fetch. Without it the recently joined title
  // stays, fetching or not.
  const title = sought.text ? searching : t("search.recentlyJoined")
  // The live region stays mounted while its title comes and goes, so screen readers can announce
  // the change. The line's minimum height limits jumping.
  return (
    <>
      {read.isError && (
        <LoadFailedNotice
          compact
          label={`${t("search.readFailed")} · ${t("search.readFailedHint")}`}
          onRetry={() => read.refetch()}
        />
      )}
      <View style={styles.line}>
        <View aria-live="polite">{title && <MaritimeSectionLabel title={title} />}</View>
        {refreshButton}
      </View>
    </>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: "row", alignItems: "center", minHeight: 30 } })
