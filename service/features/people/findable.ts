import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { visibleTo } from "../safety/blocks"

/** The others whom a member can come upon: who has yet to write a card is told that nobody does. */
export const findableBy = (viewer: Member, community: Community): Member[] =>
  visibleTo(viewer, community).filter((member) => member.id !== viewer.id && isSelfDiscoverable(member))

/** The words of a search, of which each counts by itself. "2025 级" is one. */
export const wordsSought = (text: string): string[] =>
  text.toLowerCase().replace(/\s+级/g, "级").split(/\s+/).filter(Boolean)

/** "2025 · 硕士" as "2025级 · 硕士", which "2025", "25级" and "2025级" all find. */
export const gradeSought = ({ grade }: Member) => grade.replace(/^\d{4}/, "$&级")
