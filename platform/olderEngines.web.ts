function supply(owner: object, builtIns: object) {
  for (const [name, value] of Object.entries(builtIns)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true })
  }
}

function at(this: ArrayLike<unknown>, index: number) {
  const whole = Math.trunc(index) || 0
  return this[whole < 0 ? this.length + whole : whole]
}

type Matches = (item: unknown, index: number, list: unknown[]) => unknown

function findLastIndex(this: unknown[], matches: Matches) {
  let index = this.length - 1
  while (index >= 0 && !matches(this[index], index, this)) index--
  return index
}

function findLast(this: unknown[], matches: Matches) {
  return this[findLastIndex.call(this, matches)]
}

function replaceAll(this: string, search: string | RegExp, replacement: string) {
  const pattern =
    search instanceof RegExp ? search : new RegExp(search.replace(/[$()*+.?[\\\]^{|}]/g, "\\$&"), "g")
  return this.replace(pattern, replacement)
}

function randomUUID() {
  const nibbles = crypto.getRandomValues(new Uint8Array(36))
  return "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx".replace(/[xy]/g, (sign, place) => {
    const nibble = (nibbles[place] ?? 0) % 16
    return (sign === "x" ? nibble : 8 + (nibble % 4)).toString(16)
  })
}

const isOwn = Object.prototype.hasOwnProperty

function createMemoryStorage(): Storage {
  const items = new Map<string, string>()
  return {
    get length() {
      return items.size
    },
    key: (index) => [...items.keys()][index] ?? null,
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, String(value)),
    removeItem: (key) => void items.delete(key),
    clear: () => items.clear(),
  }
}

/** A browser that forbids its pages to store anything throws as soon as one looks at the storage. */
function supplyStorage(name: "localStorage" | "sessionStorage") {
  try {
    window[name].getItem("")
  } catch {
    Object.defineProperty(window, name, { value: createMemoryStorage() })
  }
}

/** A phone's web view may be as old as Chromium 80. These came later, and the app or its libraries call them. */
export function supplyMissingBuiltIns(): void {
  supply(Object, { hasOwn: (owner: object, key: PropertyKey) => isOwn.call(owner, key) })
  supply(Array.prototype, { at, findLast, findLastIndex })
  supply(String.prototype, { at, replaceAll })
  supply(crypto, { randomUUID })
  supplyStorage("localStorage")
  supplyStorage("sessionStorage")
}
