import type { ExpoConfig } from "expo/config"
import { version } from "./package.json"

const config: ExpoConfig = {
  name: "SilTPath",
  slug: "siltpath",
  version,
  scheme: "siltpath",
  orientation: "portrait",
  backgroundColor: "#fafaf7",
  android: { package: "app.siltpath" },
  web: { bundler: "metro", output: "single" },
  plugins: [
    ["expo-router", { root: "routes", sitemap: false }],
    "expo-secure-store",
    ["expo-splash-screen", { backgroundColor: "#f8f1e5" }],
    ["expo-image-picker", { microphonePermission: false, cameraPermission: false }],
  ],
  experiments: { baseUrl: "/web", typedRoutes: true, reactCompiler: true },
  extra: {
    // Where the service lives. In the browser an empty value means the page's own origin.
    apiBase: process.env.SILTPATH_API_BASE ?? "",
  },
}

export default config
