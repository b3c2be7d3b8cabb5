/*
 * Shows the activity catalog as one scrolling list, with the title, hub entries, filter chips and
 * notices in its header and a relay sheet next to it. `useCatalogView` supplies the view, the
 * query and the rows, and tells what became of the activity that a link names. That activity is
 * brought into sight through one shared ref, which sits on its row or on the notice that stands
 * for it. The sheet depends on the single `request` value: rows and stations set it, and closing
 * the sheet clears it.
 */
import { View } from "react-native"
import { activityItemIdFromCatalogId } from "@/core/activityItemId"
import { useActivityCommitments } from "@/features/commitments/activityCommitments"
import { ContextRelaySheet } from "@/features/relay/ContextRelaySheet"
import { askCaptain } from "@/shell/askCaptain"
import { activityStationPilotAction } from "@/shell/links/relayItems"
import { ActionListScroll } from "@/ui/ActionListScroll"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Notice } from "@/ui/Notice"
import { Page } from "@/ui/Page"
import { ReadList } from "@/ui/ReadList"
import { Text } from "@/ui/Text"
import { TopBar } from "@/ui/TopBar/TopBar"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { ActivityMark } from "./catalog/ActivityMark"
import { BOTH_CATALOGS } from "./catalog/activitiesQuery"
import type { CatalogActivity } from "./catalog/activity"
import { catalogRelayOption } from "./catalog/relayOptions"
import { HubEntries } from "./entry/HubEntries"
import type { StationId } from "./entry/stations"
import { ActivitiesTitle } from "./tab/ActivitiesTitle"
import { ActivityRow } from "./tab/ActivityRow"
import { CatalogChips } from "./tab/CatalogChips"
import { EmptyCatalog } from "./tab/EmptyCatalog"
import { useBringIntoSight } from "./tab/useBringIntoSight"
import { useCatalogView } from "./tab/useCatalogView"
import { useCompanionRequest } from "./tab/useCompanionRequest"

/**
 * Each text is a pair, Chinese first and English second. A failed read and an activity that is
 * gone have separate wording, because a failure says nothing about what the catalog holds.
 */
const TEXTS = {
  failed: {
    title: ["活动目录暂时没读到", "The activity catalog could not be loaded"],
    note: ["这不代表近期没有活动", "This does not mean there are no upcoming activities"],
    retry: ["重新读取 →", "RETRY →"],
  },
  gone: ["这场活动已不在当前目录", "This activity is no longer in the catalog"],
  goneNote: [
    "没有替你发起同行，也没有生成新的活动卡片。",
    "No companion request or replacement activity card was created.",
  ],
  marksFailed: [
    "「想试」状态这次没读到 · 卡片上的按钮暂时没出来",
    "Your “want to try” status could not be loaded · card actions are temporarily hidden",
  ],
} as const

export function ActivitiesScreen() {
  const t = useOwnTexts(TEXTS)
  const text = useText(activitiesTexts)
  const { view, setView, read, shown, linked } = useCatalogView()
  const commitments = useActivityCommitments("activities")
  const [request, setRequest] = useCompanionRequest()
  // There is a target only once the link has an outcome: gone, unread or found at an index. The
  // index is compared with undefined because 0, the first row, is a valid place. Without an index
  // the target is a notice in the header, which counts as settled at once; a row has to wait for
  // `commitments.ready`. After a successful retry the key goes from "3 unread" to "3", which makes
  // it a new target.
  const { soughtRef, listProps } = useBringIntoSight<CatalogActivity>(
    linked.isGone || linked.isUnread || linked.index !== undefined
      ? {
          // What the notice of a failed read stood for is sought once more.
          key: `${linked.number}${linked.isUnread ? " unread" : ""}`,
          index: linked.index,
          // Every row grows when the marks arrive.
          isSettled: linked.index === undefined || commitments.ready,
        }
      : undefined,
  )

  // The row's own activity becomes the sheet's initial option, with the origin "catalog" and not
  // "history" as on the detail screen.
  const findCompany = (activity: CatalogActivity) =>
    setRequest({ initialOption: catalogRelayOption(activity) })

  // A relay station sets an empty object, which is still truthy: the sheet opens, but without an
  // activity chosen. A station with any other kind of action sends its seed text, in the current
  // language, to the captain and leaves the sheet alone.
  function askAtStation(station: StationId): void {
    const action = activityStationPilotAction(station)
    if (action.kind === "context_relay") setRequest({})
    else askCaptain(text(action.seedKey), { card: "match" })
  }

  // Both link notices are wrapped in a View with `collapsable={false}`, since React Native may
  // otherwise flatten a View that only wraps and leave the ref without a native view to find. The
  // notice about marks is limited to the "now" scope because rows show marks only there.
  // Refreshing names `BOTH_CATALOGS`, so the archive is renewed along with the current catalog.
  return (
    <Page header={<TopBar />}>
      <ReadList
        {...listProps}
        renderScrollComponent={(scroll) => <ActionListScroll {...scroll} />}
        read={read}
        refreshes={[BOTH_CATALOGS]}
        items={shown}
        keyExtractor={({ id }) => id}
        header={(refreshButton) => (
          <>
            <ActivitiesTitle />
            <HubEntries isLoading={read.isLoading} feedScope={view.scope} onRelay={askAtStation} />
            <CatalogChips
              activities={read.data?.activities ?? []}
              view={view}
              onChange={setView}
              refreshButton={refreshButton}
            />
            {linked.isGone && (
              <View ref={soughtRef} collapsable={false}>
                <Notice testID="activity-deep-link-missing" tone="danger" text={t.gone}>
                  <Text variant="caption" tone="dim">
                    {t.goneNote}
                  </Text>
                </Notice>
              </View>
            )}
            {linked.isUnread && (
              <View ref={soughtRef} collapsable={false}>
                <LoadFailedNotice
                  compact
                  testID="activity-deep-link-unread"
                  label={t.failed.title}
                  onRetry={() => void read.refetch()}
                />
              </View>
            )}
            {view.scope === "now" && commitments.failed && (
              <LoadFailedNotice
                compact
                testID="activity-commitment-load-failed"
                label={t.marksFailed}
                onRetry={commitments.refetch}
              />
            )}
          </>
        )}
        renderItem={(item) => {
          // The link carries an item id and the row a catalog id, so the row's id is converted
          // before comparing. The check for an empty `linked.itemId` comes first: without it, a
          // row whose id can't be converted could match a link that names nothing.
          const focused = !!linked.itemId && activityItemIdFromCatalogId(item.id) === linked.itemId
          return (
            <ActivityRow
              ref={focused ? soughtRef : undefined}
              item={item}
              scope={view.scope}
              focused={focused}
              onFindCompany={findCompany}
            >
              {view.scope === "now" && <ActivityMark activity={item} commitments={commitments} />}
            </ActivityRow>
          )
        }}
        failed={t.failed}
        empty={<EmptyCatalog />}
      />
      <ContextRelaySheet
        {...request}
        visible={!!request}
        source="tolva"
        initialGoal="go_together"
        onClose={() => setRequest(undefined)}
      />
    </Page>
  )
}
