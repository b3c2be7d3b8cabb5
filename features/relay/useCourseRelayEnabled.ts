import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { CAPABILITIES_PATH } from "@/core/api/contractVersions"
import { serverQuery } from "@/core/queries/serverQuery"
import { RelayGatesSchema } from "./protocol/capabilities"

const courseRelayQuery = () =>
  serverQuery({
    key: ["capabilities", "matrix-course-relay"],
    path: CAPABILITIES_PATH,
    schema: v.pipe(
      RelayGatesSchema,
      v.transform((gates) => gates.matrixCourseRelayV1 === "enabled"),
    ),
    staleTime: 300_000,
    retry: false,
    keptOnDevice: true,
  })

/** Undefined until the service has answered. A failed read gives false, and the next reader asks again. */
export function useCourseRelayEnabled(): boolean | undefined {
  const { data, isError } = useQuery(courseRelayQuery())
  return data ?? (isError ? false : undefined)
}
