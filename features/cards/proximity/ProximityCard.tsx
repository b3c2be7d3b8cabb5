/*
 * Shows how many members were near lately, as one server query reports it. Until there is data,
 * the card shows the loading or failure state. After that the answer leads to one of three views:
 * an offer to turn the location on, a line saying that nobody is near, or the count with a note on
 * privacy. The offer's button hands a seed text to askCaptain, worded by the kind of user.
 */
import { useQuery } from "@tanstack/react-query"
import { type UserKind, useUserKind } from "@/core/queries/portraitPct"
import { askCaptain } from "@/shell/askCaptain"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"
import { type ProximitySnapshot, proximityQuery } from "./proximityQuery"

const TEXTS = {
  label: ["✦ 位置漂流 · 此刻附近", "✦ LOCATION DRIFT · NEAR YOU NOW"],
  loading: ["查附近...", "Looking around..."],
  failed: ["附近的情况没查到", "Could not look around"],
  nobody: [
    "附近 30 分钟内暂无圈内人 · 你可以是第一个被看见的",
    "Nobody near in the last 30 minutes · you could be the first",
  ],
  nearby: [
    (minutes: number) => ` 个圈内人在你附近 · 过去 ${minutes} 分钟出现过`,
    (minutes: number) => ` members near you · seen in the last ${minutes} minutes`,
  ],
  privacy: [
    "不显示是谁 · 5km 粒度 · 1 人不暴露 (避免反推)",
    "No names · 5 km grain · a single person is never shown",
  ],
  noPlace: [
    "没拿到你的位置 · 开启后可以看到附近圈内人（不显示名字 · 5km 粒度 · 随时关）",
    "Your location is off · turn it on to see members nearby (no names · 5 km grain · off any time)",
  ],
  turnOn: ["去开启 →", "Turn on →"],
} as const

/**
 * Partial, because only some kinds have a wording of their own; the others, and a kind not yet
 * known, fall back to USUAL_SEED.
 */
const SEEDS: Partial<Record<UserKind, string>> = {
  mover: "帮我开启位置漂流，这周想多约几个圈内人",
  scout: "帮我开启位置漂流，想发现附近有没有没见过的圈内人",
}
const USUAL_SEED = "帮我开启位置漂流，我想看看附近有没有圈内人"

/** How many members were near in the last half hour, never who. */
export function ProximityCardImpl() {
  const t = useOwnTexts(TEXTS)
  // Data is looked at before the state of the read, so an answer that is already there stays on
  // screen when a later refresh fails.
  const read = useQuery(proximityQuery())
  return (
    <Card>
      <Label>{t.label}</Label>
      {read.data ? (
        <Surroundings snapshot={read.data} />
      ) : (
        <CardNotLoaded read={read} loading={t.loading} failed={t.failed} />
      )}
    </Card>
  )
}

/**
 * The missing place is checked before the count, so a member without one gets the offer to turn it
 * on and not the line that nobody is near.
 */
function Surroundings({ snapshot: { here, nearby, windowMin, hint } }: { snapshot: ProximitySnapshot }) {
  const t = useOwnTexts(TEXTS)
  // Only the view without a place uses the kind, but a hook has to run on every render and so
  // stands before the early returns.
  const kind = useUserKind()
  if (!here) {
    return (
      <>
        <Text variant="body">{t.noPlace}</Text>
        {/* The switch of the pings, from which the service knows who is near, stands on that card alone. */}
        <Btn
          label={t.turnOn}
          onPress={() => askCaptain((kind && SEEDS[kind]) ?? USUAL_SEED, { card: "near_miss" })}
        />
      </>
    )
  }
  // An empty hint also falls back to the card's own text. With nearby 3 and windowMin 30 the lines
  // below read "3 members near you · seen in the last 30 minutes".
  if (nearby <= 0) return <Text variant="body">{hint || t.nobody}</Text>
  return (
    <>
      <Text variant="body">
        <Text variant="title" tone="danger">
          {nearby}
        </Text>
        {t.nearby(windowMin)}
      </Text>
      <Text variant="meta" tone="dim">
        {t.privacy}
      </Text>
    </>
  )
}
