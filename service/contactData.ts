const CONTACT_PATTERNS = [
  // A mobile number, also with spaces or dashes in it.
  /(?<!\d)(?:\+?86[\s-]?)?1(?:[\s-]?\d){10}(?!\d)/,
  /[\w.+-]+@[\w-]+\.[a-z]{2,}/i,
  /https?:\/\/|\bwww\.|\b[\w-]+\.(?:com|cn|net|org)\b/i,
  /(?:微信|薇信|\b(?:wechat|vx|wx|qq))\s*号?\s*[:：是]?\s*[\w-]{5,}/i,
]

/** Whether a text has a phone number, a mail address, a messenger's id or a link: an anonymous one must not. */
export const holdsContactData = (text: string) =>
  CONTACT_PATTERNS.some((pattern) => pattern.test(text.normalize("NFKC")))
