/*
 * Shows a signed-in member, once the gate is open, the pending and the saved section and the one
 * sheet that both share. Pressing an entry in either section stores it as the request, which opens
 * the sheet. Closing only turns `isOpen` off, so the request still tells which entry gets the
 * focus back.
 */
import { useRef, useState } from "react"
import type { View } from "react-native"
import { useUser } from "@/core/session/InviteAuthProvider"
import { ExplorationReflectionSheet } from "./ExplorationReflectionSheet"
import type { EchoSectionProps } from "./panel/EchoPanel"
import { PendingSection } from "./panel/PendingSection"
import { SavedSection } from "./panel/SavedSection"
import { type ExplorationReflectionSource, reflectionSourceKey } from "./records/reflectionRecords"
import { useExplorationReflectionEnabled } from "./useExplorationReflectionEnabled"

/** Heads the inbox: the experiences on which a reflection is due, and the reflections that are saved. */
export function PendingExplorationReflectionsPanel() {
  const { user } = useUser()
  const isEnabled = useExplorationReflectionEnabled({ isNeeded: !!user })
  // The key starts the sections afresh for another member, so that no request carries over from
  // one to the next.
  return isEnabled && user && <Sections key={user.id} userId={user.id} />
}

type Request = { source: ExplorationReflectionSource; label: string; isOpen: boolean }

function Sections({ userId }: { userId: string }) {
  // Outlasts its sheet: a write moves the source to the other section, and the focus returns to it there.
  const [request, setRequest] = useState<Request>()
  const returnFocusRef = useRef<View>(null)
  const requestedKey = request && reflectionSourceKey(request.source)

  const section: EchoSectionProps = {
    userId,
    // Sections may pass their whole entry; only the two fields that identify the source are kept.
    onOpen: ({ sourceType, sourceId }, label) =>
      setRequest({ source: { sourceType, sourceId }, label, isOpen: true }),
    // Compared by key, because the same source is a different object in each list.
    refOf: (source) => (reflectionSourceKey(source) === requestedKey ? returnFocusRef : undefined),
  }
  return (
    <>
      <PendingSection {...section} />
      <SavedSection {...section} />
      {request && (
        <ExplorationReflectionSheet
          visible={request.isOpen}
          source={request.source}
          contextLabel={request.label}
          onClose={() => setRequest({ ...request, isOpen: false })}
          returnFocusRef={returnFocusRef}
        />
      )}
    </>
  )
}
