import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { CAPABILITIES_PATH, EXPLORATION_REFLECTION_CONTRACT_VERSION } from "@/core/api/contractVersions"
import { serverQuery } from "@/core/queries/serverQuery"

const OpenGateSchema = v.object({
  explorationReflectionV1: v.object({
    enabled: v.literal(true),
    contractVersion: v.literal(EXPLORATION_REFLECTION_CONTRACT_VERSION),
  }),
})

const explorationReflectionCapabilityEnabled = (capabilities: Record<string, unknown>): boolean =>
  v.is(OpenGateSchema, capabilities)

export const gateQuery = () =>
  serverQuery({
    key: ["capabilities", "exploration-reflection"],
    path: CAPABILITIES_PATH,
    // What is no record, such as a hotspot's sign-in page, is a failed read and no "off".
    schema: v.pipe(v.record(v.string(), v.unknown()), v.transform(explorationReflectionCapabilityEnabled)),
    staleTime: 300_000,
    // The inbox's next start knows at once whether to read what heads it.
    keptOnDevice: true,
  })

/** Off until the service has said otherwise. A failed read keeps the last answer, or it would close an open sheet. */
export function useExplorationReflectionEnabled({ isNeeded = true } = {}): boolean {
  return useQuery({ ...gateQuery(), enabled: isNeeded }).data === true
}
