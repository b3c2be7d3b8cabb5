/*
 * Works out from a member's own profile whether others can find them and which steps are still
 * open. Visibility and the list of steps are separate: just the portrait and the basics decide the
 * first, while bio, tags and picture are merely suggested. A visible member can therefore still
 * have missing items.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { isPicture } from "../avatarValue"
import type { Href } from "../navigation"
import { isSelfDiscoverable } from "../selfDiscoverable"
import type { TextPair } from "../texts/pairs"

const ENOUGH_TAGS = 5
const ENOUGH_PORTRAIT_PCT = 80
const BIO_MIN_LENGTH = 8
/** How a bio begins that was never written. */
const BIO_TO_COME = "还没填"

/** What of the own profile decides whether the member is found. */
export type StandingFields = Pick<
  ProfileView,
  "name" | "avatarUrl" | "company" | "role" | "bio" | "tags" | "probeTags" | "portraitPct"
>

/**
 * `label` holds both languages, Chinese first; `href` leads to the page where the item can be
 * completed.
 */
export type MissingItem = { label: TextPair; href: Href }

/** Whether the others can find the member, and what is still missing for it. */
export function ownStanding(profile: StandingFields | undefined) {
  // A missing profile counts as an empty one: 0 percent, no tags, no bio.
  const portraitPct = profile?.portraitPct ?? 0
  const tagCount = profile?.tags.length ?? 0
  const bio = profile?.bio.trim() ?? ""
  const isDiscoverable = isSelfDiscoverable(profile)
  const hasPortrait = portraitPct >= ENOUGH_PORTRAIT_PCT

  const items: Array<MissingItem & { isDone: boolean }> = [
    {
      label: ["填基础名片", "Complete basics"],
      href: "/card-edit?section=basics",
      isDone: isDiscoverable,
    },
    {
      label: ["写一句 bio", "Write a bio"],
      href: "/bio-edit",
      isDone: bio.length >= BIO_MIN_LENGTH && !bio.startsWith(BIO_TO_COME),
    },
    {
      label: [`标签 ${tagCount}/${ENOUGH_TAGS}`, `Tags ${tagCount}/${ENOUGH_TAGS}`],
      href: "/card-edit?section=tags",
      isDone: tagCount >= ENOUGH_TAGS,
    },
    {
      label: ["真实头像", "Real photo"],
      href: "/card-edit?section=avatar",
      isDone: isPicture(profile?.avatarUrl ?? ""),
    },
    {
      label: [`画像 ${portraitPct}%`, `Profile ${portraitPct}%`],
      href: "/(auth)/profile-burst",
      isDone: hasPortrait,
    },
  ]
  // Keeps the order in which the items are written above.
  const missing: MissingItem[] = items.filter(({ isDone }) => !isDone)
  return { isVisible: hasPortrait && isDiscoverable, portraitPct, missing }
}
