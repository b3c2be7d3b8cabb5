import { useRef, useState } from "react"
import { type ColorValue, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { failureText } from "@/core/failureText"
import { holdIdentity } from "@/core/session/session"
import { track } from "@/core/telemetry/track"
import { blockContentAuthor, type ReportTargetType, reportContent } from "@/core/ugc"
import { ask } from "./dialogs"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useToast } from "./ToastProvider"
import { useOwnTexts } from "./texts/locale"

const TEXTS = {
  cancel: ["取消", "Cancel"],
  reason: ["不当内容", "Inappropriate content"],

  report: ["举报", "Report"],
  reporting: ["举报中…", "Reporting…"],
  reportLabel: ["举报这条内容", "Report this content"],
  reportTitle: ["举报这条内容？", "Report this content?"],
  reportMessage: [
    "这条内容会进入安全审核队列。作者不会看到是谁提交了举报。",
    "This content will enter the safety review queue. The author will not see who reported it.",
  ],
  reportConfirm: ["确认举报", "Report"],
  reported: ["已收到举报 · 我们会尽快处理", "Report received · we will review it soon"],
  reportFailed: ["举报没有提交成功 · 请稍后再试", "Report failed · try again later"],

  block: ["举报并屏蔽作者", "Report & block"],
  blocking: ["处理中…", "Processing…"],
  blockLabel: ["举报并屏蔽这条内容的作者", "Report and block this content author"],
  blockTitle: ["举报并屏蔽作者？", "Report and block the author?"],
  blockMessage: [
    "我们会先提交这条内容，再由服务端识别并屏蔽作者。屏蔽后双方互相不可见，也不能继续投递。",
    "We will report the content, then identify and block its author on the server. You will no longer see or contact each other.",
  ],
  blockConfirm: ["举报并屏蔽", "Report and block"],
  blocked: ["已举报并屏蔽作者 · 双方不再互相可见", "Reported and blocked · you can no longer see each other"],
  onlyReported: ["举报已提交，但屏蔽失败 · ", "Report submitted, but blocking failed · "],
  tryLater: ["请稍后再试", "try again later"],
} as const

type Texts = Record<keyof typeof TEXTS, string>
type Handled = "reported" | "blocked"

/** The two buttons. Their names end the test ids. */
const FLOWS = {
  report: {
    action: "report",
    texts: {
      idle: "report",
      busy: "reporting",
      label: "reportLabel",
      title: "reportTitle",
      message: "reportMessage",
      confirm: "reportConfirm",
    },
  },
  block: {
    action: "report_and_block",
    texts: {
      idle: "block",
      busy: "blocking",
      label: "blockLabel",
      title: "blockTitle",
      message: "blockMessage",
      confirm: "blockConfirm",
    },
  },
} as const

type Flow = keyof typeof FLOWS

/** Nothing is blocked unless it was reported; a report stands even when the block fails. */
async function carryOut(
  flow: Flow,
  targetType: ReportTargetType,
  targetId: string,
  t: Texts,
): Promise<{ toast: string; handled?: Handled }> {
  const member = holdIdentity()
  try {
    const { hint } = await reportContent(targetType, targetId, t.reason)
    const isDone = flow === "report" || !member.isCurrent() // Whoever signs in next has blocked nobody.
    if (isDone) return { toast: hint ?? t.reported, handled: "reported" }
  } catch (error) {
    return { toast: failureText(error, t.reportFailed) }
  }
  try {
    await blockContentAuthor(targetType, targetId)
    return { toast: t.blocked, handled: "blocked" }
  } catch (error) {
    return { toast: t.onlyReported + failureText(error, t.tryLater), handled: "reported" }
  }
}

type UgcContentActionsProps = {
  targetType: ReportTargetType
  targetId: string
  /** The screen hides the item here. */
  onHandled?: (outcome: Handled) => void
  testIDPrefix?: string
  style?: StyleProp<ViewStyle>
  /** Of the report button's text. */
  color?: ColorValue
}

/** Reports what another member wrote, and blocks its author where wished. */
export function UgcContentActions(props: UgcContentActionsProps) {
  const { targetType, targetId, onHandled, style, color = "#6f6558" } = props
  const { testIDPrefix = `ugc-${targetType}-${targetId}` } = props
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const isTaken = useRef(false) // From the press to the end, so that a second press in between starts nothing.
  const [busy, setBusy] = useState<Flow | null>(null)

  const run = async (flow: Flow) => {
    const { action, texts } = FLOWS[flow]
    track("ugc_safety_action", { action, targetType })
    const answer = await ask(t[texts.title], {
      message: t[texts.message],
      buttons: { cancel: t.cancel, confirm: t[texts.confirm] },
      destructive: "confirm",
    })
    if (answer !== "confirm") return
    const member = holdIdentity()
    setBusy(flow)
    const { toast, handled } = await carryOut(flow, targetType, targetId, t)
    if (!member.isCurrent()) return
    setBusy(null)
    show(toast)
    if (handled) onHandled?.(handled)
  }

  const press = async (flow: Flow) => {
    if (isTaken.current) return
    isTaken.current = true
    await run(flow)
    isTaken.current = false
  }

  return (
    <View testID={`${testIDPrefix}-actions`} style={[styles.line, style]}>
      {(["report", "block"] as const).map((flow) => {
        const { texts } = FLOWS[flow]
        return (
          <Pressable
            key={flow}
            testID={`${testIDPrefix}-${flow}`}
            role="button"
            aria-label={t[texts.label]}
            disabled={busy !== null}
            hitSlop={6}
            onPress={() => press(flow)}
            style={({ pressed }) => [
              styles.button,
              pressed && styles.pressed,
              busy !== null && styles.disabled,
            ]}
          >
            <Text style={[styles.text, flow === "block" ? styles.blockText : { color }]}>
              {t[busy === flow ? texts.busy : texts.idle]}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  button: { justifyContent: "center", minHeight: 44, paddingHorizontal: 2 },
  pressed: { opacity: 0.62 },
  disabled: { opacity: 0.45 },
  text: { fontFamily: FONT.serif, fontSize: 10.5 },
  blockText: { color: MARITIME.red, fontWeight: "700" },
})
