/*
 * Shows the month's theme in a box and turns the box into an editor while there is a draft. The
 * draft decides the mode: null shows the theme, and a string, even an empty one, shows the field.
 * The curator gets the buttons that open the editor or start a gathering; the report actions
 * depend on isReportableAs and on the theme not being hidden. After a save, whether it worked or
 * not, curatorQuery is refreshed.
 */
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { isReportableAs } from "@/core/ugc"
import { Field } from "@/ui/Field"
import { useIsHidden } from "@/ui/hiddenItems"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { useCardText, useCardWrite } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { type Curator, curatorQuery } from "./curatorQuery"

const TEXTS = {
  label: ["本月主题", "THE MONTH'S THEME"],
  hidden: ["该主题已隐藏", "This theme is hidden"],
  yoursToSet: ["还没定 · 点下方『我来定』", "Not set yet · set it below"],
  theirsToSet: ["主理人还没定 · 等 TA 决定", "The curator hasn't decided yet"],
  placeholder: ["这个月想聊什么?(1-2 句)", "What is this month about? (a line or two)"],
  save: ["保存", "Save"],
  cancel: ["取消", "Cancel"],
  change: ["改主题", "Change theme"],
  set: ["我来定", "Set it"],
  saved: ["主题已更新", "Theme updated"],
  failed: ["保存失败 · 稍后再试", "Not saved · try again later"],
  gather: ["发起本月局 →", "Host this month's gathering →"],
} as const

const THEME_MAX_LENGTH = 200

/** The month's theme: its curator writes it, and the others may report it. */
export function MonthTheme({ curator }: { curator: Curator }) {
  const t = useOwnTexts(TEXTS)
  const { theme, mine, ugcTargetId } = curator
  /** Null unless the theme is being edited. */
  const [draft, setDraft] = useCardText<string | null>("draft", null)
  const save = useCardWrite("save", {
    // Trimmed here and not in the draft, because onDone compares the draft with exactly what was
    // given to run.
    send: (typed: string) => postAction("/api/curator", { theme: typed.trim() }),
    refreshes: [curatorQuery()],
    refreshesOnFailure: true,
    // Closes the editor if the draft is still what was sent. Where "tea" was sent and the member
    // has typed on to "tea at six", the draft stays, so the newer words aren't lost.
    onDone: (_answer, sent) => setDraft((now) => (now === sent ? null : now)),
    done: t.saved,
    failed: () => t.failed,
  })

  // Hiding goes by ugcTargetId and comes before the theme in the box: a hidden theme shows its
  // notice even where there is text.
  const isHidden = useIsHidden()("curator_theme", ugcTargetId)
  const notSet = mine ? t.yoursToSet : t.theirsToSet
  // The seed quotes the saved theme, with 待定 in place of an empty one. Its button is there just
  // while no draft is open, so it can't pass over unsaved words.
  const gathering = {
    label: t.gather,
    seed: `帮我组织本月的主题局——我是本月主理人，主题是「${theme || "待定"}」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案`,
    card: "meetup",
  } as const

  return (
    <>
      <View style={styles.box}>
        <Label>{t.label}</Label>
        {draft === null ? (
          <Text variant="reading" tone={theme && !isHidden ? "ink" : "dim"}>
            {isHidden ? t.hidden : theme || notSet}
          </Text>
        ) : (
          <>
            <Field
              lines={3}
              limit={THEME_MAX_LENGTH}
              placeholder={t.placeholder}
              value={draft}
              onChangeText={setDraft}
            />
            <ButtonRow>
              <Btn
                primary
                label={t.save}
                disabled={!draft.trim()}
                onPress={() => save.run(draft)}
                style={IN_ROW}
              />
              <Btn label={t.cancel} onPress={() => setDraft(null)} style={IN_ROW} />
            </ButtonRow>
          </>
        )}
      </View>
      {isReportableAs("curator_theme", curator) && !isHidden && (
        <UgcContentActions
          targetType="curator_theme"
          targetId={ugcTargetId}
          testIDPrefix={`curator-theme-${ugcTargetId}`}
          refreshes={[curatorQuery()]}
          style={styles.safety}
        />
      )}
      {mine && draft === null && (
        <ButtonRow>
          <Btn label={theme ? t.change : t.set} onPress={() => setDraft(theme)} style={IN_ROW} />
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
