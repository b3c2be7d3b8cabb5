import * as v from "valibot"
import { parseJson } from "@/core/json"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { PAGE_KEYS } from "@/core/stores/keys"
import { useUnsent } from "@/ui/useUnsent"
import { pageRecord } from "../../records/pageRecord"

const stored = pageRecord(PAGE_KEYS.galaMessageDraft)
const DraftSchema = v.object({ text: v.string(), memberId: v.optional(v.string()) })

/** A visitor's draft goes to whoever signs in; a member's to nobody else, since the wall promises to hide its writer. */
function readDraft(memberId: string | undefined): string {
  const draft = parseJson(stored.read())
  if (!v.is(DraftSchema, draft)) return ""
  return draft.memberId === undefined || draft.memberId === memberId ? draft.text : ""
}

/** What is being written for the wall. A rehearsal begins with its `sample`, and leaves the stored draft alone. */
export function useMessageDraft(sample: string | undefined) {
  const memberId = useAuth().user?.id
  const [draft, form] = useUnsent(
    sample === undefined ? "gala message" : "gala sample message",
    () => sample ?? readDraft(memberId),
  )
  function write(text: string): void {
    form.set(text)
    if (sample === undefined) stored.write(JSON.stringify({ text, memberId }))
  }
  return { draft, write, form }
}
