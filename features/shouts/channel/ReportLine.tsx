import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { allPoolItems, type PoolKind } from "@/core/queries/poolItems"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { UgcContentActions } from "@/ui/UgcContentActions"
import type { HiddenItems } from "@/ui/useHiddenItems"

type ReportLineProps = { type: "shout" | PoolKind; id: string; hidden: HiddenItems }

/** The foot of another member's card. */
export function ReportLine({ type, id, hidden }: ReportLineProps) {
  const cache = useQueryClient()
  function putAway() {
    hidden.hide(type, id)
    void cache.invalidateQueries(type === "shout" ? ALL_SHOUTS : allPoolItems(type))
  }
  return <UgcContentActions targetType={type} targetId={id} onHandled={putAway} style={styles.foot} />
}

const styles = StyleSheet.create({
  foot: { justifyContent: "flex-end", marginTop: -6, marginBottom: -14 },
})
