import { useState } from "react"
import { failureText } from "@/core/failureText"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import { dmListQuery } from "@/core/queries/dmList"
import { useWrite } from "@/ui/useWrite"
import { wallErrorCopy } from "../request/errorCopy"

/** `input` is what the action was run with: whether to accept or decline, say, and which invitation. */
export type PersonActionState<Input> = { input: Input } & (
  | { kind: "busy" | "done"; msg?: undefined }
  | { kind: "error"; msg: string }
)

type PersonAction<Input> = {
  /** One of the page's actions, which throws for a failure. */
  send: (input: Input) => Promise<unknown>
  /** The section's own words, for a failure that has none. */
  failed: string
}

/** An action whose progress is kept per person: it runs once at a time for each, and for several side by side. */
export function usePersonAction<Input extends { ticketId: string }>({ send, failed }: PersonAction<Input>) {
  const [ended, setEnded] = useState<ReadonlyMap<string, PersonActionState<Input>>>(new Map())
  const end = (state: PersonActionState<Input>) =>
    setEnded((all) => new Map(all).set(state.input.ticketId, state))
  const { run, underWay } = useWrite({
    send,
    laneOf: ({ ticketId }) => ticketId,
    // They show in the app's inbox and conversations too.
    refreshes: [...CHANGED_BY_INVITATION, dmListQuery()],
    refreshesOnFailure: true,
    onDoneHere: (_, input) => end({ kind: "done", input }),
    onFailed: (error, input) =>
      end({ kind: "error", input, msg: failureText(error, wallErrorCopy(error, failed)) }),
    failed: () => undefined,
  })

  /** Undefined before the first run. The last ending stays until the next run; whether it still holds is the caller's to say. */
  function stateOf(ticketId: string): PersonActionState<Input> | undefined {
    const running = underWay.find((input) => input.ticketId === ticketId)
    return running ? { kind: "busy", input: running } : ended.get(ticketId)
  }

  return { run, stateOf }
}
