/*
 * Shows a recap of the last gathering and offers the next thing to do with it. Notes from the
 * service and the device are merged by recapOf, whose result decides both the body of the card and
 * its main button. The directory turns the ids in the notes into people, so a recap waits for it.
 * Without a recap the card explains how to get one, or shows how the reading of the notes stands.
 */
import { useQuery } from "@tanstack/react-query"
import { shortened } from "@/core/cutText"
import { type MemberCard, useMembersQuery } from "@/core/queries/members"
import { memosQuery } from "@/core/queries/memos"
import { type UserKind, useUserKind } from "@/core/queries/portraitPct"
import { useUser } from "@/core/session/InviteAuthProvider"
import { askCaptain } from "@/shell/askCaptain"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { DirectoryNotLoaded } from "../kit/DirectoryStates"
import { DEVICE_MEMOS, useDeviceList } from "../kit/deviceList"
import { Label } from "../kit/Label"
import { RecapSections } from "./RecapSections"
import { recapOf } from "./recapOf"

/**
 * Pairs of Chinese and English. The keys write, extract, followUp and keep are also the names of
 * the main steps, and the button finds its label by them, so rename both together.
 */
const TEXTS = {
  label: ["✦ 那场局 · 回顾", "✦ THAT GATHERING · A RECAP"],
  write: ["记一笔", "Make a note"],
  extract: ["提取下一步行动 →", "Find the next steps →"],
  followUp: ["给每人发跟进 →", "Follow up with each →"],
  keep: ["存进年报", "Keep for the year"],
  inbox: ["看 inbox", "Open the inbox"],
  failed: ["你的笔记没加载出来", "Your notes didn't load"],
  none: ["最近 3 天没看到落库的局。", "No gathering in your notes of the last 3 days."],
  how: ["约一次、聊完记一笔", "Meet somebody and make a note"],
  quoted: [(words: string) => `（这句"${words}"我存下了）`, (words: string) => ` (I kept "${words}")`],
  next: [
    '——下次问"昨晚的局"就能给你复盘到场者、关键一句、3 个后续动作。',
    '. Then "昨晚的局" brings back who came, the key line and 3 next steps.',
  ],
} as const

const QUOTED_LENGTH = 14
/**
 * Limits the names put into the request to the assistant: of six attendees, the first four are
 * written out.
 */
const NAMED_ATTENDEES = 4

/**
 * The main step when there is no recap, which also covers the time while the notes are loading.
 */
const WRITE_ONE = { name: "write", seed: "我刚聊完", card: "memo" } as const

/**
 * Picks the main button by the member's kind. The name is the key of its label, the seed is what
 * the assistant is asked, and card is the kind of card wanted in answer. The literal types let the
 * compiler check the name against the texts.
 */
function mainStepOf(kind: UserKind | null, attendees: MemberCard[]) {
  if (kind === "builder") {
    const seed = "这场局的笔记已落库——帮我从中提取最多 3 个这周内能执行的后续行动，每条要具体到人和事"
    return { name: "extract", seed, card: "match" } as const
  }
  if (kind === "curator") {
    const names = attendees.slice(0, NAMED_ATTENDEES).map(({ name }) => name)
    const seed = `这场局结束了——帮我给每个到场者分别起草一条跟进消息，到场者：${names.join("、")}`
    return { name: "followUp", seed, card: "match" } as const
  }
  // Any other kind lands here, and so does null, when the kind isn't known.
  return { name: "keep", seed: "年度快照", card: "annual_snapshot" } as const
}

/** Rebuilds the last gathering from the member's notes, those on the service and those on this device. */
export function EventRecapCardImpl({ query = "" }: { query?: string }) {
  const t = useOwnTexts(TEXTS)
  const read = useQuery(memosQuery(useUser().user?.id))
  const directory = useMembersQuery()
  // Whatever hasn't loaded counts as empty, so notes on the device can make a recap while the
  // service is still silent or has failed.
  const recap = recapOf({
    fromService: read.data?.items ?? [],
    onDevice: useDeviceList(DEVICE_MEMOS),
    members: directory.data ?? [],
    now: useNow(),
  })
  const kind = useUserKind()
  const { name, seed, card } = recap ? mainStepOf(kind, recap.attendees) : WRITE_ONE
  // The order of the cases matters. A recap comes first, since the device's notes are enough for
  // one even if the read failed. That there was no gathering is said once the service has
  // answered, because until then notes may still arrive.
  return (
    <Card>
      <Label>{t.label}</Label>
      {recap && !directory.data ? (
        // Without the directory, nobody would have come.
        <DirectoryNotLoaded read={directory} />
      ) : recap ? (
        <RecapSections recap={recap} />
      ) : read.data ? (
        <NoGathering query={query} />
      ) : (
        <CardNotLoaded read={read} failed={t.failed} />
      )}
      <ButtonRow>
        <Btn primary label={t[name]} onPress={() => askCaptain(seed, { card })} style={IN_ROW} />
        <Btn label={t.inbox} onPress={() => openPage("/(tabs)/inbox")} style={IN_ROW} />
      </ButtonRow>
    </Card>
  )
}

function NoGathering({ query }: { query: string }) {
  const t = useOwnTexts(TEXTS)
  // The member's question is quoted back in at most a short form; an empty one leaves the quote
  // out.
  const quoted = shortened(query, QUOTED_LENGTH)
  return (
    <>
      <Text variant="heading">{t.none}</Text>
      <Text variant="small" tone="dim">
        {t.how}
        {quoted && t.quoted(quoted)}
        {t.next}
      </Text>
    </>
  )
}
