/*
 * Renders one section per zone group, with a heading and a grid of cards. Reviews are matched to
 * items by spotKey, so a summary stored under an alias still finds its canteen, and the member's
 * own state comes from two hooks called once for all cards. Each section and card registers a ref
 * under the names that useListScroll builds, which is how a jump finds its target.
 */
import type { RefCallback } from "react"
import { StyleSheet, View } from "react-native"
import type { FoodZone, ZoneGroup } from "@/features/campusMap/foodZones"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { GuideCardGrid } from "../../guide/GuidePanel"
import { SpotCard } from "../card/SpotCard"
import { spotKey } from "../directory/spotKey"
import { useMyReviews } from "../review/useMyReviews"
import type { SpotReviewSummary } from "../spotRecords"
import type { NumberedSpot, SpotItem } from "./spotList"
import { spotSection, zoneSection } from "./useListScroll"
import { useUsualSpots } from "./useUsualSpots"
import { ZoneHeading } from "./ZoneHeading"

type SpotGroupsProps = {
  /**
   * Numbers run on through all groups, so drawing proceeds from the top: with groups of 5 and 4
   * cards and drawnCards at 7, the first shows 5 and the second 2. Headings appear at once with
   * their full counts.
   */
  groups: readonly ZoneGroup<NumberedSpot>[]
  /** The number of the last card that is drawn so far. */
  drawnCards: number
  /**
   * Undefined means not read. The card then gets undefined too, whereas a canteen without a
   * summary in a list that was read gets null.
   */
  summaries: readonly SpotReviewSummary[] | undefined
  isCounted: boolean
  /**
   * Compared by identity, so it must be the very object that the group holds; the group without a
   * zone never matches.
   */
  activeZone: FoodZone
  flashedSpot: string | undefined
  sectionRef: (section: string) => RefCallback<View>
  onOpenReview: (item: SpotItem) => void
  onShowOnMap: (name: string) => void
}

/** The canteens' cards under their zones, each joined with its reviews and the member's own records. */
export function SpotGroups(props: SpotGroupsProps) {
  const { groups, drawnCards, summaries, activeZone, flashedSpot, sectionRef, onOpenReview, onShowOnMap } =
    props
  const { stateOf, recordSpot } = useUsualSpots()
  const { myReviews } = useMyReviews()
  const summaryByKey = new Map(summaries?.map((summary) => [spotKey(summary), summary]))

  return groups.map(({ zone, items }) => {
    const id = zone?.id ?? "other"
    return (
      <View key={id} id={`zone-group-${id}`} ref={sectionRef(zoneSection(id))} style={styles.group}>
        <ZoneHeading zone={zone} count={items.length} isActive={zone === activeZone} />
        <GuideCardGrid>
          {items
            .filter(({ number }) => number <= drawnCards)
            .map((item) => (
              <ErrorCatcher key={item.key}>
                <SpotCard
                  ref={sectionRef(spotSection(item.name))}
                  item={item}
                  usual={stateOf(item)}
                  reviewSummary={summaries && (summaryByKey.get(item.key) ?? null)}
                  isCounted={props.isCounted}
                  hasMyReview={myReviews.has(item.key)}
                  isFlashed={item.name === flashedSpot}
                  onRecord={recordSpot}
                  onOpenReview={onOpenReview}
                  onShowOnMap={onShowOnMap}
                />
              </ErrorCatcher>
            ))}
        </GuideCardGrid>
      </View>
    )
  })
}

const styles = StyleSheet.create({ group: { gap: 12 } })
