import { createHmac, randomBytes } from "node:crypto"

const SECRET = randomBytes(32)

/** Five fields joined by "~": the tag, the question, the sharer, the time of the answer and a signature. */
export function shareToken(probeId: string, memberId: string, answeredAt: number): string {
  const signed = ["p1", probeId, memberId, answeredAt].join("~")
  return `${signed}~${createHmac("sha256", SECRET).update(signed).digest("base64url").slice(0, 16)}`
}

/** Where a poster's QR code leads: the public page on the origin that was asked. */
export function shareQr(requestUrl: string, probeId: string, memberId: string, answeredAt: number) {
  const token = shareToken(probeId, memberId, answeredAt)
  const url = new URL(`/web/probe-answer?${new URLSearchParams({ t: token })}`, requestUrl).href
  return { pending: false, token, url }
}
