import type { ProfileView } from "@/core/queries/ownProfile"
import { displayEmail } from "@/core/session/displayEmail"
import type { AuthUser } from "@/core/session/records"
import { schoolOfEmail } from "@/core/session/schoolOfEmail"

const NOT_SET = "—"

export const isSet = (text: string | undefined): text is string => !!text?.trim() && text !== NOT_SET

/** Those of the parts that say something, in one line. */
export const joinSetFacts = (...parts: (string | undefined)[]) =>
  parts
    .filter(isSet)
    .map((part) => part.trim())
    .join(" · ")

/** Who the member is: by their profile, and where that is silent or missing, by their account. */
export function dossierIdentityOf(
  user: Pick<AuthUser, "name" | "email">,
  profile?: Pick<ProfileView, "name" | "school">,
) {
  const email = displayEmail(user.email)
  return {
    email,
    name: profile?.name || user.name || email.split("@")[0] || NOT_SET,
    school: (isSet(profile?.school) ? profile.school : schoolOfEmail(email)) ?? NOT_SET,
  }
}
