// For choices that look random and are the same on every device. Both read UTF-16 units, and neither keeps a secret.

export function hashStr(text: string, start = 0): number {
  let hash = start
  for (let index = 0; index < text.length; index++) hash = (hash * 31 + text.charCodeAt(index)) >>> 0
  return hash
}

/** The option that always belongs to this seed. */
export const pickBySeed = <Option>(options: readonly [Option, ...Option[]], seed: string): Option =>
  options[hashStr(seed) % options.length] ?? options[0]

const FNV_OFFSET_BASIS = 2_166_136_261
const FNV_PRIME = 16_777_619

/** 32-bit FNV-1a, which sends similar texts far apart. */
export function fnv1a(text: string): number {
  let hash = FNV_OFFSET_BASIS
  for (let index = 0; index < text.length; index++) hash = Math.imul(hash ^ text.charCodeAt(index), FNV_PRIME)
  return hash >>> 0
}
