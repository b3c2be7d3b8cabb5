/** A table's entry for a key that comes from outside; "constructor" and its like find nothing. */
export const ownValue = <Value>(table: Readonly<Record<string, Value>>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined
