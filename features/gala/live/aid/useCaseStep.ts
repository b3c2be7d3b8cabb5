/*
 * Carries out one step on an aid case and puts the outcome into the cached list. `useCaseStep`
 * looks the step up in `STEPS`; each entry sends its request and resolves to the fields that
 * changed, or to null. Steps other than withdrawing run through `stepOrFind`, which reads the
 * cases again when an answer is lost. The change then goes to `changeAidCase`, and a `dmId` in it
 * opens the conversation.
 */
import * as v from "valibot"
import { deleteAction, postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { looseText } from "@/core/queries/recordFields"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { sendOrFind } from "@/core/writes/sendOrFind"
import type { ThreadPlace } from "@/ui/navigation"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { changeAidCase, type GalaAidCase, readAidCases } from "./aidCases"
import { galaAidClaimErrorCopy } from "./aidErrorCopy"
import { aidTable } from "./aidTexts"

/**
 * An answer of another shape becomes four empty strings instead of an error, since the request
 * itself went through. The steps below therefore treat "" as not told.
 */
const AnswerSchema = v.fallback(
  v.object({ dmId: looseText, meetupId: looseText, deedId: looseText, state: looseText }),
  {
    dmId: "",
    meetupId: "",
    deedId: "",
    state: "",
  },
)

const post = async (path: string, body?: object) => v.parse(AnswerSchema, await postAction(path, body))

/** Where only the answer is missing, the case as it stands now takes its place, if the step `isTaken`. */
const stepOrFind = (
  { id }: GalaAidCase,
  send: () => Promise<Partial<GalaAidCase>>,
  isTaken: (now: GalaAidCase) => boolean,
): Promise<Partial<GalaAidCase>> =>
  sendOrFind(send, async () => {
    // A case that is no longer listed counts as not taken, just like one that `isTaken` turns
    // down.
    const now = (await readAidCases()).find((one) => one.id === id)
    return now && isTaken(now) ? now : undefined
  })

/**
 * Confirming and disputing post to the same deed and differ only in the action sent and the result
 * expected.
 */
function settle(aidCase: GalaAidCase, action: "confirm" | "dispute") {
  const { deed } = aidCase
  // Without a deed there is nothing to settle: no request goes out and the change is empty.
  if (!deed) return Promise.resolve({})
  // `usual.state` serves twice: it fills in for an answer that names no state, and it is what a
  // case read afresh must show for the step to count as taken.
  const usual =
    action === "confirm" ? { status: "done", state: "confirmed" } : { status: "claimed", state: "disputed" }
  return stepOrFind(
    aidCase,
    async () => {
      const { state } = await post(apiPath`/api/deeds/${deed.id}`, { action })
      return { status: usual.status, deed: { ...deed, state: state || usual.state } }
    },
    (now) => now.deed?.state === usual.state,
  )
}

/** Each makes its request and says what has changed; null takes the case off the desk. */
const STEPS = {
  claim: (aidCase) =>
    stepOrFind(
      aidCase,
      async () => {
        const { dmId, meetupId } = await post(apiPath`/api/shouts/${aidCase.id}/claim`)
        return { status: "claimed", viewerRole: "claimer", dmId, meetupId }
      },
      ({ viewerRole }) => viewerRole === "claimer",
    ),
  finish: (aidCase) =>
    stepOrFind(
      aidCase,
      async () => {
        const { deedId, state } = await post(apiPath`/api/shouts/${aidCase.id}/deed`)
        // Without an id no deed can be recorded, so the change stays empty rather than holding a
        // deed that `settle` could not address.
        return deedId ? { deed: { id: deedId, state: state || "pending" } } : {}
      },
      ({ deed }) => deed !== null,
    ),
  confirm: (aidCase) => settle(aidCase, "confirm"),
  dispute: (aidCase) => settle(aidCase, "dispute"),
  withdraw: ({ id }) => deleteAction(apiPath`/api/shouts/${id}`).then(() => null),
} satisfies Record<string, (aidCase: GalaAidCase) => Promise<Partial<GalaAidCase> | null>>

/**
 * `claim` is absent because its failures are worded by status; a step added to `STEPS` needs an
 * entry here.
 */
const FAILURES = {
  finish: "finishErr",
  confirm: "settleErr",
  dispute: "settleErr",
  withdraw: "withdrawErr",
} as const

export type CaseStep = { step: keyof typeof STEPS; aidCase: GalaAidCase }

/** Moves a case on, one case at a time. Taking one on leads into its conversation. */
export function useCaseStep(onOpenDm: (place: ThreadPlace) => void) {
  const t = useText(aidTable)
  return useWrite<CaseStep, Partial<GalaAidCase> | null>({
    send: ({ step, aidCase }) => STEPS[step](aidCase),
    refreshes: [ALL_SHOUTS],
    // Testing for `claim` first also narrows `step` to the keys that `FAILURES` has.
    failed: (error, { step }) =>
      step === "claim" ? galaAidClaimErrorCopy(error) : t(`gala.aid.${FAILURES[step]}`),
    showsFailure: "inline",
    onDone: (change, { aidCase }, cache) => changeAidCase(cache, aidCase.id, change),
    // Null from a withdrawal and an empty `dmId` both stop here, so no page opens.
    opensPage: (change) => change?.dmId && onOpenDm({ id: change.dmId, meetupId: change.meetupId ?? null }),
  })
}
