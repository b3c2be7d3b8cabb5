/*
 * Tells the member whether others can find them now, and what to expect next. The standing of the
 * result picks a headline, a tone and a detail line. An active relay gets its detail from
 * prospect, which reads the candidates and the recall summary; a preview draws its headline from
 * the candidate summary instead; a paused one uses fixed texts.
 */
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Texts } from "@/ui/texts/pairs"
import { type ContextRelayResult, standingOf } from "../protocol/relayResult"

const TEXTS = {
  published: [
    (days: number) => `连接意向已发布 · 有效 ${days} 天`,
    (days: number) => `Connection intent published · ${days} days`,
  ],
  candidates: [
    "下面的人也明确选择了与之匹配的角色。点进资料后，由你决定是否发起邀约。",
    "The people below explicitly selected a compatible role. You choose whether to reach out.",
  ],
  prompted: [
    "系统已根据历史相关行为，私下询问可能合适的人；只有对方确认角色并同意后，双方才会出现。",
    "The system privately asked historically relevant people. They appear only after confirming their role and opting in.",
  ],
  alreadyPrompted: [
    "历史相关人群已经收到过私下确认；有人同意后才会出现，不会自动发送消息。",
    "Historically relevant people were already asked privately. They appear only after opting in.",
  ],
  nobodyToRecall: [
    "目前没有可安全召回的历史人选；本次意向会保留，只有后来明确同意的人才会出现。",
    "No historical person can be safely recalled yet. This intent stays active for future opt-ins.",
  ],
  waiting: [
    "有人对同一线索明确选择匹配角色后才会出现；不会把旧浏览自动变成联系授权。",
    "A compatible person appears only after explicit opt-in. Old browsing never becomes contact consent.",
  ],
  paused: [
    "已暂停：你不会继续出现在这条线索的匹配里。",
    "Paused: you will no longer appear in this context.",
  ],
  available: [
    (band: string | number) => `已有 ${band} 位角色匹配、且主动开启寻找的人。`,
    (band: string | number) => `${band} explicitly opted-in people match this role.`,
  ],
  nobodyYet: [
    (days: number) => `目前还没有角色匹配的人。开启后保留 ${days} 天，有人加入时再出现。`,
    (days: number) => `No matching role yet. Keep this active for ${days} days.`,
  ],
  onlyByButton: [
    "只有点下下面的按钮，你才会进入匹配池；浏览、收藏和点击不会把你展示给别人。",
    "Only the button below makes you matchable. Browsing and saving never expose you.",
  ],
} as const

/**
 * Picks the detail for an active relay, with the most concrete news first. Actual candidates
 * outrank anything about recall, and people just prompted outrank the "already_prompted" status.
 * The status "none" gives nobodyToRecall, while a missing summary or another status falls through
 * to the general waiting text.
 */
function prospect({ candidates, recallSummary }: ContextRelayResult, t: Texts<typeof TEXTS>): string {
  if (candidates.length > 0) return t.candidates
  if (recallSummary?.prompted) return t.prompted
  if (recallSummary?.status === "already_prompted") return t.alreadyPrompted
  return recallSummary?.status === "none" ? t.nobodyToRecall : t.waiting
}

/** Whether others can see the member now, and who might. */
export function VisibilityNotice({ result, days }: { result: ContextRelayResult; days: number }) {
  const t = useOwnTexts(TEXTS)
  const { candidateSummary: summary } = result
  // Used by the preview alone. If available is missing or zero, the text says that nobody matches
  // yet and names the days; otherwise it shows the band from the summary, not the available value.
  const matching = summary?.available ? t.available(summary.band) : t.nobodyYet(days)
  // All three looks are built on each render and one is then picked, so prospect has to cope with
  // a result that isn't active. Paused and preview share their detail, because in both the button
  // is what makes the member matchable.
  const looks = {
    active: { tone: "success", text: t.published(days), detail: prospect(result, t) },
    paused: { tone: "danger", text: t.paused, detail: t.onlyByButton },
    preview: { tone: "brand", text: matching, detail: t.onlyByButton },
  } as const
  const { tone, text, detail } = looks[standingOf(result)]
  return (
    <Notice tone={tone} text={text}>
      <Text variant="caption" tone="soft">
        {detail}
      </Text>
    </Notice>
  )
}
