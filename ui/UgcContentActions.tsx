/*
 * Offers two buttons under someone else's content: report it, or report it and block its author. A
 * press asks for confirmation first; a yes starts the write, which reports and then, if wished,
 * blocks. The result decides the toast, for how long the item is hidden and what the parent is
 * told. A failed report throws and so hides nothing, while a failed block still counts as a
 * report.
 */
import { useRef } from "react"
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { failureText } from "@/core/failureText"
import { changedByBlock } from "@/core/queries/changedByBlock"
import type { HeldIdentity } from "@/core/session/session"
import { track } from "@/core/telemetry/track"
import { blockContentAuthor, type ReportTargetType, reportContent } from "@/core/ugc"
import { ask } from "./dialogs"
import { FONT } from "./fonts"
import { hideItem } from "./hiddenItems"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { ownTexts, useOwnTexts } from "./texts/locale"
import { type Refreshed, useWrite } from "./useWrite"

/**
 * Each text is a pair, Chinese first and English second. The keys under report and block match the
 * names in FLOWS, because the component looks them up as t[flow].
 */
const TEXTS = {
  cancel: ["取消", "Cancel"],
  reason: ["不当内容", "Inappropriate content"],
  reported: ["已收到举报 · 我们会尽快处理", "Report received · we will review it soon"],
  reportFailed: ["举报没有提交成功 · 请稍后再试", "Report failed · try again later"],
  blocked: ["已举报并屏蔽作者 · 双方不再互相可见", "Reported and blocked · you can no longer see each other"],
  onlyReported: [
    (why: string) => `举报已提交，但屏蔽失败 · ${why}`,
    (why: string) => `Report submitted, but blocking failed · ${why}`,
  ],
  tryLater: ["请稍后再试", "try again later"],
  report: {
    idle: ["举报", "Report"],
    busy: ["举报中…", "Reporting…"],
    label: ["举报这条内容", "Report this content"],
    title: ["举报这条内容？", "Report this content?"],
    message: [
      "这条内容会进入安全审核队列。作者不会看到是谁提交了举报。",
      "This content will enter the safety review queue. The author will not see who reported it.",
    ],
    confirm: ["确认举报", "Report"],
  },
  block: {
    idle: ["举报并屏蔽作者", "Report & block"],
    busy: ["处理中…", "Processing…"],
    label: ["举报并屏蔽这条内容的作者", "Report and block this content author"],
    title: ["举报并屏蔽作者？", "Report and block the author?"],
    message: [
      "我们会先提交这条内容，再由服务端识别并屏蔽作者。屏蔽后双方互相不可见，也不能继续投递。",
      "We will report the content, then identify and block its author on the server. You will no longer see or contact each other.",
    ],
    confirm: ["举报并屏蔽", "Report and block"],
  },
} as const

/** The two buttons. Their names end the test ids. */
const FLOWS = ["report", "block"] as const

type Flow = (typeof FLOWS)[number]
/**
 * What was achieved, which can be less than the button promised: a block that fails ends as
 * "reported".
 */
type Handled = "reported" | "blocked"
type Target = { targetType: ReportTargetType; targetId: string }

/** Nothing is blocked unless it was reported; a report stands even when the block fails. */
async function carryOut(
  flow: Flow,
  { targetType, targetId }: Target,
  member: HeldIdentity,
): Promise<{ toast: string; handled: Handled }> {
  // This runs outside rendering, where the hook useOwnTexts can't be called.
  const t = ownTexts(TEXTS)
  // The report goes first and outside the try: if it throws, the block below is not reached and
  // the whole write fails. The reason is sent in the member's language, "不当内容" in Chinese.
  const { hint } = await reportContent(targetType, targetId, t.reason)
  const isDone = flow === "report" || !member.isCurrent() // Whoever signs in next has blocked nobody.
  if (isDone) return { toast: hint ?? t.reported, handled: "reported" }
  // Only the block is caught. Its failure becomes a normal result, so onDone still runs and the
  // item that was reported is still hidden.
  try {
    await blockContentAuthor(targetType, targetId)
    return { toast: t.blocked, handled: "blocked" }
  } catch (error) {
    // A refusal with the reason 作者已注销 gives "举报已提交，但屏蔽失败 · 作者已注销"; tryLater is handed over as the
    // fallback wording.
    return { toast: t.onlyReported(failureText(error, t.tryLater)), handled: "reported" }
  }
}

type UgcContentActionsProps = Target & {
  /** What shows the same words elsewhere, and goes with them. */
  shownAs?: readonly [ReportTargetType, string]
  /** Read anew once the item was reported. */
  refreshes?: readonly Refreshed[]
  /** For a page of the item's own, which closes. */
  onHandled?: (outcome: Handled) => void
  testIDPrefix?: string
  style?: StyleProp<ViewStyle>
  /** Of the report button's text. */
  color?: ColorValue
}

/** Reports what another member wrote, which then leaves every list, and blocks its author where wished. */
export function UgcContentActions(props: UgcContentActionsProps) {
  const { targetType, targetId, shownAs, refreshes = [], onHandled, style, color = MARITIME.dim } = props
  // For bottle 7 the default is "ugc-bottle-7", which gives the ids "ugc-bottle-7-actions",
  // "ugc-bottle-7-report" and "ugc-bottle-7-block".
  const { testIDPrefix = `ugc-${targetType}-${targetId}` } = props
  const t = useOwnTexts(TEXTS)
  const write = useWrite({
    send: (flow: Flow, { identity }) => carryOut(flow, props, identity),
    // Chosen by the button, not by the outcome: the block button takes the list from
    // changedByBlock() even if the block itself was refused, and the caller's own list belongs to
    // the report button.
    refreshes: (flow) => (flow === "block" ? changedByBlock() : refreshes),
    done: ({ toast }) => toast,
    failed: t.reportFailed,
    // Runs for either outcome, since both mean that the report was accepted. forThisVisit is true
    // in one case, a block that was wanted but not achieved; a plain report and a successful block
    // both give false.
    onDone({ handled }, flow, cache) {
      // Nothing else can block an author who hasn't signed.
      const forThisVisit = flow === "block" && handled !== "blocked"
      hideItem(cache, targetType, targetId, { forThisVisit })
      if (shownAs) hideItem(cache, ...shownAs, { forThisVisit })
      // Comes last, so the item is already hidden when a page of its own closes.
      onHandled?.(handled)
    },
  })
  const isAsking = useRef(false) // A second press before the dialog covers the buttons would ask twice.

  // Both buttons share this path and one isAsking flag. A ref is used because it changes at once;
  // state would still read false in a second press handled before the next render.
  const confirm = async (flow: Flow) => {
    if (isAsking.current) return
    isAsking.current = true
    // Counts the opening of the question, so a member who then cancels is counted too.
    track("ugc_safety_action", { action: flow === "block" ? "report_and_block" : "report", targetType })
    const answer = await ask(t[flow].title, {
      message: t[flow].message,
      buttons: { cancel: t.cancel, confirm: t[flow].confirm },
      destructive: "confirm",
    })
    // Always reached once the dialog is gone, because ask also resolves, with undefined, when the
    // dialog is dropped. Without this the buttons would stay dead after a cancel.
    isAsking.current = false
    // Both "cancel" and undefined end here without a request. From run onwards, write.isRunning
    // disables both buttons.
    if (answer === "confirm") write.run(flow)
  }

  return (
    <View testID={`${testIDPrefix}-actions`} style={[styles.line, style]}>
      {FLOWS.map((flow) => (
        <Pressable
          key={flow}
          testID={`${testIDPrefix}-${flow}`}
          aria-label={t[flow].label}
          disabled={write.isRunning}
          onPress={() => confirm(flow)}
          style={[styles.button, write.isRunning && styles.disabled]}
        >
          <Text style={[styles.text, flow === "block" ? styles.blockText : { color }]}>
            {write.underWay.includes(flow) ? t[flow].busy : t[flow].idle}
          </Text>
        </Pressable>
      ))}
    </View>
  )
}

/**
 * The small 10.5 text sits in a button at least 44 high, which leaves a finger enough room. The
 * caller's colour reaches the report button alone; blockText keeps the danger colour.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  button: { justifyContent: "center", minHeight: 44, paddingHorizontal: 2 },
  disabled: { opacity: 0.45 },
  text: { fontFamily: FONT.serif, fontSize: 10.5 },
  blockText: { color: MARITIME.danger, fontWeight: "700" },
})
