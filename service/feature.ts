import type { Hono } from "hono"
import type { Community } from "./community"
import type { FeatureHooks } from "./featureHooks"
import type { MemberEnv, ServiceEnv } from "./http/context"
import type { FeatureScenes } from "./scenes"

/** All that the service knows of a feature. Each folder of features/ exports one from its feature.ts. */
export type Feature = FeatureHooks &
  FeatureScenes & {
    /** These answer 401 without a valid token. */
    endpoints?: Hono<MemberEnv>[]
    /** These are open to visitors too. */
    visitorEndpoints?: Hono<ServiceEnv>[]
    /** The requests, as "METHOD /path", that the feature's page makes with the session cookie and no bearer token. */
    cookieRequests?: RegExp[]
    /** Calls for tests, mounted below /__service. */
    controls?: Hono<ServiceEnv>
    /** A line for the terminal, printed below the service's address. */
    startMessage?: (community: Community, url: string) => string
    /** Closes what the feature holds open, when a reset discards the community. */
    dispose?: (community: Community) => void
  }
