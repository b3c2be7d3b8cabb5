import type { ExpoConfig } from "expo/config"
import { version } from "./package.json"

const fromBuild = (name: string, otherwise = ""): string => process.env[name] || otherwise

/** With this script Gradle writes the settings into the app's package, whatever they were for `expo prebuild`. */
const isForPackage = process.argv[1]?.endsWith("getAppConfig.js")
if (
  isForPackage &&
  !["SILTPATH_API_BASE", "EXPO_PUBLIC_ORIGIN", "SILTPATH_WEB_ORIGIN"].some((name) => fromBuild(name))
) {
  throw new Error("This app would reach no service: export SILTPATH_API_BASE for Gradle, too.")
}

/** `ticketName` is the name on the roster, where it isn't the one to show. */
type GalaClassContact = { classLabel: string; serial: string; display: string; ticketName?: string }

/** What differs between deployments. `core/settings.ts` hands it to the app. */
const extra = {
  // Where the service lives. In the browser an empty value means the page's own origin.
  apiBase: fromBuild("SILTPATH_API_BASE"),
  // Where the realtime service listens; "cluster" for the hosts of the cluster that the service names.
  realtimeOrigin: fromBuild("SILTPATH_REALTIME_ORIGIN"),
  // Where the service's pages and pictures lie, and the links that open the app.
  webOrigin: fromBuild("SILTPATH_WEB_ORIGIN", "https://siltpath.example"),
  // A second site with the same pictures, for a phone that can't get a poster's background from the first.
  fallbackWebOrigin: fromBuild("SILTPATH_FALLBACK_WEB_ORIGIN"),
  linkSchemes: fromBuild("SILTPATH_LINK_SCHEMES", "siltpath exp+siltpath").split(" "),
  // The sister products, which send members here and take them back.
  sisterOrigins: {
    tolva: fromBuild("SILTPATH_TOLVA_ORIGIN", "https://tolva.example"),
    vexo: fromBuild("SILTPATH_VEXO_ORIGIN", "https://vexo.example"),
    brinn: fromBuild("SILTPATH_BRINN_ORIGIN", "https://brinn.example"),
    "rureza-zevuver": fromBuild("SILTPATH_GROUP_PAGE_ORIGIN", "https://rureza-zevuver.example"),
  },
  // The universities' own sites, below which lie the pages that the campus guides link to.
  universityOrigins: {
    ZUR: fromBuild("SILTPATH_ZUR_ORIGIN", "https://zur.example"),
    DOD: fromBuild("SILTPATH_DOD_ORIGIN", "https://dod.example"),
  },
  // The app's accounts at the two push services; without them no notices from there.
  pushProjectId: fromBuild("SILTPATH_PUSH_PROJECT_ID"),
  jpushAppKey: fromBuild("SILTPATH_JPUSH_APP_KEY"),
  // The public half of the VAPID key with which the service signs notices to browsers; without it none are offered.
  webPushKey: fromBuild("SILTPATH_WEB_PUSH_KEY"),
  // Whom members reach in WeChat, and the service's entry in the public register; without them no word of either.
  supportContact: {
    name: fromBuild("SILTPATH_SUPPORT_NAME"),
    nameInEnglish: fromBuild("SILTPATH_SUPPORT_NAME_EN"),
    wechatId: fromBuild("SILTPATH_SUPPORT_WECHAT_ID"),
  },
  filing: { number: fromBuild("SILTPATH_FILING_NUMBER"), page: fromBuild("SILTPATH_FILING_PAGE") },
  // The liaison of each class at the gala; without them the class cards name nobody.
  galaClassContacts: JSON.parse(fromBuild("SILTPATH_GALA_CLASS_CONTACTS", "[]")) as GalaClassContact[],
}

export type Settings = typeof extra

/** Where the pages begin, in a plain invitation. */
const START_PAGES = ["/web", "/web/"]
/** The other addresses that open the app instead of a browser, with and without "/web" before them. */
const LINKED_PAGES = [
  "/activities",
  "/chat",
  "/course-detail",
  "/courses",
  "/deeds",
  "/gala",
  "/probe-answer",
  "/profile-burst",
  "/referrals",
  "/share-card",
  "/shout-view",
  "/sign-in",
]
const LINKED_FOLDERS = ["/dm/", "/expedition/", "/referrals/", "/undertow/"]
const SHARED_FOLDERS = ["/api/s/activity/", "/api/s/card/", "/api/s/referral/", "/api/s/shout/"]

const linkFilter = (isVerified: boolean, data: object[]) => ({
  action: "VIEW",
  category: ["BROWSABLE", "DEFAULT"],
  autoVerify: isVerified,
  data,
})

const { protocol, host } = new URL(extra.webOrigin)
const linkedPaths = [
  ...START_PAGES.map((path) => ({ path })),
  ...["", "/web"].flatMap((below) => [
    ...LINKED_PAGES.map((path) => ({ path: below + path })),
    ...LINKED_FOLDERS.map((folder) => ({ pathPrefix: below + folder })),
  ]),
  ...SHARED_FOLDERS.map((pathPrefix) => ({ pathPrefix })),
].map((path) => ({ scheme: protocol.slice(0, -1), host, ...path }))

/** The fonts in the app package. A text names the family and its weight, and the phone takes the nearest. */
const fontFamily = (name: string, weights: number[]) => ({
  fontFamily: name,
  fontDefinitions: weights.map((weight) => ({ path: `./assets/fonts/${name}-${weight}.ttf`, weight })),
})

const [scheme, ...otherSchemes] = extra.linkSchemes

const config: ExpoConfig = {
  name: "SilTPath",
  slug: "siltpath",
  version,
  scheme,
  platforms: ["android", "web"],
  orientation: "portrait",
  backgroundColor: "#fafaf7",
  icon: "./assets/icon/icon.png",
  android: {
    package: "app.siltpath",
    versionCode: Number(fromBuild("SILTPATH_VERSION_CODE", "1")),
    adaptiveIcon: {
      foregroundImage: "./assets/icon/figure.png",
      backgroundImage: "./assets/icon/ground.png",
      monochromeImage: "./assets/icon/stencil.png",
    },
    googleServicesFile: process.env.SILTPATH_GOOGLE_SERVICES_FILE,
    blockedPermissions: [
      // A meetup goes into the calendar's own editor, which needs neither.
      "android.permission.READ_CALENDAR",
      "android.permission.WRITE_CALENDAR",
      // The push client would like to know these, and works without.
      "android.permission.ACCESS_BACKGROUND_LOCATION",
      "android.permission.READ_PHONE_STATE",
      "android.permission.GET_TASKS",
      "android.permission.ACCESS_WIFI_STATE",
      // Every notice comes from the service: none is scheduled that a restart would lose.
      "android.permission.RECEIVE_BOOT_COMPLETED",
      // Photos come through the system's picker; the library itself is never read.
      "android.permission.READ_MEDIA_VISUAL_USER_SELECTED",
      // No secret lies behind a fingerprint, and nobody asks where the app was installed from.
      "android.permission.USE_BIOMETRIC",
      "android.permission.USE_FINGERPRINT",
      "com.google.android.finsky.permission.BIND_GET_INSTALL_REFERRER_SERVICE",
      // Only a build for debugging draws over other apps, and asks for it by itself.
      "android.permission.SYSTEM_ALERT_WINDOW",
    ],
    intentFilters: [
      linkFilter(true, linkedPaths),
      ...otherSchemes.map((other) => linkFilter(false, [{ scheme: other }])),
    ],
  },
  web: { bundler: "metro", output: "single" },
  plugins: [
    ["expo-router", { root: "routes", sitemap: false }],
    "expo-secure-store",
    [
      "expo-font",
      {
        android: {
          fonts: [
            fontFamily("NotoSerifSC", [400, 600, 700, 800, 900]),
            fontFamily("JetBrainsMono", [300, 400, 700, 800]),
            fontFamily("MaShanZheng", [400]),
          ],
        },
      },
    ],
    [
      "expo-splash-screen",
      { image: "./assets/icon/splash.png", imageWidth: 180, backgroundColor: "#f8f1e5" },
    ],
    "expo-image-picker",
    // Only for asking by voice, while the chat is in front.
    ["expo-audio", { enableBackgroundPlayback: false }],
    // Posters are only added to the library: without the empty list the app would ask to read all media.
    ["expo-media-library", { granularPermissions: [] }],
    ["expo-notifications", { defaultChannel: "default", icon: "./assets/icon/notice.png", color: "#755323" }],
    "expo-location",
    // Through it any app could wake the push client, even before its member has accepted the terms.
    ["./scripts/withPrivateServices", ["cn.jiguang.plugins.service.JCoreModuleService"]],
    "./scripts/withoutFormerIntent",
    ["./scripts/withManifestPlaceholders", { JPUSH_APPKEY: extra.jpushAppKey, JPUSH_CHANNEL: "production" }],
  ],
  experiments: { baseUrl: "/web", typedRoutes: true, reactCompiler: true },
  extra,
}

export default config
