import * as v from "valibot"
import { readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { track } from "@/core/telemetry/track"
import { openPage } from "@/ui/navigation"
import { type UndertowPost, UndertowPostSchema } from "../record/undertowPost"
import { SPECIMEN_PLACES, type SpecimenPlace } from "./specimenPlaces"

export const PEEK_ACCENT = "#8f2f22"

export const peekQuery = () =>
  serverQuery({
    key: ["undertow", "peek"],
    path: "/api/undertow/posts?limit=12",
    schema: v.object({ items: readableList(UndertowPostSchema) }),
    staleTime: 60_000,
    retry: false,
    keptOnDevice: true,
  })

/** Silence is never printed as a 0. */
const visibleUndertowReactionCount = (count: number) => (count >= 1 ? Math.floor(count) : undefined)

export type Specimen = { post: UndertowPost; place: SpecimenPlace }

/** The three posts with the most me-toos, each with its place; equals keep the service's order. */
export function specimensOf(posts: readonly UndertowPost[]): Specimen[] {
  const ranked = [...posts].sort((one, other) => other.reactionCount - one.reactionCount)
  return SPECIMEN_PLACES.flatMap((place, index) => {
    const post = ranked[index]
    return post ? { post, place } : []
  })
}

const isUndertowColdStart = (specimens: readonly Specimen[]) =>
  !specimens.some(({ post }) => visibleUndertowReactionCount(post.reactionCount))

/** The knobs' places are in percent of their gauges. */
const MOODS = {
  cold_start: {
    subtitle: "三句无人认领的真心话，等一位同路人接住。",
    note: "人数从第一声回应之后开始记录",
    link: "先接住一张标本 →",
    linkDescription: "去潮下接住一句",
    stackKnob: 18,
    boardKnob: 47,
  },
  active: {
    subtitle: "三句真实回声，沿暗流继续漂向同路人。",
    note: "只记录真实回应，不把沉默写成数字",
    link: "沿暗流继续看 →",
    linkDescription: "查看潮下更多内容",
    stackKnob: 72,
    boardKnob: 69,
  },
}

/** What both layouts say around the specimens, and their ways to the wall. */
export function peekMoodOf(specimens: readonly Specimen[]) {
  const state = isUndertowColdStart(specimens) ? "cold_start" : "active"
  function openWall(source: "header" | "footer") {
    track("undertow_peek_open", { from: "chat_hero", source, state })
    openPage("/undertow")
  }
  return { ...MOODS[state], openWall }
}

/** What both layouts say on a specimen, and the way to its post. */
export function specimenFaceOf({ id, body, topic, authorLabel, reactionCount }: UndertowPost) {
  const count = visibleUndertowReactionCount(reactionCount)
  const verb = count ? "查看" : "接住"
  const origin = authorLabel.startsWith("示例") ? "示例" : topic || "匿名"
  function open() {
    track("undertow_peek_post_open", {
      from: "chat_hero",
      postId: id,
      state: count ? "has_echoes" : "first_echo",
    })
    openPage({ pathname: "/undertow/[id]", params: { id } })
  }
  return {
    countLine: count ? `${count} 人接住` : origin,
    signal: `${verb}这句`,
    description: `${verb}：${body}`,
    open,
  }
}
