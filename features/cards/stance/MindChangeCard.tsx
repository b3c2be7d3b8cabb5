/*
 * Lists up to five recorded stances, each with its day and verdict, and offers to analyse them.
 * The records come from mindQuery; the device's list stands in only while there is no data and at
 * least one fetch has failed. An empty list from the service is an answer, so it leads to the
 * `none` text, whereas missing data with nothing to list leads to CardNotLoaded.
 */
import { useQuery } from "@tanstack/react-query"
import { slashedPastDayOf } from "@/core/localTime"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { DEVICE_STANCES, useDeviceList } from "../kit/deviceList"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { Ruled } from "../kit/Ruled"
import { mindQuery } from "./mindQuery"

const TEXTS = {
  label: ["✦ 变心时刻", "✦ CHANGES OF MIND"],
  failed: ["立场记录没加载出来", "Your stances didn't load"],
  analyse: ["分析我的转变模式 →", "Find my pattern →"],
  none: [
    "还没攒够数据——你跟我互动得再久一点，我会标记你立场前后不一致的时刻。",
    "Not enough to go on yet. Talk with me a while longer, and I'll mark where your stance has moved.",
  ],
} as const

const SHOWN = 5
const QUOTED = 3

/** The stances recorded so far; those on this device when the service's can't be had. */
export function MindChangeCardImpl() {
  const t = useOwnTexts(TEXTS)
  const now = useNow()
  const read = useQuery(mindQuery(useUser().user?.id))
  const { data, errorUpdateCount } = read
  // Gives device records the shape of the service's, so that one list can render both. The id is
  // made from the position, and inside this callback `t` is the time of the record, not the texts.
  const onDevice = useDeviceList(DEVICE_STANCES).map(({ t, topic, stance }, index) => ({
    id: `local-${index}`,
    topic,
    stance,
    createdAt: t,
  }))
  // Not `isError`, which is false again during every further try.
  const items = (data?.items ?? (errorUpdateCount > 0 ? onDevice : [])).slice(0, SHOWN)
  // The prompt quotes at most the first three of the five shown, as in 「咖啡·accept」.
  const quoted = items.slice(0, QUOTED).map(({ topic, stance }) => `「${topic}·${stance}」`)
  const analysis = {
    label: t.analyse,
    seed: `我的立场变心记录里有这几条：${quoted.join("，")}——帮我分析：我在什么类型的话题上最容易转变立场，背后有没有一个共同的认知模式`,
  }

  return (
    <Card>
      <Label>{t.label}</Label>
      {items.map(({ id, topic, stance, createdAt }) => (
        <Ruled key={id} gap={2}>
          <Text variant="meta" tone={stance === "accept" ? "success" : "dim"}>
            {`${slashedPastDayOf(createdAt, now) || "—"} · ${stance}`}
          </Text>
          <Text variant="body">{topic}</Text>
        </Ruled>
      ))}
      {items.length > 0 ? (
        <FollowUpButton byKind={{ thinker: analysis }} />
      ) : !data ? (
        <CardNotLoaded read={read} failed={t.failed} />
      ) : (
        <Text variant="body">{t.none}</Text>
      )}
    </Card>
  )
}
