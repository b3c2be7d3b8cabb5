import type { ServiceControls } from "./controls"

/** Somebody who has just confirmed their school's mail address and done nothing else. Answers their id. */
export async function registerMember(service: ServiceControls, email = "new@zur.example"): Promise<string> {
  const signIn = (step: object) =>
    fetch(`${service.url}/api/auth/rivuru`, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify({ email, ...step }),
    })
  await signIn({ method: "email-send" })
  const code = (await service.mail()).findLast(({ to }) => to === email)?.code
  const { userId } = await (await signIn({ method: "email-verify", code })).json()
  if (!userId) throw new Error(`${email} could not register.`)
  return userId
}
