/*
 * Shows either the overview or the people of one chosen bucket. The choice is local state and not
 * part of the route, so leaving the screen for good forgets it.
 */
import { useState } from "react"
import { track } from "@/core/telemetry/track"
import { Page } from "@/ui/Page"
import { TopBar } from "@/ui/TopBar/TopBar"
import { type Bucket, BucketList } from "./cohort/BucketList"
import { CohortOverviewView } from "./cohort/CohortOverviewView"

const LIST_WIDTH = 1_180

/** Finds people one already knows, by class, school, company or city. */
export function CohortScreen() {
  const [bucket, setBucket] = useState<Bucket>()

  // The event says by what the member browses, not which bucket was opened.
  function openBucket(chosen: Bucket): void {
    track("cohort_browse", { by: chosen.by })
    setBucket(chosen)
  }

  return (
    <Page header={<TopBar back />} width={LIST_WIDTH} textureOpacity={0.23} membersOnly>
      {bucket ? (
        <BucketList bucket={bucket} onLeave={() => setBucket(undefined)} />
      ) : (
        <CohortOverviewView onPick={openBucket} />
      )}
    </Page>
  )
}
