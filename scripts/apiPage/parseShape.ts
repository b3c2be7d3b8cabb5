/*
 * Cuts the text into tokens and takes them from the front of one shared array, with a function for
 * each level of binding: a union is made of lists, a list of a single shape, and a single shape
 * may hold unions again. Text that ends early closes whatever is open instead of throwing.
 */
import type { Field, Shape } from "./shape"

const TOKENS = /"(?:[^"\\]|\\.)*"|[\w.-]+|[^\s\w]/g

/** Reads a shape as the page writes it, without its comments. */
export function parseShape(text: string): Shape {
  const tokens = text.replace(/^\s*\/\/.*$/gm, "").match(TOKENS) ?? []
  const next = () => tokens.shift() ?? ""
  const skip = (token: string) => tokens[0] === token && !!tokens.shift()

  function union(): Shape {
    skip("|")
    const first = list()
    const among = [first]
    while (skip("|")) among.push(list())
    return among.length > 1 ? { kind: "union", among } : first
  }

  function list(): Shape {
    let shape = single()
    // Brackets bind closer than `|`: `"a" | string[][]` is a union whose second member is a list
    // of lists.
    while (tokens[0] === "[" && tokens[1] === "]") {
      tokens.splice(0, 2)
      shape = { kind: "list", item: shape }
    }
    return shape
  }

  function single(): Shape {
    if (skip("{")) return record()
    if (skip("(")) {
      const shape = union()
      skip(")")
      return shape
    }
    if (!skip("[")) return { kind: "plain", text: next() }
    const items: Shape[] = []
    while (tokens.length > 0 && !skip("]")) {
      items.push(union())
      skip(",")
    }
    return { kind: "tuple", items }
  }

  function record(): Shape {
    const fields: Field[] = []
    let others: Shape | undefined
    while (tokens.length > 0 && !skip("}")) {
      if (skip("[")) {
        // Five tokens go at once, so that the shape of the values comes next.
        tokens.splice(0, "name : string ] :".split(" ").length)
        others = union()
      } else {
        const name = next().replace(/^"|"$/g, "")
        const isOptional = skip("?")
        skip(":")
        fields.push({ name, isOptional, shape: union(), comment: "" })
      }
      skip(";")
    }
    return { kind: "record", fields, others }
  }

  return union()
}
