/**
 * What was typed or pasted for a number or a code: a Chinese keyboard may write "１２３", and a copied code
 * comes with blanks. Give it to a field as `takes`: in `onChangeText` it comes after the field's limit, which
 * cuts digits off.
 */
export const typedNumber = (typed: string): string => typed.normalize("NFKC").replace(/\s/g, "")

/** The same for a mobile number, such as "+86 138-0000-0000". */
export const mobileDigits = (typed: string): string =>
  typedNumber(typed)
    .replace(/\D/g, "")
    .replace(/^(00)?86/, "")
    .slice(0, 11)
