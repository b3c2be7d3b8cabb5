import type { RelaySource } from "@/core/relaySources"
import type { CourseRelayHandoff } from "@/shell/links/courseRelay"
import { Sheet } from "@/ui/Sheet"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import type { ContextRelayOption } from "./contextRelayOption"
import { RELAY_SOURCE_TEXTS } from "./sheet/contractTexts"
import { RelaySteps } from "./sheet/RelaySteps"
import { useEntrySession } from "./sheet/useEntrySession"
import { useRelayGate } from "./sheet/useRelayGate"

export type ContextRelaySheetProps = {
  visible: boolean
  source: RelaySource | null
  /** Previewed at once; without one the member picks from the service's options. */
  initialOption?: ContextRelayOption | null
  /** Counts only when it is one of the source's goals. */
  initialGoal?: string | null
  /** Ties a course relay to the planner's page that the member came from. */
  courseHandoff?: CourseRelayHandoff | null
  onClose: () => void
}

/** Turns an activity, course or community into an intent to meet somebody, published only by an explicit press. */
export function ContextRelaySheet({ visible, source, ...props }: ContextRelaySheetProps) {
  return visible && source ? <OpenRelaySheet key={source} source={source} {...props} /> : null
}

type OpenRelaySheetProps = Omit<ContextRelaySheetProps, "visible"> & { source: RelaySource }

function OpenRelaySheet({ source, initialOption, initialGoal, courseHandoff, onClose }: OpenRelaySheetProps) {
  const { title } = useOwnTexts(RELAY_SOURCE_TEXTS)[source]
  const [language] = useLocale()
  const session = useEntrySession(source)
  const gate = useRelayGate(source)
  // The steps begin anew with any of these; the session and the gate last as long as the sheet.
  const start = [initialOption?.itemId, initialGoal, courseHandoff?.id, language].join(" ")
  return (
    <Sheet label={title} onClose={onClose}>
      <RelaySteps
        key={start}
        source={source}
        initialItemId={initialOption?.itemId}
        initialGoal={initialGoal}
        courseHandoff={courseHandoff ?? undefined}
        session={session}
        gate={gate}
        onClose={onClose}
      />
    </Sheet>
  )
}
