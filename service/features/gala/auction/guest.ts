import type { Context } from "hono"
import { refusal, type ServiceEnv } from "../../../http/context"
import { ticketOf } from "../tickets"

/** The member behind a request with their ticket. The refusals carry the codes by which the auction words them. */
export function requireGuest(c: Context<ServiceEnv>) {
  const { community, member } = c.var
  if (!member) throw refusal(401, "登录掉了，请重新上船", { err: "unauthenticated" })
  const guest = ticketOf(community, member.id)
  if (!guest) throw refusal(403, "先去墙上点亮你自己的名字", { err: "no_ticket" })
  return { community, member, guest }
}
