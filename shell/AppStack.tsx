/*
 * Sets up the app's root navigator: which routes have a presentation of their own, and what all
 * screens share. The table pairs route names with keys of `OPTIONS`, and `AppStack` turns each
 * pair into a `Stack.Screen`. Three hooks run beside the navigator for as long as it is mounted.
 */
import { Stack } from "expo-router"
import { useFollowPlace } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { framePage } from "./framePage"
import { BRAND } from "./links/brand"
import { useFirstPageInHistory } from "./useFirstPageInHistory"
import { useLeaveFormerPages } from "./useLeaveFormerPages"

/**
 * The keys are the only presentations the table below accepts, so a misspelt one fails the type
 * check. Route names are plain strings there and get no such check.
 */
const OPTIONS = {
  modal: { presentation: "modal", animation: "slide_from_bottom" },
  /** Without the gesture: a scroll in the page can't close it by accident. */
  heldModal: { presentation: "modal", animation: "slide_from_bottom", gestureEnabled: false },
  card: { presentation: "card", animation: "slide_from_right" },
} as const

/** How screens come in; every route that isn't named takes the defaults. */
const PRESENTATIONS: ReadonlyArray<readonly [route: string, presentation: keyof typeof OPTIONS]> = [
  ["profile/[id]", "heldModal"],
  ["history", "card"],
  ["bio-edit", "modal"],
  ["card-edit", "modal"],
  ["share-card", "modal"],
  ["share-result", "modal"],
  ["whisper-compose", "modal"],
  ["settings", "card"],
  ["account-password", "card"],
  ["bottle", "card"],
  ["glow-bottle", "card"],
  ["dm/[id]", "card"],
  ["captain", "card"],
  ["activity-detail", "card"],
  ["schedule", "card"],
  ["courses", "card"],
  ["course-detail", "card"],
  ["course-history", "card"],
  ["spots", "card"],
  ["study-spots", "card"],
  ["walk-spots", "card"],
  ["sports-spots", "card"],
  ["boardgame-spots", "card"],
  ["music-spots", "card"],
  ["partner-invite", "card"],
  ["profs", "card"],
  ["review-detail", "card"],
  ["freshman", "card"],
  ["onboarding-detail", "card"],
  ["chart", "card"],
  ["fleet", "card"],
  ["fleet-invite", "card"],
  ["voyage", "card"],
]

export function AppStack() {
  useFollowPlace()
  useLeaveFormerPages()
  useFirstPageInHistory()
  // `screenOptions` holds for every screen, and a screen's own `options` are laid over it:
  // `profile/[id]` keeps the hidden header and gains the modal without a gesture. The route
  // doubles as the React key, so it may stand in the table only once.
  return (
    <Stack
      screenLayout={framePage}
      screenOptions={{
        headerShown: false,
        title: `${BRAND} - 清北校友 AI 社交`,
        contentStyle: { backgroundColor: MARITIME.background },
      }}
    >
      <Stack.Screen name="index" />
      <Stack.Screen name="(auth)" />
      <Stack.Screen name="(tabs)" />
      {PRESENTATIONS.map(([route, presentation]) => (
        <Stack.Screen key={route} name={route} options={OPTIONS[presentation]} />
      ))}
    </Stack>
  )
}
