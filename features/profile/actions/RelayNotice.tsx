/*
 * Shows a panel about the relay's item, chosen by the kind of the presentation.
 */
import { cleanLine } from "@/shell/links/address"
import { VEXO_BRAND } from "@/shell/links/brand"
import { Text } from "@/ui/Text"
import { ProfileSection } from "../card/ProfileSection"
import type { MeetupOffer } from "./meetupOffer"

/**
 * The title comes from the address, so it is cleaned and cut before display; if nothing is left,
 * the notice's untitled words take its place.
 */
const TITLE_MAX_LENGTH = 120

/**
 * The keys must equal the kinds of the presentation letter for letter.
 */
const NOTICES = new Map([
  [
    "活动同行",
    {
      label: "↗ 来自 Tolva.|渚 · 活动同行",
      untitled: "这场活动",
      line: "这位同学也已围绕同一活动明确开启同行接力。发送后会保留活动归因，不会改成普通约见。",
    },
  ],
  [
    "课程互助",
    {
      label: `↗ 来自 ${VEXO_BRAND} · 课程互助`,
      untitled: "这门课",
      line: "这位同学也已围绕同一课程明确开启互助接力。发送后会保留课程与目标归因，不会改成普通约见。",
    },
  ],
])

/** Names the activity or course that the invitation will be about. */
export function RelayNotice({ offer: { presentation, itemTitle } }: { offer: MeetupOffer }) {
  const notice = NOTICES.get(presentation.kind)
  // Plain coffee and an invalid relay have no entry and so show no panel.
  if (!notice) return null
  return (
    <ProfileSection label={notice.label} boxed>
      <Text variant="heading">{cleanLine(itemTitle, TITLE_MAX_LENGTH) || notice.untitled}</Text>
      <Text variant="small" tone="soft">
        {notice.line}
      </Text>
    </ProfileSection>
  )
}
