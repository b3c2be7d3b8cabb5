import { useQuery } from "@tanstack/react-query"
import { type BriefingPayload, briefingQuery } from "@/core/queries/briefing"
import { answerOfThisStay } from "../standing/answerOfThisStay"

/** Today's brief, once the service has sent one with something in it. */
export function useBrief(isMember: boolean): BriefingPayload | undefined {
  const brief = answerOfThisStay(
    useQuery({ ...briefingQuery(), enabled: isMember, refetchOnMount: "always" }),
  )
  return brief?.items.length ? brief : undefined
}
