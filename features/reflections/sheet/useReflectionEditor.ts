import { useQueryClient } from "@tanstack/react-query"
import { useLayoutEffect, useState } from "react"
import { useUnsent } from "@/ui/useUnsent"
import { reflectionElapsedBucket } from "../records/questions"
import type {
  ExplorationReflection,
  ExplorationReflectionSource,
  SourceAnswer,
} from "../records/reflectionRecords"
import type { Visibility } from "../records/visibility"
import { refreshExplorationReflection } from "../reflectionCache"
import { useReflectionWrites } from "./useReflectionWrites"

type Draft = Partial<Pick<ExplorationReflection, "discoveryCode" | "nextStepCode">> & {
  reflectionText: string
  visibility: Visibility
}

/** Nothing is sent until the member has confirmed the latest revision. */
export type Conflict = { status: "reading" | "unread" } | { status: "known"; latestRevision: number }

type Editing = {
  step: "form" | "confirming-withdrawal" | "saved"
  draft: Draft
  /** Whether the member has changed the draft. */
  isTouched?: boolean
  /** Whether the service holds a reflection, as far as the sheet knows. */
  isSaved: boolean
  /** What the next write is based on. */
  expectedRevision: number
  conflict?: Conflict
}

function editingFrom({ revision, reflections: [saved], bareCompletion }: SourceAnswer): Editing {
  const { reflectionText, visibility = "private" } = saved ?? bareCompletion ?? {}
  const answers = { discoveryCode: saved?.discoveryCode, nextStepCode: saved?.nextStepCode }
  const draft = { ...answers, reflectionText: reflectionText ?? "", visibility }
  return { step: "form", draft, isSaved: !!saved, expectedRevision: revision }
}

function worthKeeping(editing: Editing | undefined): Editing | undefined {
  if (editing?.step !== "form" || !editing.isTouched) return undefined
  // A read of the latest state ends with the session, and has to be made anew.
  return editing.conflict?.status === "reading" ? { ...editing, conflict: { status: "unread" } } : editing
}

type EditorOptions = {
  userId: string
  source: ExplorationReflectionSource
  /** Fills the form, once: what the member has chosen outlasts every later read. */
  firstAnswer: SourceAnswer | undefined
  onSaved?: (reflection: ExplorationReflection) => void
  onWithdrawn: () => void
}

/** One opening of the sheet; undefined until its form is filled. */
export function useReflectionEditor({ userId, source, firstAnswer, onSaved, onWithdrawn }: EditorOptions) {
  const cache = useQueryClient()
  const [openedAt] = useState(Date.now)
  const [editing, form] = useUnsent<Editing | undefined>(
    `reflection ${source.sourceType} ${source.sourceId}`,
    undefined,
    { keeps: worthKeeping },
  )
  useLayoutEffect(() => {
    if (!editing && firstAnswer) form.set(editingFrom(firstAnswer))
  })
  const update = (part: Partial<Editing>) => form.set((before) => before && { ...before, ...part })

  function showLatest({ revision, reflections }: SourceAnswer) {
    update({
      step: "form",
      isSaved: reflections.length > 0,
      conflict: { status: "known", latestRevision: revision },
    })
  }

  function readLatest() {
    update({ step: "form", conflict: { status: "reading" } })
    refreshExplorationReflection(cache, userId, source).then(showLatest, () =>
      update({ conflict: { status: "unread" } }),
    )
  }

  const { save, withdraw } = useReflectionWrites(userId, source, {
    form,
    onSaved(reflection) {
      update({ step: "saved", isSaved: true, expectedRevision: reflection.revision })
      onSaved?.(reflection)
    },
    onWithdrawn,
    onConflict: (latest) => (latest ? showLatest(latest) : readLatest()),
  })
  if (!editing) return undefined

  const { step, draft, isSaved, expectedRevision: revision, conflict } = editing
  const { discoveryCode, nextStepCode } = draft
  const isWriting = save.isRunning || withdraw.isRunning
  return {
    step,
    draft,
    isSaved,
    conflict,
    isWriting,
    save,
    withdraw,
    canSave: !!discoveryCode && !!nextStepCode && step === "form" && !conflict && !isWriting,
    change: (part: Partial<Draft>) => update({ draft: { ...draft, ...part }, isTouched: true }),
    goTo: (next: Editing["step"]) => update({ step: next }),
    submit() {
      if (!discoveryCode || !nextStepCode) return
      const elapsedBucket = reflectionElapsedBucket(Date.now() - openedAt)
      save.run({ input: { ...source, ...draft, discoveryCode, nextStepCode, elapsedBucket }, revision })
    },
    submitDelete: () => withdraw.run({ revision }),
    /** The draft stays as it is: the next save replaces what the other side left. */
    resolveConflict() {
      if (conflict?.status !== "known") return readLatest()
      update({ expectedRevision: conflict.latestRevision, conflict: undefined })
      save.clearFailure()
      withdraw.clearFailure()
    },
  }
}

export type ReflectionEditor = NonNullable<ReturnType<typeof useReflectionEditor>>
