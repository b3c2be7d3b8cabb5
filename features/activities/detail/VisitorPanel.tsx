/*
 * Invites a visitor to sign in from an activity by one of two routes. The first keeps a path back
 * to the activity; the second stores a wish for company and is offered only where the activity is
 * eligible. Each handler records its event and stores the intent before it opens the sign-in, so
 * the intent is already handed over when the screen changes.
 */
import { StyleSheet, View } from "react-native"
import { activityItemIdFromCatalogId } from "@/core/activityItemId"
import { events, track } from "@/core/telemetry/track"
import { storeAuthReturnOf } from "@/shell/pending/authReturn"
import { storePendingRelay } from "@/shell/pending/contextRelay"
import { Button } from "@/ui/Button"
import { openSignIn } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { CatalogActivity } from "../catalog/activity"
import { schoolTone } from "../catalog/look"
import { BLACK_BUTTON, DETAIL_BOX, outlinedIn } from "./look"

const TEXTS = {
  lead: [
    "登录后，你可以先加入自己的行动；需要同行时，再明确开启。",
    "After signing in, add this to your actions first, then explicitly enable companion matching if needed.",
  ],
  privacy: [
    "打开、登录和预览都不会让你进入撮合池；只有明确开启同行才会",
    "Opening, signing in, or previewing never enters you into matching; only an explicit companion request does.",
  ],
  signIn: ["登录后继续这场探索 →", "Sign in to continue →"],
  spokenSignIn: ["登录后继续活动：", "Continue activity after sign-in: "],
  preview: ["登录后看看同行选择 ↗", "Sign in to preview companion options ↗"],
  spokenPreview: ["登录后预览同行：", "Preview companion options after sign-in: "],
  untitled: ["这场活动", "this activity"],
} as const

/** Leads a visitor to sign in. Where they wanted to go waits on the device, and opens afterwards. */
export function VisitorPanel({ activity }: { activity: CatalogActivity }) {
  const t = useOwnTexts(TEXTS)
  const itemId = activityItemIdFromCatalogId(activity.id)
  // Both routes carry the item id, so without one there is nothing to continue and the panel is
  // left out. The hook stays above this return because React needs the same hooks on each render.
  if (!itemId) return null
  // Completes the buttons' descriptions only; the visible labels don't name the activity.
  const title = activity.title || t.untitled

  const continueAfterSignIn = () => {
    track(events.activityShareContinue, { activityId: activity.id, action: "sign_in" })
    // The path holds the item id, while telemetry gets the catalog's id. It is both stored and
    // passed to the sign-in, so the two must stay the same.
    const returnTo = `/activities?activity=${itemId}`
    storeAuthReturnOf(returnTo)
    openSignIn({ returnTo })
  }
  const previewCompanionAfterSignIn = () => {
    track(events.activityShareContinue, { activityId: activity.id, action: "companion_preview" })
    // This route leaves a relay record in place of a path, so openSignIn gets no returnTo. The
    // item id and the goal say what to take up again.
    storePendingRelay({ source: "tolva", itemId, goal: "go_together" })
    openSignIn()
  }

  return (
    <View testID="activity-share-guest-continue" style={styles.panel}>
      <Text variant="body" bold>
        {t.lead}
      </Text>
      <Text variant="caption" tone="dim">
        {t.privacy}
      </Text>
      <Button
        look={BLACK_BUTTON}
        label={t.signIn}
        description={t.spokenSignIn + title}
        onPress={continueAfterSignIn}
      />
      {activity.companionEligible && (
        <Button
          look={outlinedIn(schoolTone(activity.school))}
          label={t.preview}
          description={t.spokenPreview + title}
          onPress={previewCompanionAfterSignIn}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ panel: { ...DETAIL_BOX, gap: 10, padding: 14 } })
