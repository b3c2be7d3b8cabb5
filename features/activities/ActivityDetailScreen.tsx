/*
 * Shows the page of the one activity that the address names, or an empty state when there is no
 * such activity. `useRoutedActivity` settles the texts, the scope and the eligibility; together
 * with the session these decide which actions, notices and panels appear. Both ways to look for
 * company set the same `relayOption`, and that opens the relay sheet at the end of the page.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { ContextRelaySheet } from "@/features/relay/ContextRelaySheet"
import type { ContextRelayOption } from "@/features/relay/contextRelayOption"
import { ActionPlace, ActionScroll } from "@/ui/ActionScroll"
import { EmptyState } from "@/ui/EmptyState"
import { Notice } from "@/ui/Notice"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { ActivityBadges } from "./catalog/ActivityBadges"
import { type RoutedActivity, useRoutedActivity } from "./catalog/activityRoute"
import { schoolTone } from "./catalog/look"
import { detailRelayOption } from "./catalog/relayOptions"
import { ActivityDecisionInfo } from "./decision/ActivityDecisionInfo"
import { activityDecisionInfo } from "./decision/decisionRecord"
import { ActivityFacts } from "./detail/ActivityFacts"
import { ActivityMemberActions } from "./detail/ActivityMemberActions"
import { EventPeerRoster } from "./detail/EventPeerRoster"
import { FindCompanyButton } from "./detail/FindCompanyButton"
import { ShareButtons } from "./detail/ShareButtons"
import { SourceButton } from "./detail/SourceButton"
import { VisitorPanel } from "./detail/VisitorPanel"

const TEXTS = {
  caption: ["dad · 活动详情", "EXPLORE · ACTIVITY DETAIL"],
  unverified: [
    "同行暂未开放：时间、地点与准入还没有完成本轮核验。你仍可把它加入自己的行动，也可以分享给同学。",
    "Companion matching is not open yet: time, place, and access have not completed this verification round. You can still add it to your actions or share it.",
  ],
  gone: ["这场活动已不在当前目录", "This activity is no longer in the catalog"],
  origin: ["/ 来自 Tolva.|渚 · 活动目录", "/ FROM TOLVA.|渚 · ACTIVITY CATALOG"],
} as const

/**
 * There is no loading state here: while the catalogs are being read, the hook returns an activity
 * made from the address. Undefined means an empty id, or that both catalogs were read without
 * finding it.
 */
export function ActivityDetailScreen() {
  const t = useOwnTexts(TEXTS)
  const activity = useRoutedActivity()
  if (activity) return <ActivityDetail activity={activity} />
  return (
    <Page title={t.caption} backTo="/(tabs)/activities">
      <PageScroll>
        <EmptyState title={t.gone} />
      </PageScroll>
    </Page>
  )
}

/**
 * A component of its own, so that its hooks run only when there is an activity. If the activity
 * turns out to be gone, this unmounts and an open relay goes with it.
 */
function ActivityDetail({ activity }: { activity: RoutedActivity }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { isSignedIn } = useAuth()
  // Also serves as the sheet's open state: undefined means closed.
  const [relayOption, setRelayOption] = useState<ContextRelayOption>()
  const { id, title, school, when, companionEligible } = activity
  // The scope tells where the activity was found, not what the address claims. A link with the
  // scope "now" to an activity that has moved to the archive gives "past" here, and the member
  // actions disappear.
  const isComing = activity.scope === "now"
  const decision = activityDecisionInfo(activity, language)
  const findCompany = () => setRelayOption(detailRelayOption(activity))
  // The scope needs no check of its own: `useRoutedActivity` makes `companionEligible` false for
  // anything outside the "now" scope.
  const canFindCompany = isSignedIn && companionEligible
  const source = <SourceButton decision={decision} />
  // The source button gets an action place only for a listed activity with something to act on;
  // otherwise it stands plainly in the page. `ActivityMemberActions` receives the same
  // `findCompany`, and `tabIndex={-1}` keeps the button beside the source out of the keyboard's
  // tab order. The sheet checks eligibility again because the address may say "1" before the
  // catalog says no: a sheet opened in between then hides, although its option is still set.
  return (
    <Page title={t.caption} backTo="/(tabs)/activities">
      <ActionScroll>
        <ActivityBadges school={school} when={when} />
        {!!title && (
          <Text role="heading" aria-level={2} variant="display" style={styles.title}>
            {title}
          </Text>
        )}
        <ActivityDecisionInfo decision={decision} />
        <ActivityFacts activity={activity} />
        {activity.isListed && (decision.sourceUrl || canFindCompany) ? (
          <ActionPlace
            beside={
              canFindCompany && (
                <FindCompanyButton tabIndex={-1} accent={schoolTone(school)} onPress={findCompany} />
              )
            }
          >
            {source}
          </ActionPlace>
        ) : (
          source
        )}
        {isSignedIn && isComing && <ActivityMemberActions activity={activity} onFindCompany={findCompany} />}
        {!isSignedIn && <VisitorPanel activity={activity} />}
        {isComing && !companionEligible && (
          <Notice testID="activity-companion-pending-verification" text={t.unverified} />
        )}
        <ShareButtons activity={activity} />
        {isSignedIn && companionEligible && <EventPeerRoster activityId={id} accent={schoolTone(school)} />}
        <Text variant="meta" tone="dim" centered>
          {t.origin}
        </Text>
      </ActionScroll>
      <ContextRelaySheet
        visible={!!relayOption && companionEligible}
        source="tolva"
        initialGoal="go_together"
        initialOption={relayOption}
        onClose={() => setRelayOption(undefined)}
      />
    </Page>
  )
}

const styles = StyleSheet.create({ title: { fontSize: 25, lineHeight: 35 } })
