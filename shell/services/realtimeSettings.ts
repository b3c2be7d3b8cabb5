import type { Options } from "pusher-js"
import * as v from "valibot"
import { readJson } from "@/core/api/answerBody"
import { apiBase } from "@/core/api/origin"
import { readRecord } from "@/core/json"
import { parseUrl } from "@/core/parseUrl"
import { filledText } from "@/core/queries/recordFields"
import { settings } from "@/core/settings"
import { pageOrigin } from "@/platform/page"

const RealtimeConfigSchema = v.object({
  enabled: v.literal(true),
  key: filledText,
  cluster: v.fallback(filledText, "ap1"),
})

export type RealtimeConfig = v.InferOutput<typeof RealtimeConfigSchema>

/** Undefined where the service offers no realtime. Fails without a network. */
export async function fetchRealtimeConfig(): Promise<RealtimeConfig | undefined> {
  const response = await fetch(`${apiBase()}/api/realtime-config`)
  const config = await readJson(response)
  return response.ok ? readRecord(RealtimeConfigSchema, config) : undefined
}

/** Where the channels are served. Without an address the client knows the hosts of the cluster by itself. */
export function realtimeHost(): Partial<Options> {
  const url = parseUrl(settings.realtimeOrigin || pageOrigin || "")
  if (!url) return {}
  const port = Number(url.port)
  return {
    wsHost: url.hostname,
    wsPort: port || 80,
    wssPort: port || 443,
    forceTLS: url.protocol === "https:",
  }
}
