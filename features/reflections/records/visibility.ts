/** Who may see a reflection or a deed's check-in, in the order in which it is offered. */
export const VISIBILITY_OPTIONS = [
  { value: "private", label: "只自己看", hint: "这条回声只在你的记录里" },
  { value: "anon", label: "匿名可见", hint: "展示内容时不带你的名字" },
  { value: "named", label: "署名可见", hint: "展示内容时带上你的名字" },
] as const

export type Visibility = (typeof VISIBILITY_OPTIONS)[number]["value"]
