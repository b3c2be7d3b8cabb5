/** Mail domains that prove a student; their sub-domains count too. */
export const SCHOOL_MAIL_DOMAINS: readonly string[] = [
  "dod.example",
  "zur.example",
  "gsm.dod.example",
  "sem.zur.example",
]
