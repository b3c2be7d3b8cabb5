import type { CommunityRef } from "./community"
import { controls } from "./controls"
import type { Feature } from "./feature"
import { openRouter } from "./http/context"
import { applyFault } from "./http/faults"
import { endpointTable, featureRoutes } from "./http/featureRoutes"
import { logRequest } from "./http/requestLog"
import { buildCommunity, collectScenes } from "./scenes"
import { builtApp } from "./web/builtApp"
import { legalPages } from "./web/legalPages"

type AppOptions = { features: readonly Feature[]; webDir: string; print: (line: string) => void }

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
