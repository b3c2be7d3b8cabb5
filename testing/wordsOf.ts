import type { screen } from "@testing-library/react-native"

type Drawn = ReturnType<typeof screen.getByText>

/** The words of a text as a member reads them. Its `props.children` may be pieces: some blanks are drawn by themselves. */
export const wordsOf = ({ children }: Drawn): string =>
  children.map((child) => (typeof child === "string" ? child : wordsOf(child))).join("")
