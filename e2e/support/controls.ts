import { expect } from "@playwright/test"
import type { AuthUser } from "@/core/session/records"
import type { issueToken } from "../../service/community"
import type { DeletionStage } from "../../service/features/account/deletions"
import type { ReplyStep } from "../../service/features/chat/replySteps"
import type { Mail } from "../../service/features/signin/codes"
import type { Fault } from "../../service/http/faults"
import type { LoggedRequest } from "../../service/http/requestLog"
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

  const token = (memberId: string) => call<ReturnType<typeof issueToken>>("POST", "token", { memberId })

  return {
    url,
    token,
    /** Any call below /__service/, such as one that a feature adds. */
    call,
    /** Fresh data from these scenes; without any, the members and nothing else. */
    reset: (...scenes: string[]) => call("POST", "reset", { scene: scenes.length ? scenes : "quiet" }),
    /** The same on a fixed day, from which the scenes' records are dated too. */
    resetAt: (now: string, scene: string) => call("POST", "reset", { scene, now }),
    /** Sets the service's clock, and with it `Date` in every page that is loaded afterwards. */
    setClock: (now: string | number) => call("POST", "clock", { now }),
    members: () => call<MadeUpMember[]>("GET", "members"),
    mail: () => call<Mail[]>("GET", "mail"),
    endToken: (ended: string) => call("DELETE", "token", { token: ended }),
    /** What the next request to the path gets in place of its answer, or the next few. */
    fail: (fault: Omit<Fault, "times"> & { times?: number }) => call("POST", "faults", fault),
    /** Lets the requests go that a fault with `isHeld` keeps waiting, and drops the faults that are not used up. */
    endFaults: () => call("DELETE", "faults"),
    /** Until these members' apps hear realtime events. An app that begins to listen reads its lists once more. */
    untilListening: (...memberIds: string[]) =>
      expect.poll(() => call("GET", "listeners")).toEqual(expect.arrayContaining(memberIds)),
    /** Sends a realtime event to the member's open apps. */
    event: (memberId: string, event: string, data?: unknown) =>
      call("POST", "event", { memberId, event, data }),
    /** Moves every account deletion so far to a stage. */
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
