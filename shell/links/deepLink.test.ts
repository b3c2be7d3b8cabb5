/*
 * Runs a table of links through `nativeRouteFromDeepLink` and compares the routes. The rows go
 * from the app's own schemes over the service's pages and short share addresses to links that must
 * open nothing.
 */
import { nativeRouteFromDeepLink } from "./deepLink"

const SERVICE = "https://siltpath.example"
/**
 * On "/chat" these parameters are deleted and the page still opens. The other spellings give null:
 * "/web/web/chat" loses one "/web" and still starts with "/web", as "/webchat" does from the
 * start, and "/(tabs)//chat" is left as "//chat".
 */
const HAND_OFF =
  "relaySource=brinn&relayItem=brinn:community:0123456789abcdef01234567&relayGoal=ask_community_fit"

/** What a link opens; null where it opens nothing. */
const ROUTES = [
  ["siltpath://chat?seed=hi&autoSend=1&requestId=7", "/chat?seed=hi"],
  ["exp+siltpath:///chat", "/chat"],
  ["siltpath://web/(tabs)/me", "/me"],
  ["siltpath://", "/"],
  [`${SERVICE}/web`, "/"],
  [`${SERVICE}/(auth)/sign-in#top`, "/sign-in"],
  [`${SERVICE}/(tabs)`, "/(tabs)"],
  [`${SERVICE}/web/course-detail?id=7&autoRunTask=1`, "/course-detail?id=7"],
  [`${SERVICE}/web/chat?seed=%20%00%E2%80%AE%20`, "/chat"],
  [`${SERVICE}/web/chat?seed=${"a".repeat(600)}`, `/chat?seed=${"a".repeat(500)}`],
  [`${SERVICE}/web/activities?activity=a1&from=groupmessage&isappinstalled=0`, "/activities?activity=a1"],
  [`${SERVICE}/web/courses?from=vexo&item=i1&from=timeline&isappinstalled=1`, "/courses?from=vexo&item=i1"],
  [`${SERVICE}/api/s/card/c1?u=m9&invite=AB`, "/profile-burst?test=c1&invite=AB&u=m9"],
  [`${SERVICE}/api/s/activity/a1?u=m9&invite=AB`, "/activities?activity=tolva%3Aactivity%3Aa1&invite=AB"],
  [`${SERVICE}/api/s/referral/r1?u=m9&invite=`, "/referrals/r1?u=m9"],
  [`${SERVICE}/api/s/shout/s1`, "/shout-view?id=s1"],

  // The chat asks by itself about what has been handed over, so no address may lead there with it.
  [`siltpath://chat/?${HAND_OFF}`, "/chat"],
  [`siltpath://web/web/chat?${HAND_OFF}`, null],
  [`siltpath://webchat?${HAND_OFF}`, null],
  [`siltpath://web/(tabs)//chat?${HAND_OFF}`, null],

  ["siltpath://web//evil.example/x", null],
  ["siltpath:////evil.example/x", null],
  [`${SERVICE}//evil.example/x`, null],
  ["siltpath:chat", null],
  ["siltpath://expo-development-client/?url=http://127.0.0.1:8081", null],
  ["https://www.siltpath.example/chat", null],
  ["https://siltpath.example.evil.example/chat", null],
  ["http://siltpath.example/chat", null],
  ["http://127.0.0.1:8787/web/chat", null],
  ["javascript:alert(1)", null],
  ["/chat", null],
]

test("a link opens a page of this app and makes no screen act by itself", () => {
  // Each link is put beside its route again, so that a failure shows the row it belongs to. The
  // `!` is for the type alone, since null stands only in the second column.
  expect(ROUTES.map(([link]) => [link, nativeRouteFromDeepLink(link!)])).toEqual(ROUTES)
})
