const DIGITS = "0123456789bcdefghjkmnpqrstuvwxyz"
const BITS_A_DIGIT = 5
const LENGTH = 5

/** The geohash of five characters in which a position lies: a cell of about 5 km square. */
export function cellOf({ lat, lng }: { lat: number; lng: number }): string {
  const across = { value: lng, low: -180, high: 180 }
  const up = { value: lat, low: -90, high: 90 }
  let bits = 0
  for (let place = 0; place < LENGTH * BITS_A_DIGIT; place++) {
    const axis = place % 2 === 0 ? across : up
    const middle = (axis.low + axis.high) / 2
    const isAbove = axis.value >= middle
    axis[isAbove ? "low" : "high"] = middle
    bits = bits * 2 + Number(isAbove)
  }
  const digits = [...bits.toString(DIGITS.length).padStart(LENGTH, "0")]
  return digits.map((digit) => DIGITS[Number.parseInt(digit, DIGITS.length)]).join("")
}
