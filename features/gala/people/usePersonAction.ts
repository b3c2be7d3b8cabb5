import { useState } from "react"
import { useWrite } from "@/ui/useWrite"

type Outcome = { ok: boolean; msg?: string }

/** `input` is what the action was run with: whether to accept or decline, say, and which invitation. */
export type PersonActionState<Input> = { input: Input } & (
  | { kind: "busy" | "done"; msg?: undefined }
  | { kind: "error"; msg: string }
)

type PersonAction<Input> = {
  /** One of the page's actions. A rejection counts as a failure without words. */
  send: (input: Input) => Promise<Outcome>
  /** The section's own words, for a failure that brings none. */
  failed: string
}

/** An action whose progress is kept per person: it runs once at a time for each, and for several side by side. */
export function usePersonAction<Input extends { ticketId: string }>({ send, failed }: PersonAction<Input>) {
  const [ended, setEnded] = useState<ReadonlyMap<string, Outcome & { input: Input }>>(new Map())
  const { run, underWay } = useWrite({
    send: (input: Input) => send(input).catch((): Outcome => ({ ok: false })),
    laneOf: ({ ticketId }) => ticketId,
    onDoneHere: ({ ok, msg }, input) =>
      setEnded((all) => new Map(all).set(input.ticketId, { ok, msg, input })),
    failed,
  })

  /** Undefined before the first run. The last ending stays until the next run; whether it still holds is the caller's to say. */
  function stateOf(ticketId: string): PersonActionState<Input> | undefined {
    const running = underWay.find((input) => input.ticketId === ticketId)
    if (running) return { kind: "busy", input: running }
    const last = ended.get(ticketId)
    if (!last) return undefined
    return last.ok
      ? { kind: "done", input: last.input }
      : { kind: "error", input: last.input, msg: last.msg || failed }
  }

  return { run, stateOf }
}
