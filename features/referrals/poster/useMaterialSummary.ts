/*
 * Obtains the summary of a post's pictures once and gives the poster either that or the one the
 * post already carries. An effect sends the request, its outcome lands in state, and the returned
 * pair is worked out from both on each render.
 */
import { useEffect, useRef, useState } from "react"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { useWrite } from "@/ui/useWrite"
import { REFERRALS_PATH } from "../record/queries"
import { type MaterialSummary, MaterialSummarySchema } from "../record/referral"
import { normalizeReferralImageUrls } from "../rules/imageUrls"
import type { ReferralPosterInput } from "./posterModel"

const AnswerSchema = v.object({ materialSummary: MaterialSummarySchema })

/** What the pictures of an own post say. It is asked for once a visit; without it the poster quotes the note. */
export function useMaterialSummary({
  id,
  isMine,
  imageUrls,
  imageUrl,
  materialSummary,
}: ReferralPosterInput) {
  const isNeeded = isMine && !materialSummary && normalizeReferralImageUrls(imageUrls, imageUrl).length > 0
  // Undefined until the request ends. A failure stores `{}`, which ends `isPending` but leaves no
  // summary.
  const [outcome, setOutcome] = useState<{ summary?: MaterialSummary }>()
  const { run } = useWrite({
    send: async () => v.parse(AnswerSchema, await postAction(`${REFERRALS_PATH}/material-summary`, { id })),
    onDoneHere: (answer) => setOutcome({ summary: answer.materialSummary }),
    failed: () => undefined,
    onFailed: (error) => {
      console.warn("[referral-share] material summary unavailable; using safe note fallback", error)
      setOutcome({})
    },
  })

  // A ref, so that a rerender or a new `run` doesn't send the request twice. It stays set after a
  // failure.
  const hasAsked = useRef(false)
  useEffect(() => {
    if (!isNeeded || hasAsked.current) return
    hasAsked.current = true
    run()
  }, [isNeeded, run])

  return { isPending: isNeeded && !outcome, summary: isNeeded ? outcome?.summary : materialSummary }
}
