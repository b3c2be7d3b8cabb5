import type { AuthUser } from "@/core/session/records"
import type { Fault, LoggedRequest, Mail, ReplyStep, signIn } from "../../service/community"
import type { DeletionStage } from "../../service/deletions"
import type { Member } from "../../service/members/member"

type MadeUpMember = Pick<Member, "id" | "name" | "email" | "phone" | "password" | "school" | "last4">

export type ServiceControls = ReturnType<typeof createControls>

/** Steers the local service from a test. */
export function createControls(url: string) {
  async function call<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
    const response = await fetch(`${url}/__service/${path}`, {
      method,
      headers: { "Content-Type": "application/json" },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`)
    return (await response.json()) as Answer
  }

  const token = (memberId: string) => call<ReturnType<typeof signIn>>("POST", "token", { memberId })

  return {
    url,
    token,
    reset: (scene?: string) => call("POST", "reset", { scene }),
    members: () => call<MadeUpMember[]>("GET", "members"),
    mail: () => call<Mail[]>("GET", "mail"),
    endToken: (ended: string) => call("DELETE", "token", { token: ended }),
    /** What the next request to the path gets in place of the truth, or the next few. */
    fail: (fault: Omit<Fault, "times"> & { times?: number }) => call("POST", "faults", fault),
    /** Tells the member's open apps of a change. */
    event: (memberId: string, event: string, data?: unknown) =>
      call("POST", "event", { memberId, event, data }),
    /** Takes every deletion of an account so far to a stage. */
    moveDeletions: (stage: DeletionStage) => call("POST", "deletions", { stage }),
    /** What the assistant's next reply does, step by step. */
    script: (...steps: ReplyStep[]) => call("POST", "chat", { steps }),
    requests: (path: string, method?: string) =>
      call<LoggedRequest[]>("GET", `log?path=${encodeURIComponent(path)}`).then((seen) =>
        method ? seen.filter((request) => request.method === method) : seen,
      ),
    /** The browser's records of a member who has signed in before. */
    async sessionRecords(memberId: string): Promise<Record<string, string>> {
      const { userId, name, email, school, token: bearer } = await token(memberId)
      const user: AuthUser = { id: userId, name, email, school }
      return { kq_ss_kq_session_auth_v2: JSON.stringify({ v: 2, token: bearer, user }) }
    },
  }
}
