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

/** The boxes with a ratio, and the height that `shape` has given to each. */
const shapedBoxes = new WeakMap<HTMLElement, string>()

/** Gives a box the height that its ratio makes of its width, unless its styles name another. */
function shape(box: HTMLElement, width: number) {
  const { style } = box
  if (style.height === shapedBoxes.get(box)) style.height = ""
  const ratio = Number.parseFloat(getComputedStyle(box).getPropertyValue("--aspect-ratio"))
  if (!ratio || String(box.computedStyleMap().get("height")) !== "auto") return
  style.height = `${width / ratio}px`
  shapedBoxes.set(box, style.height)
}

/**
 * `aspect-ratio` came with Chromium 88. Before, the rules and styles that React Native for Web and React write go to a
 * property of our own instead, and the boxes that have it get their heights from here.
 */
function supplyAspectRatio() {
  if (CSS.supports("aspect-ratio", "1") || !("registerProperty" in CSS)) return
  CSS.registerProperty({ name: "--aspect-ratio", syntax: "*", inherits: false })
  let selector = '[style*="--aspect-ratio"]'

  const { insertRule } = CSSStyleSheet.prototype
  CSSStyleSheet.prototype.insertRule = function (rule, index) {
    const [ofClass, ratio] = rule.split("{aspect-ratio:")
    if (ratio === undefined) return insertRule.call(this, rule, index)
    selector += `,${ofClass}`
    return insertRule.call(this, `${ofClass}{--aspect-ratio:${ratio}`, index)
  }
  Object.defineProperty(CSSStyleDeclaration.prototype, "aspectRatio", {
    set(this: CSSStyleDeclaration, ratio: string) {
      this.setProperty("--aspect-ratio", ratio)
    },
  })

  function shapeAll(boxes: HTMLElement[]) {
    const widths = boxes.map((box) => box.offsetWidth)
    boxes.forEach((box, index) => {
      // Without a width it is on a hidden page, which keeps its layout.
      if (widths[index]) shape(box, widths[index])
    })
    changes.takeRecords()
  }
  const sizes = new ResizeObserver((entries) => {
    // Not at once: a box that changes its size while the sizes are reported counts as an endless loop.
    requestAnimationFrame(() => shapeAll(entries.map(({ target }) => target as HTMLElement)))
  })
  const changes = new MutationObserver((records) => {
    const boxes = new Set<HTMLElement>()
    for (const { target, addedNodes } of records) {
      const added = [...addedNodes].filter((node) => node instanceof HTMLElement)
      const inside = added.flatMap((node) => [...node.querySelectorAll<HTMLElement>(selector)])
      for (const node of [target as HTMLElement, ...added, ...inside]) {
        if (shapedBoxes.has(node) || node.matches?.(selector)) boxes.add(node)
      }
    }
    for (const box of boxes) {
      if (shapedBoxes.has(box)) continue
      shapedBoxes.set(box, "")
      sizes.observe(box)
    }
    if (boxes.size) shapeAll([...boxes])
  })
  changes.observe(document, { subtree: true, childList: true, attributeFilter: ["class", "style"] })
}

/** A phone's web view may be as old as Chromium 80. These came later, and the app or its libraries call them. */
export function supplyMissingBuiltIns(): void {
  supply(Object, { hasOwn: (owner: object, key: PropertyKey) => isOwn.call(owner, key) })
  supply(Array.prototype, { at, findLast, findLastIndex })
  supply(String.prototype, { at, replaceAll })
  supply(crypto, { randomUUID })
  supplyStorage("localStorage")
  supplyStorage("sessionStorage")
  supplyAspectRatio()
}
