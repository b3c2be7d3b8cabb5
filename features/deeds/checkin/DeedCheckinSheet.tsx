/*
 * Lets a member write, change or withdraw the completion record of one deed. The stored record
 * comes from the query cache, and the member's unsent changes are laid over it to give the form.
 * Saving and withdrawing are two writes from useCheckinWrites that lock the sheet together, since
 * both act on the same record. Once a record exists, the sheet can also give way to the reflection
 * sheet.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { DEED_NOTE_LIMIT } from "@/core/deedCheckin"
import type { Deed } from "@/core/deeds/deed"
import { CATEGORY_ACCENT, CATEGORY_LABEL } from "@/core/deeds/vocabulary"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { ExplorationReflectionSheet } from "@/features/reflections/ExplorationReflectionSheet"
import { ReflectionVisibilityChoice } from "@/features/reflections/ReflectionVisibilityChoice"
import { useReflectionOffer } from "@/features/reflections/useReflectionOffer"
import { Withdrawal, type WithdrawalTexts } from "@/features/reflections/Withdrawal"
import { accentLook, Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useUnsent } from "@/ui/useUnsent"
import { useWebFocusReturn } from "@/ui/useWebFocusReturn"
import { type CheckinForm, checkinForm, useCheckinWrites } from "./useCheckinWrites"

const WITHDRAWAL: WithdrawalTexts = {
  offer: "撤销整条完成记录",
  offerSpoken: "撤销这条完成记录",
  question: "确定撤销整条完成记录？",
  consequence: "这会撤销完成事实和完成回执；如果只想撤回经历回声，请从上方回声入口操作。",
  keepSpoken: "保留整条完成记录",
  confirm: "确认撤销",
  confirmSpoken: "确认撤销整条完成记录",
  running: "正在撤销…",
}

/**
 * Kept outside the component so that each render passes the same object.
 */
const UNCHANGED = {}

type DeedCheckinSheetProps = { deed: Deed; userId: string; onClose: () => void }

/** Records that the member has done a deed, changes that record or withdraws it. Mounted anew for each opening. */
export function DeedCheckinSheet({ deed, userId, onClose }: DeedCheckinSheetProps) {
  // A save replaces the stored note, so the sheet asks for the list itself: one that is missing is read again.
  const existing = useQuery(deedCheckinsQuery(userId)).data?.checkins.find(({ deedId }) => deedId === deed.id)
  // Holds only the fields the member has touched, under a key for this deed. The handle goes to
  // the save, which needs that difference to tell a choice from a value merely shown.
  const [changes, unsent] = useUnsent<Partial<CheckinForm>>(`deed check-in ${deed.id}`, UNCHANGED)
  // With a stored note "A" that is anonymous and changes of { visibility: "private" }, the form
  // shows "A" as private.
  const form = checkinForm(existing, changes)
  const [wantsWithdrawal, setWantsWithdrawal] = useState(false)
  // Derived and not stored, so that the question closes by itself if the record drops out of the
  // list. Otherwise the save button would stay disabled with no question left to answer.
  const isConfirming = wantsWithdrawal && !!existing

  const { save, withdraw } = useCheckinWrites(deed, { userId, form: unsent, onClose })
  // Either write blocks closing, editing and both actions, so a save and a withdrawal cannot be
  // started over each other from here.
  const isWriting = save.isRunning || withdraw.isRunning
  const accent = CATEGORY_ACCENT[deed.category]
  const usualLabel = existing ? "更新这笔记录 →" : "确认完成 · 记入航迹 →"
  const restingLabel = save.failure ? "重新保存 →" : usualLabel

  // Stays undefined until a record exists, as there is nothing yet for a reflection to belong to.
  const source = existing && ({ sourceType: "deed", sourceId: deed.id } as const)
  const { canOpen: canReflect, openerRef, open: reflect, sheet: reflectionSheet } = useReflectionOffer(source)
  useWebFocusReturn()
  // This return must come after all the hooks, because React needs the same hooks in each render.
  // The component stays mounted meanwhile, so its own state is still there when the reflection
  // sheet goes.
  if (reflectionSheet) return <ExplorationReflectionSheet {...reflectionSheet} contextLabel={deed.title} />

  // A tap on the backdrop closes the sheet only while no changed note is held, so that a stray tap
  // does not interrupt writing. A changed visibility alone does not prevent it, and the close
  // button works even with a note.
  return (
    <Sheet
      label="个人完成记录"
      closesOnBackdrop={!isWriting && !changes.note}
      onClose={() => !isWriting && onClose()}
    >
      <SheetContent
        emblem={<DoneBadge color={accent} />}
        kicker="PERSONAL OUTCOME · 个人完成"
        title={deed.title}
        subtitle={
          <Text variant="meta" style={{ color: accent }}>
            {CATEGORY_LABEL[deed.category]} · 本人记录
          </Text>
        }
        closeLabel="关闭 ✕"
        closeDescription="关闭个人完成记录"
        closeDisabled={isWriting}
        onClose={onClose}
        footer={
          <>
            <Notice tone="danger" text={save.failure} />
            <Button
              look={accentLook(accent)}
              size="large"
              label={isWriting ? "正在记下…" : restingLabel}
              description={existing ? "更新完成记录" : "确认完成并保存"}
              busy={save.isRunning}
              disabled={isWriting || isConfirming}
              onPress={() => {
                // Drops the message of an earlier failed withdrawal before the save starts. The
                // save is given the changes and not the merged form, because formToSave reads the
                // stored record again for whatever was left alone.
                withdraw.clearFailure()
                save.run(changes)
              }}
            />
          </>
        }
      >
        <Text variant="small" tone="soft">
          写一句当时的感受（可不填）。这是完成回执，不累计连续天数，也不参与排名。
        </Text>
        <Field
          aria-label="个人完成感受"
          placeholder="例如：第一次认真逛完，最意外的是……"
          lines={3}
          limit={DEED_NOTE_LIMIT}
          counts
          readOnly={isWriting}
          value={form.note}
          // Keeps the visibility too: what was written as private must not turn public under the member's hands.
          onChangeText={(note) => unsent.set({ ...form, note })}
        />
        <ReflectionVisibilityChoice
          heading="这条完成回执的可见性"
          spokenPrefix="完成回执可见性："
          value={form.visibility}
          disabled={isWriting}
          onChange={(visibility) => unsent.change({ visibility })}
        />
        <Text variant="caption" tone="dim">
          只影响这一条完成回执；之后仍可回来修改。
        </Text>
        {canReflect && (
          <Button
            ref={openerRef}
            look="outline"
            label="写或编辑这件事的经历回声 →"
            description="写或编辑这件事的经历回声"
            disabled={isWriting || isConfirming}
            onPress={reflect}
          />
        )}
        {existing && (
          <Withdrawal
            texts={WITHDRAWAL}
            write={withdraw}
            onConfirm={withdraw.run}
            isConfirming={isConfirming}
            onConfirming={setWantsWithdrawal}
            disabled={isWriting}
          />
        )}
      </SheetContent>
    </Sheet>
  )
}

/**
 * Pure decoration, hidden from assistive technology. Font scaling is off because the tick has to
 * fit a circle of fixed size.
 */
function DoneBadge({ color }: { color: string }) {
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: color }]}>
      <Text variant="reading" tone="onDark" bold allowFontScaling={false}>
        ✓
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
})
