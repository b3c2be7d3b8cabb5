import { startTransition, useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { Redirect } from "@/ui/Redirect"
import { useTimeout } from "@/ui/useTimeout"
import { Atlas } from "./atlas/Atlas"
import { PickerLoading } from "./atlas/PickerLoading"
import { Recap } from "./result/Recap"
import { TestRun } from "./runner/TestRun"
import { testFromParams } from "./runner/testFromParams"
import { useAnswerPause } from "./runner/useAnswerPause"
import { useOwnPersonas } from "./useOwnPersonas"

/** Lets the navigator begin its transition before the wall of posters is drawn. */
const START_DELAY_MS = 64

export type ProfileBurstParams = {
  /** A test's index or id; without it and without `cp`, the atlas shows. */
  test?: string
  view?: string
  focus?: string
  /** The social family and the title of whoever sent the link. */
  cp?: string
  cpt?: string
}

/** Where the persona tests are picked, taken and looked at again, by members and visitors alike. */
export function ProfileBurstScreen(params: ProfileBurstParams) {
  const { view, focus, cp, cpt } = params
  const own = useOwnPersonas()
  const test = testFromParams(params)
  const isAtlas = !params.test && !cp
  const isRecap = view === "recap"
  const runKey = JSON.stringify([String(own.scope), isAtlas, isRecap, test.id, cp])
  const afterPause = useAnswerPause(runKey)

  const [isReady, setIsReady] = useState(false)
  function land() {
    startTransition(() => setIsReady(true))
    track(events.personaLand, isAtlas ? { via: "organic" } : { via: "invite", dim: test.id })
  }
  useTimeout(land, { ms: START_DELAY_MS })

  if (!isReady || focus) {
    return (
      <>
        <PickerLoading />
        {isReady && <Redirect href="/glow-bottle" />}
      </>
    )
  }
  if (isRecap) return <Recap test={test} own={own} />
  if (isAtlas) return <Atlas own={own} />
  const inviter = cp ? { family: cp, title: cpt } : undefined
  return <TestRun key={runKey} test={test} own={own} inviter={inviter} afterPause={afterPause} />
}
