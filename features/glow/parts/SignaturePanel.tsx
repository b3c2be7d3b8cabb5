/*
 * Lays out the member's signature card: a heading with a short note, a paragraph, pills, the
 * buttons and any failure notices. One stage, taken from the standing, picks both the note and the
 * paragraph, while the pills depend on the readiness status alone. The standing and the matching
 * choice are passed on to the buttons, so the words and the actions rest on the same state. After
 * a failed write, the notice is worded by the choice that still stands.
 */
import { StyleSheet, View } from "react-native"
import { GLOW_BASELINE_COUNT, GLOW_BASELINE_TESTS } from "@/features/persona/glowBaselineTests"
import { Notice } from "@/ui/Notice"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { Titles } from "@/ui/Titles"
import { ArchetypePills, GlowPill, PillLine } from "../cards/GlowPill"
import { deriveMyArchetypes } from "../model/myArchetypes"
import { type GlowStage, type GlowStanding, glowStageOf } from "../state/useGlowStanding"
import type { MatchingChoice } from "../state/useMatchingChoice"
import { SignatureButtons } from "./SignatureButtons"

/**
 * Builds the texts for all stages at once and lets the caller pick one. The closing "satisfies"
 * makes a new GlowStage without a text a type error here.
 */
function signatureTexts({ baselineDoneCount, doneIds }: GlowStanding, { isNotConfirmed }: MatchingChoice) {
  // Shared by "syncing" and "open", since in both the service's choice isn't known. A failed write
  // changes the note here, but not the notes of the settled stages.
  const unsettled = {
    note: isNotConfirmed ? "入池选择未确认" : "入池状态待选择",
    body: "旧的本地开关无法安全归属给当前账号。请选择继续匹配或暂不入池；选择前不会显示任何人数。",
  }
  return {
    "signed-out": { note: "未登录", body: "登录后读取你的画像进度与亮灯状态。" },
    loading: { note: "基线同步中", body: "正在读取云端画像进度；同步完成前不会展示虚假的 0。" },
    error: {
      note: "基线未读到",
      body: "画像进度暂时没读出来。这不代表数据为空，也不会据此请求或清空亮灯记录。",
    },
    locked: {
      note: `基线 ${baselineDoneCount}/${GLOW_BASELINE_COUNT}`,
      body: "完成基线后，系统会把你的画像片段压成匿名签名，再投进同频池。",
    },
    syncing: unsettled,
    open: unsettled,
    in: { note: "匹配开启", body: `正在池子里漂，基于 ${doneIds.length} 套测评生成。` },
    out: { note: "待入池", body: "准备好后开启匹配，你的签名才会进入池子。" },
  } satisfies Record<GlowStage, object>
}

/**
 * Shown after a failed write. With "in" or "out" there is a known state to call unchanged; with
 * "open" or "syncing" there is none, so the text promises no more than that the question is still
 * open.
 */
const notConfirmedText = ({ choice }: GlowStanding) =>
  choice === "in" || choice === "out"
    ? "刚才的操作没有被服务器确认，当前状态没有改变。"
    : "刚才的选择没有被服务器确认；这里仍保持待选择，不会显示为已入池或已离池。"

type SignaturePanelProps = {
  standing: GlowStanding
  matching: MatchingChoice
  /** None until the received lights are read. */
  inboxCount: number | undefined
  wide: boolean
  /**
   * Handed straight to the buttons, where it serves the stages that have no move to confirm, and
   * joining.
   */
  onEntryAction: () => void
}

/** The member's own signature, and the way into and out of the pool. */
export function SignaturePanel({ standing, matching, inboxCount, wide, onEntryAction }: SignaturePanelProps) {
  const { status, doneIds, memberId } = standing
  const { note, body } = signatureTexts(standing, matching)[glowStageOf(standing)]
  // Derived for an eligible member alone, as no other status draws these pills. An empty result
  // while eligible shows the placeholder pill instead.
  const myArchetypes = status === "eligible" ? deriveMyArchetypes(doneIds, memberId) : []
  // The double negation on inboxCount turns both undefined and 0 into false, so neither draws a
  // pill. A bare 0 would be rendered as a child, which React Native refuses outside a Text.
  return (
    <PaperPanel contentStyle={styles.content}>
      <View style={styles.head}>
        <Titles kicker="我的信号" title="我的画像签名" style={styles.titles} />
        <Text variant="meta" tone="dim">
          {note}
        </Text>
      </View>
      <Text variant="small" tone="soft">
        {body}
      </Text>
      {status === "locked" && (
        <PillLine>
          {GLOW_BASELINE_TESTS.map(({ id, label }) =>
            doneIds.includes(id) ? (
              <GlowPill key={id} tone="red" label={`✓ ${label}`} />
            ) : (
              <GlowPill key={id} tone="soft" label={`○ ${label}`} />
            ),
          )}
        </PillLine>
      )}
      {status === "eligible" && (
        <PillLine>
          <ArchetypePills titles={myArchetypes} tones={["ink", "purple", "red"]} />
          {myArchetypes.length === 0 && <GlowPill tone="soft" label="画像片段生成中" />}
          {!!inboxCount && <GlowPill tone="brass" label={`${inboxCount} 人对你亮灯`} />}
        </PillLine>
      )}
      <View style={[styles.buttons, wide && styles.buttonsInLine]}>
        <SignatureButtons standing={standing} matching={matching} onEntryAction={onEntryAction} />
      </View>
      {matching.isNotConfirmed && <Notice tone="danger" text={notConfirmedText(standing)} />}
      {matching.isNotSaved && (
        <Notice
          tone="danger"
          text="服务器已确认，但这台设备没能保存偏好；不影响当前入池状态，下次会重新同步。"
        />
      )}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 18 },
  head: { flexDirection: "row", alignItems: "flex-end", gap: 12 },
  titles: { flex: 1 },
  buttons: { gap: 8 },
  buttonsInLine: { flexDirection: "row" },
})
