const RESEND_AFTER_SECONDS = 60

export type SchoolMail = {
  readonly address: string
  readonly code: string
  readonly isCodeShown: boolean
  /** The mailbox to which the last code went. */
  readonly sentTo: string
  /** Until another code can be sent. */
  readonly secondsLeft: number
}

export const NO_CODE_SENT: SchoolMail = {
  address: "",
  code: "",
  isCodeShown: false,
  sentTo: "",
  secondsLeft: 0,
}

const mailboxOf = (address: string) => address.trim().toLowerCase()

/** Another mailbox needs a code of its own, and needn't wait for it. */
export const withAddress = (mail: SchoolMail, address: string): SchoolMail => ({
  ...mail,
  address,
  code: "",
  isCodeShown: false,
  secondsLeft: mailboxOf(address) === mail.sentTo ? mail.secondsLeft : 0,
})

/** The code for an address that was edited while it was being sent is of no use any more. */
export function withCodeSentTo(mail: SchoolMail, address: string): SchoolMail {
  const sentTo = mailboxOf(address)
  if (mailboxOf(mail.address) !== sentTo) return mail
  return { ...mail, isCodeShown: true, sentTo, secondsLeft: RESEND_AFTER_SECONDS }
}

export const afterOneSecond = (mail: SchoolMail): SchoolMail => ({
  ...mail,
  secondsLeft: Math.max(0, mail.secondsLeft - 1),
})
