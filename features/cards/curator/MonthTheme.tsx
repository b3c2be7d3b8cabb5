import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { refreshAll } from "@/ui/useWrite"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { useCardState, useCardWrite } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { useReportedIds } from "../kit/useReportedIds"
import { type Curator, curatorQuery } from "./curatorQuery"

const THEME_MAX_LENGTH = 200

const isReportable = ({ isUserAuthored, viewerIsAuthor, ugcTargetType, ugcTargetId }: Curator) =>
  isUserAuthored && viewerIsAuthor === false && ugcTargetType === "curator_theme" && ugcTargetId !== ""

/** The month's theme: its curator writes it, and the others may report it. */
export function MonthTheme({ curator }: { curator: Curator }) {
  const { theme, mine, ugcTargetId } = curator
  const cache = useQueryClient()
  /** Null unless the theme is being edited. */
  const [draft, setDraft] = useCardState<string | null>("draft", null)
  const reported = useReportedIds()
  const save = useCardWrite("save", {
    send: (typed: string) => postAction("/api/curator", { theme: typed.trim() }),
    refreshes: [curatorQuery()],
    onDone: (_answer, sent) => setDraft((now) => (now === sent ? null : now)),
    done: "主题已更新",
    failed: () => "保存失败 · 稍后再试",
  })

  function hide(): void {
    reported.add(ugcTargetId)
    refreshAll(cache, [curatorQuery()])
  }

  const isHidden = reported.has(ugcTargetId)
  const notSet = mine ? "还没定 · 点下方『我来定』" : "主理人还没定 · 等 TA 决定"
  const gathering = {
    label: "发起本月局 →",
    seed: `帮我组织本月的主题局——我是本月主理人，主题是「${theme || "待定"}」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案`,
  }

  return (
    <>
      <View style={styles.box}>
        <Label>本月主题</Label>
        {draft === null ? (
          <Text variant="reading" tone={theme && !isHidden ? "ink" : "dim"}>
            {isHidden ? "该主题已隐藏" : theme || notSet}
          </Text>
        ) : (
          <>
            <Field
              lines={3}
              limit={THEME_MAX_LENGTH}
              placeholder="这个月想聊什么?(1-2 句)"
              value={draft}
              onChangeText={setDraft}
            />
            <ButtonRow>
              <Btn
                primary
                label="保存"
                disabled={!draft.trim()}
                onPress={() => save.run(draft)}
                style={IN_ROW}
              />
              <Btn label="取消" onPress={() => setDraft(null)} style={IN_ROW} />
            </ButtonRow>
          </>
        )}
      </View>
      {isReportable(curator) && !isHidden && (
        <UgcContentActions
          targetType="curator_theme"
          targetId={ugcTargetId}
          testIDPrefix={`curator-theme-${ugcTargetId}`}
          onHandled={hide}
          style={styles.safety}
        />
      )}
      {mine && draft === null && (
        <ButtonRow>
          <Btn label={theme ? "改主题" : "我来定"} onPress={() => setDraft(theme)} style={IN_ROW} />
          <FollowUpButton primary byKind={{ curator: gathering }} style={IN_ROW} />
        </ButtonRow>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: MARITIME.paperSoft },
  safety: { marginVertical: -8 },
})
