const RESEND_AFTER_MS = 60_000

export type SchoolMail = {
  readonly address: string
  readonly code: string
  readonly isCodeShown: boolean
  /** The mailbox to which the last code went. */
  readonly sentTo: string
  /** When another code can be sent, in milliseconds. */
  readonly canResendAt: number
}

export const NO_CODE_SENT: SchoolMail = {
  address: "",
  code: "",
  isCodeShown: false,
  sentTo: "",
  canResendAt: 0,
}

export const mailboxOf = (address: string) => address.trim().toLowerCase()

/** Another mailbox needs a code of its own, and needn't wait for it. */
export const withAddress = (mail: SchoolMail, address: string): SchoolMail => ({
  ...mail,
  address,
  code: "",
  isCodeShown: false,
  canResendAt: mailboxOf(address) === mail.sentTo ? mail.canResendAt : 0,
})

/** The code for an address that was edited while it was being sent is of no use any more. */
export function withCodeSentTo(mail: SchoolMail, address: string, sentAt: number): SchoolMail {
  const sentTo = mailboxOf(address)
  if (mailboxOf(mail.address) !== sentTo) return mail
  return { ...mail, isCodeShown: true, sentTo, canResendAt: sentAt + RESEND_AFTER_MS }
}
