import { bodyLimit } from "hono/body-limit"
import type { CommunityRef } from "./community"
import { controls } from "./controls"
import type { Feature } from "./feature"
import { openRouter, refusal } from "./http/context"
import { applyFault } from "./http/faults"
import { endpointTable, featureRoutes } from "./http/featureRoutes"
import { refuseForeignPages } from "./http/foreignPages"
import { addPhotoHosts } from "./http/photoHosts"
import { logRequest } from "./http/requestLog"
import { buildCommunity, collectScenes } from "./scenes"
import { builtApp } from "./web/builtApp"
import { legalPages } from "./web/legalPages"

/** Three pictures of 10 MB, as base64. */
const MOST_BODY_BYTES = 45_000_000

type AppOptions = {
  features: readonly Feature[]
  webDir: string
  print: (line: string) => void
}

/** The service's request handling, beginning with the scene `default`. */
export function createApp({ features, webDir, print }: AppOptions) {
  const scenes = collectScenes(features)
  const communityRef: CommunityRef = { current: buildCommunity(scenes, ["default"]) }
  const app = openRouter()

  function reset(sceneNames: string[], now?: number) {
    for (const { dispose } of features) dispose?.(communityRef.current)
    communityRef.current = buildCommunity(scenes, sceneNames, now)
  }

  app.use(async (c, next) => {
    c.set("community", communityRef.current)
    c.set("features", features)
    c.set("print", print)
    await next()
  })

  app.use(
    refuseForeignPages,
    bodyLimit({
      maxSize: MOST_BODY_BYTES,
      onError() {
        throw refusal(413, "内容太大了，请压缩后再发")
      },
    }),
  )
  app.use(async (c, next) => {
    await next()
    c.header("X-Content-Type-Options", "nosniff")
  })
  app.use("/api/*", async (c, next) => {
    await next()
    // The browser's own cache would show the next person at this device what the member has read.
    if (!c.res.headers.has("cache-control")) c.header("Cache-Control", "no-store")
  })
  app.use("/api/*", addPhotoHosts)

  // Before the faults, so that no fault can cut a test off from its controls.
  const endpoints = [...endpointTable(features).keys()]
  app.route("/__service", controls({ sceneNames: [...scenes.keys()], endpoints, reset }))
  for (const feature of features) if (feature.controls) app.route("/__service", feature.controls)

  app.use(logRequest, applyFault)
  app.route("/", featureRoutes(features))
  app.route("/", legalPages)
  app.route("/", builtApp(webDir))
  return { app, communityRef }
}
