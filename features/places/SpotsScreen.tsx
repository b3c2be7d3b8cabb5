/*
 * Puts the canteen guide together from three hooks. `useFoodMap` supplies the campus, the active
 * zone and the jump to a spot; `usePublicSpots` supplies the campus's canteens with their reviews;
 * `useListScroll` takes the jump and reports the zone reached back to the map. Map and list thus
 * steer each other through the active zone, while the screen itself keeps only the canteen under
 * review and the zone drawn in the page.
 */
import { useState } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import { openSignIn } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { FOOD_SOURCE_NOTE } from "./canteens/directory/spotTexts"
import { SpotGroups } from "./canteens/list/SpotGroups"
import { SpotListHeading } from "./canteens/list/SpotListHeading"
import type { SpotItem } from "./canteens/list/spotList"
import { useListScroll } from "./canteens/list/useListScroll"
import { usePublicSpots } from "./canteens/list/usePublicSpots"
import { CampusFoodMap } from "./canteens/map/CampusFoodMap"
import { FloatingFoodMap } from "./canteens/map/FloatingFoodMap"
import { useFoodMap } from "./canteens/map/useFoodMap"
import { SpotReviewSheet } from "./canteens/review/SpotReviewSheet"
import { SpotsIntro } from "./canteens/SpotsIntro"
import { GuideNote } from "./guide/GuideNote"
import { GuidePage } from "./guide/GuidePage"
import { PartnerSceneLinks } from "./guide/PartnerSceneLinks"

const CARDS_A_STEP = 2

/** The canteen guide: a campus's map and canteens, each with its reviews and the way to a meal invitation. */
export function SpotsScreen() {
  const { isSignedIn } = useAuth()
  const { guide, map, jump, focusSpot, setActiveZoneId } = useFoodMap()
  const { campus, accent, chooseCampus } = guide
  const { groups, numberOf, summaries, isCounted, refresh, ...listState } = usePublicSpots(campus)
  // Undefined while no sheet is open. It is set for members only, since a visitor's tap leads to
  // sign-in.
  const [reviewed, setReviewed] = useState<SpotItem>()

  // The hero comes first, then the map, then the cards; a jump needs them all at once.
  const steps = useDrawnInSteps(1 + Math.ceil(listState.count / CARDS_A_STEP), campus)
  // Seven canteens make up to five steps: step 1 draws the map and no cards, step 3 draws four
  // cards, and step 5 allows eight, enough for all. At step 0 the result is negative, but the list
  // isn't rendered then.
  const drawnCards = jump ? listState.count : (steps - 1) * CARDS_A_STEP
  const { page, sectionRef, isAtList, flashedSpot } = useListScroll({
    zones: FOOD_ZONES[campus],
    wide: guide.wide,
    jump,
    onReachZone: setActiveZoneId,
  })

  // The map in the page keeps its zone while it is out of sight: zones differ in height, and would push the list about.
  const [zoneInPage, setZoneInPage] = useState(map.activeZone)
  // Setting state while rendering makes React render again at once, before the old zone is
  // painted. The comparison ends the loop: once both zones agree, nothing more is set.
  if (!isAtList && zoneInPage !== map.activeZone) setZoneInPage(map.activeZone)

  // The sheet takes the place of the floating map, so the two are never up together. Asking for
  // `isSignedIn` here as well takes the sheet away if the member signs out while it is open.
  const floating =
    isSignedIn && reviewed ? (
      <SpotReviewSheet item={reviewed} onClose={() => setReviewed(undefined)} />
    ) : (
      isAtList && <FloatingFoodMap map={map} numberOf={numberOf} />
    )

  return (
    <GuidePage
      {...page}
      guide={guide}
      title="清北食堂地图 · 约饭指南"
      width={1_120}
      refresh={refresh}
      floating={floating}
    >
      <SpotsIntro onChooseCampus={chooseCampus} />
      {steps > 0 && (
        <>
          <CampusFoodMap map={{ ...map, activeZone: zoneInPage }} numberOf={numberOf} />
          <SpotListHeading {...listState} />
          <SpotGroups
            groups={groups}
            drawnCards={drawnCards}
            summaries={summaries}
            isCounted={isCounted}
            activeZone={map.activeZone}
            flashedSpot={flashedSpot}
            sectionRef={sectionRef}
            onOpenReview={(item) => (isSignedIn ? setReviewed(item) : openSignIn())}
            onShowOnMap={focusSpot}
          />
          <PartnerSceneLinks current="spots" campus={campus} />
          <GuideNote text="点「在这里发起约饭」后直接选一位真实同学和具体时间；对方接受后进入私信确认。学生评价默认匿名公开，也可以只留给自己。">
            <Text variant="caption" style={{ color: accent }}>
              {FOOD_SOURCE_NOTE[campus]} · 营业时段、开放对象与支付方式以校方当天通知为准
            </Text>
          </GuideNote>
        </>
      )}
    </GuidePage>
  )
}
