/** A route parameter that counts only when the address names it once. */
export const singleParameter = (value: string | string[] | undefined): string | undefined =>
  typeof value === "string" ? value : undefined
