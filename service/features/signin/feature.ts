/*
 * Puts together how people get into the service: endpoints for signing in and out, a control that
 * lists the mail sent so far, and a start message with one member's login. It also erases what
 * sign-in holds on a member who is forgotten.
 */
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { LIN } from "../../members/ids"
import { authEndpoints, forgetTries, signOutEndpoints } from "./authEndpoints"
import { emailCodes, inviteCodes, sentMail, unconfirmedMembers } from "./codes"
import { credentialEndpoints } from "./credentialEndpoints"
import { inviteEndpoints } from "./inviteEndpoints"

const controls = openRouter()

controls.get("/mail", (c) => c.json(sentMail(c.var.community)))

export const signin: Feature = {
  endpoints: [signOutEndpoints, credentialEndpoints],
  visitorEndpoints: [authEndpoints, inviteEndpoints],
  controls,
  startMessage({ members }) {
    const first = members.get(LIN)
    return `Sign in with phone ${first?.phone} and password ${first?.password} (${first?.name}); mailed codes appear here.`
  },
  forgetMember(community, member) {
    forgetTries(community, member)
    unconfirmedMembers(community).delete(member.id)
    // Codes are found by address, not by member id: mailed codes are keyed by it, while invite
    // codes hold it as their value, hence the scan.
    const { email } = member
    return (
      Number(emailCodes(community).delete(email)) +
      deleteWhere(inviteCodes(community), (issuedFor) => issuedFor === email)
    )
  },
}
