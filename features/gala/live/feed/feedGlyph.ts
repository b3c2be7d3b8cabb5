import { ownValue } from "@/core/ownValue"

const GLYPHS = { aboard: "登", petal: "瓣", coffee: "约", auction: "贝", outcome: "成" }

/** The character in the badge of a feed entry; none for an unknown kind. */
export const feedGlyph = (kind: string): string => ownValue(GLYPHS, kind) ?? ""
