import { useQuery } from "@tanstack/react-query"
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ReferralCardGrid } from "../cards/ReferralCardGrid"
import type { ReferralCardActions } from "../cards/useReferralCardActions"
import { openReferral } from "../record/openReferral"
import { referralWallQuery } from "../record/queries"
import type { Referral } from "../record/referral"
import {
  getReferralCardWidth,
  getReferralWallCardMinHeight,
  getReferralWallColumns,
  getReferralWallMediaHeight,
  type WallLayout,
} from "../rules/layout"
import { LayoutToggle } from "./LayoutToggle"
import { ReferralWallCard } from "./ReferralWallCard"
import { WallRow } from "./WallRow"

const EMPTY = {
  title: ["内推墙还空着", "The wall is still empty"],
  note: [
    "你在哪家能内推，写一条岗位说明，把链跑起来",
    "Where can you refer? Describe a job and start the chain",
  ],
} as const

type WallProps = {
  header: ReactNode
  layout: WallLayout
  onLayout: (layout: WallLayout) => void
  actions: ReferralCardActions
}

/** Everybody's open posts. */
export function Wall({ header, layout, onLayout, actions }: WallProps) {
  const empty = useOwnTexts(EMPTY)
  const read = useQuery(referralWallQuery())
  const width = useResponsiveWidth()
  const columns = getReferralWallColumns(width, layout)
  const minHeight = getReferralWallCardMinHeight(columns)
  const mediaHeight = getReferralWallMediaHeight(columns, getReferralCardWidth(width, columns))

  function chooseWallLayout(mode: WallLayout): void {
    onLayout(mode)
    track("referral_layout", { mode })
  }

  function openDetail({ id, kind }: Referral): void {
    track("referral_wall_open", { kind, layout })
    openReferral(id)
  }

  return (
    <ReferralCardGrid
      testID="referral-wall"
      read={read}
      items={read.data?.wall.filter(actions.isShown)}
      columns={columns}
      keyOf={({ id }) => id}
      renderCard={(referral) => {
        const post = { referral, actions, onOpen: () => openDetail(referral) }
        return layout === "list" ? (
          <WallRow {...post} />
        ) : (
          <ReferralWallCard {...post} minHeight={minHeight} mediaHeight={mediaHeight} />
        )
      }}
      header={(refreshButton) => (
        <>
          {header}
          <View style={styles.tools}>
            <LayoutToggle value={layout} onChange={chooseWallLayout} />
            {refreshButton}
          </View>
        </>
      )}
      empty={empty}
    />
  )
}

const styles = StyleSheet.create({ tools: { flexDirection: "row", alignItems: "center" } })
