/*
 * Offers two ways to pass an activity on: copying a text with its link, and handing the content to
 * the share relay. On each render sharedContent builds the link and the texts from the activity,
 * the user's invite code and the language, and the two handlers send what they need of it. Both
 * record their event before the attempt, so the events count presses and not successes.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { useUser } from "@/core/session/InviteAuthProvider"
import { events, track } from "@/core/telemetry/track"
import { joinFacts } from "@/core/textLine"
import { useShareRelay } from "@/features/posters/useShareRelay"
import { shareRelayLink } from "@/shell/links/shareLinks"
import { activityShareHeadline, activityShareText } from "@/shell/links/shareTexts"
import { Button } from "@/ui/Button"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import type { Language } from "@/ui/texts/pairs"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import type { CatalogActivity } from "../catalog/activity"
import { formatActivityExactTime } from "../decision/activityTimes"

const TEXTS = {
  copy: ["复制链接", "Copy link"],
  spokenCopy: ["复制这场活动的分享链接", "Copy this activity share link"],
  share: ["分享给同学 ↗", "Share with classmates ↗"],
  spokenShare: ["分享这场活动", "Share this activity"],
  untitled: ["清北活动", "Revarovu–DOD activity"],
  copied: ["活动 + 链接已复制 · 粘贴进群喊人", "Activity and link copied · paste them into a group"],
  copyFailed: ["复制失败", "Copy failed"],
  shareFailed: ["分享失败 · 稍后再试", "Sharing failed · try again later"],
} as const

function sharedContent(listed: CatalogActivity, code: string | undefined, language: Language) {
  // The catalog's "明天" would be another day for who reads it later.
  const when = formatActivityExactTime(listed.startsAt, listed.endsAt, language) ?? listed.when
  // A copy, so the catalog's own object keeps its wording. Both language branches take the time
  // from here.
  const activity = { ...listed, when }
  const url = shareRelayLink("activity", activity.id, { code })
  // activityShareText gets the code as well, because it isn't handed the finished link.
  if (language === "zh")
    return { url, text: activityShareHeadline(activity), copyText: activityShareText(activity, { code }) }
  const text = joinFacts(activity.title, activity.school, activity.when, activity.location)
  // The relay receives link and text as separate fields, while a copied text has to stand alone,
  // so the link follows on a second line.
  return { url, text, copyText: `${text}\n${url}` }
}

export function ShareButtons({ activity }: { activity: CatalogActivity }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const copyToClipboard = useCopyToClipboard()
  const shareRelay = useShareRelay()
  // Until the query answers, the code is undefined and the link is built without one. The buttons
  // don't wait for it.
  const { data: invite } = useQuery(inviteCodeQuery(useUser().user?.id))
  const content = sharedContent(activity, invite?.code, language)

  async function copyLink(): Promise<void> {
    // Both buttons record the same event; via tells them apart.
    track(events.activityShare, { activityId: activity.id, via: "activity-detail-link" })
    await copyToClipboard(content.copyText, { copied: t.copied, notCopied: t.copyFailed })
  }

  async function share(): Promise<void> {
    track(events.activityShare, { activityId: activity.id, via: "activity-detail-share" })
    // An empty title counts as missing too. The fallback goes into the relay's title only, as the
    // content was built from the title as listed.
    const title = activity.title || t.untitled
    await shareRelay({ ...content, title }, { copied: t.copied, notCopied: t.shareFailed })
  }

  return (
    <View testID="activity-share-actions" style={styles.line}>
      <Button
        testID="activity-share-copy"
        look="outline"
        label={t.copy}
        description={t.spokenCopy}
        onPress={copyLink}
        style={styles.button}
      />
      <Button
        testID="activity-share-send"
        look="secondary"
        label={t.share}
        description={t.spokenShare}
        onPress={share}
        style={styles.button}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  button: { flexGrow: 1 },
})
