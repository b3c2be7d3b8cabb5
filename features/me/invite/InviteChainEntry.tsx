/*
 * Shows up to two facts from the invite chain: who invited the member, and how many the member has
 * invited, with tags for the first of them. It renders nothing until the chain is read, and
 * nothing when both facts are absent.
 */
import { inviteChainQuery } from "@/core/queries/inviteChain"
import { ChipRow } from "@/ui/ChipRow"
import { localizedSchoolLabel } from "@/ui/person"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { joinSetFacts } from "../dossier/identity"
import { useTabQuery } from "../home/useTabQuery"
import { Entry } from "../parts/MeSection"

/**
 * With 11 invited and at least eight listed, eight tags are followed by "+3". The surplus is
 * counted from `totalInvited`, not from the length of the list.
 */
const MOST_NAMED = 8

/**
 * `invitedYou` and `retained` open with their own spacing because each directly follows a bold run
 * within one line of text.
 */
const TEXTS = {
  inviter: ["一位校友", "An alum"],
  invitee: ["同学", "Alum"],
  invitedYou: [" 把你带上船", " invited you aboard"],
  brought: [(n: number) => `你带上船 ${n} 位`, (n: number) => `You brought ${n} aboard`],
  retained: [(n: number) => `\u3000其中 ${n} 位真的用起来了`, (n: number) => ` · ${n} became active`],
} as const

/** Who brought the member aboard, and whom the member has brought. */
export function InviteChainEntry() {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { data: chain } = useTabQuery(inviteChainQuery())
  if (!chain || !(chain.invitedBy || chain.totalInvited > 0)) return null
  const { invitedBy, totalInvited, retainedCount, invitedUsers } = chain
  // A school without a label is passed on as an empty string, since the join is given strings
  // only.
  const withSchool = (name: string, school: string) =>
    joinSetFacts(name, localizedSchoolLabel(school, language) ?? "")

  return (
    <Entry>
      {invitedBy && (
        <Text variant="small" tone="soft">
          <Text bold>{withSchool(invitedBy.name || t.inviter, invitedBy.school)}</Text>
          {t.invitedYou}
        </Text>
      )}
      {totalInvited > 0 && (
        <>
          <Text variant="small" tone="soft">
            <Text bold>{t.brought(totalInvited)}</Text>
            {retainedCount > 0 && (
              <Text variant="caption" tone="dim">
                {t.retained(retainedCount)}
              </Text>
            )}
          </Text>
          <ChipRow>
            {invitedUsers.slice(0, MOST_NAMED).map(({ id, name, school, retained }) => (
              <Tag
                key={id}
                tone={retained ? "success" : "dim"}
                label={withSchool(name || t.invitee, school)}
              />
            ))}
            {totalInvited > MOST_NAMED && <Tag tone="dim" label={`+${totalInvited - MOST_NAMED}`} />}
          </ChipRow>
        </>
      )}
    </Entry>
  )
}
