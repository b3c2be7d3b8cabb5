import type { AuthUser } from "@/core/session/records"

export type SeenRequest = {
  at: number
  method: string
  path: string
  headers: Record<string, string>
  body: string
}

type Fault = {
  method?: string
  path: string
  times?: number
  delayMs?: number
  status?: number
  body?: unknown
  drop?: "before" | "after"
}

/** What the assistant's next reply does, step by step. */
export type ReplyStep = { text?: string; people?: unknown[]; raw?: string; waitMs?: number; cut?: true }

type MadeUpMember = {
  id: string
  name: string
  email: string
  phone: string
  password: string
  last4: string
}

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

  const token = (memberId: string) =>
    call<{ token: string; userId: string; name: string; email: string; school: string }>("POST", "token", {
      memberId,
    })

  return {
    url,
    token,
    reset: (scene?: string) => call("POST", "reset", { scene }),
    members: () => call<MadeUpMember[]>("GET", "members"),
    mail: () => call<Array<{ to: string; code: string }>>("GET", "mail"),
    endToken: (ended: string) => call("DELETE", "token", { token: ended }),
    fail: (fault: Fault) => call("POST", "faults", fault),
    /** Tells the member's open apps of a change. */
    event: (memberId: string, event: string, data?: unknown) =>
      call("POST", "event", { memberId, event, data }),
    /** Takes every deletion of an account so far to a stage. */
    moveDeletions: (stage: "pending" | "delayed" | "action_required" | "completed") =>
      call("POST", "deletions", { stage }),
    script: (...steps: ReplyStep[]) => call("POST", "chat", { steps }),
    requests: (path: string, method?: string) =>
      call<SeenRequest[]>("GET", `log?path=${encodeURIComponent(path)}`).then((seen) =>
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
