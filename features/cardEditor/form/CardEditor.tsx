/*
 * Edits the card and the bio as one form whose unsaved changes can outlast a visit. The record
 * that was read fills the form, the sections change it through `change` and the bio through its
 * own field, and a save marks what is being sent before it hands everything to useCardSave.
 * Without a record no section is drawn and nothing is saved, since an empty form could overwrite
 * what the member already has.
 */
import { useLayoutEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { meQuery } from "@/core/queries/me"
import { holdIdentity } from "@/core/session/session"
import { unsentForm } from "@/core/writes/unsentForms"
import { ActionBar } from "@/ui/ActionBar"
import { Button } from "@/ui/Button"
import { NotLoaded } from "@/ui/Loaded"
import { PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useScrollToSection } from "@/ui/useScrollToSection"
import { useSettledRead } from "@/ui/useSettledRead"
import { useTimeout } from "@/ui/useTimeout"
import { useUnsent } from "@/ui/useUnsent"
import { EditorSection } from "../parts/EditorSection"
import { AvatarSection } from "./AvatarSection"
import { BioEditSection } from "./BioEditSection"
import { type CardForm, cardChange, formOfRecord, formOverRecord, hasCardChanged, maySave } from "./cardForm"
import { draftBioInChat } from "./draftBioInChat"
import { SchoolSection } from "./SchoolSection"
import { TagsSection } from "./TagsSection"
import { BasicsSection, CompanySection, LocationSection } from "./textSections"
import { type BioForm, useBioField } from "./useBioField"
import { type SaveDestination, useCardSave } from "./useCardSave"
import { VoyageSection } from "./VoyageSection"

const TEXTS = {
  title: ["完善你的名片", "Complete your card"],
  lead: [
    "头像、公司、方向、标签 —— 填好让 AI 给你匹配更准的人。第一次填完，画像 +15%。",
    "Add your avatar, organization, role, and tags so AI can make better matches. Completing it for the first time adds 15% to your profile.",
  ],
  import: ["📎 上传简历 / 名片 / 截图 → AI 自动填", "📎 Upload résumé / card / screenshot → AI fill"],
  loadFailed: [
    "名片资料读取失败 · 这里先不放表单：拿一张空表保存会把你已有的公司 / 方向 / 标签覆盖掉",
    "Card details could not be loaded · the form stays hidden so an empty save cannot overwrite your organization, role, or tags",
  ],
  save: ["只存", "Save"],
  saveAndShare: ["存 & 生成可分享名片 →", "Save & generate share card →"],
  saving: ["存中…", "Saving…"],
  footer: ["存后立即生效 · 影响 AI 给你的匹配", "Changes apply immediately · they improve your AI matches"],
} as const

/** Between the avatar and the bio, by the names that an address may ask for. */
const SECTIONS = Object.entries({
  basics: BasicsSection,
  school: SchoolSection,
  location: LocationSection,
  company: CompanySection,
  tags: TagsSection,
  voyage: VoyageSection,
})

const JUMP_DELAY_MS = 120

/** Until the record has been read, there is only a card that was kept before. */
type EditorForm = { card?: CardForm; bio: BioForm }

/**
 * `keeps` compares the bio with this very object by identity to see whether there is one worth
 * keeping, so it has to stay a single shared constant.
 */
const UNFILLED: EditorForm = { bio: { text: "" } }
/**
 * Shared by the editor and discardCardChanges, so that both reach the same unsent form.
 */
const FORM_NAME = "card"

/** Also changes that a failed save has left for the next visit. */
export const discardCardChanges = (): void =>
  unsentForm<EditorForm>(holdIdentity().userId, FORM_NAME).discard()

/** The form is filled once a visit; later reads change only what a save compares it with. */
export function CardEditor({ section, onImport }: { section?: string; onImport: () => void }) {
  const t = useOwnTexts(TEXTS)
  const read = useSettledRead(meQuery(), { readsAnew: true })
  const me = read.data
  // `keeps` picks what is worth holding on to: a card that differs from the record, or whose
  // record hasn't been read yet, and a bio that is unsaved. With a changed tag and an untouched
  // bio, the card is kept beside the empty bio; with neither, undefined says that there is nothing
  // to keep. It uses `bio`, which is declared below, so it must not be called before that line has
  // run.
  const [{ card: form, bio: typedBio }, editor] = useUnsent<EditorForm>(FORM_NAME, UNFILLED, {
    keeps(now) {
      const card = now.card && (!me || hasCardChanged(now.card, me)) ? now.card : undefined
      const kept = { card, bio: bio.isUnsaved(now.bio) ? now.bio : UNFILLED.bio }
      return card || kept.bio !== UNFILLED.bio ? kept : undefined
    },
  })
  // Merges into the form as it is when the update runs, not as it was at this render, so that two
  // quick changes don't undo each other.
  const bio = useBioField(typedBio, (part) => editor.set((now) => ({ ...now, bio: { ...now.bio, ...part } })))
  const saving = useCardSave(editor)
  const [isUpToDate, setIsUpToDate] = useState(false)
  // Without a dependency list this runs after every render, and the guard below is what ends it:
  // once the record has been merged in, a form that is present is left alone. A form that has gone
  // is filled again, even if isUpToDate is already set. As a layout effect it does so before the
  // screen is painted.
  useLayoutEffect(() => {
    // The form that is on its way stays as it was sent, or it wouldn't empty itself once it has arrived.
    if (!me || (form && (isUpToDate || saving.isRunning))) return
    // A card kept from before is combined with the record just read, so that its changes aren't
    // lost; without one the record alone makes the form.
    editor.change({ card: form ? formOverRecord(form, me) : formOfRecord(me) })
    setIsUpToDate(true)
  })
  // A missing card stays missing, so a change can't create a form that holds a single field.
  const change = (changed: Partial<CardForm>) =>
    editor.set((now) => ({ ...now, card: now.card && { ...now.card, ...changed } }))

  const { scrollRef, sectionRef, scrollToSection } = useScrollToSection()
  const isFilled = form !== undefined
  // Waits for the form to be filled, since the sections aren't drawn without it and there would be
  // nothing to scroll to.
  useTimeout(() => section && scrollToSection(section, { above: 16 }), { ms: JUMP_DELAY_MS, after: isFilled })

  function save(destination: SaveDestination): void {
    if (!form || !me) return
    // Should only the answer be lost, a field that is then set back must be sent, too.
    editor.set({
      card: { ...form, sent: Object.keys(cardChange(form)) },
      bio: { ...typedBio, isSent: bio.change !== undefined },
    })
    // A bio without a change goes along as undefined, in step with the isSent mark set above.
    saving.run({ form, me, bio: bio.change, destination })
  }

  // Both buttons run the same write and differ in the destination, so while one is saving both are
  // blocked and say so. Card and bio are judged together: if maySave refuses either, neither
  // button works.
  const saveButton = (destination: SaveDestination, label: string) => ({
    label: saving.isRunning ? t.saving : label,
    disabled: saving.isRunning || !form || !maySave(form, bio.text),
    onPress: () => save(destination),
  })

  // The sections need form and record together. A card kept from before isn't shown on its own,
  // because the stored avatar and the check for unsaved changes come from the record.
  return (
    <>
      <PageScroll ref={scrollRef}>
        <View style={styles.intro}>
          <Text role="heading" aria-level={2} variant="display">
            {t.title}
          </Text>
          <Text variant="small" tone="dim">
            {t.lead}
          </Text>
        </View>
        <Button look="secondary" label={t.import} onPress={onImport} />
        {form && me ? (
          <>
            <EditorSection ref={sectionRef("avatar")}>
              <AvatarSection form={form} onChange={change} storedAvatar={me.avatarUrl} />
            </EditorSection>
            {SECTIONS.map(([name, Section]) => (
              <EditorSection key={name} ref={sectionRef(name)}>
                <Section form={form} onChange={change} />
              </EditorSection>
            ))}
            <EditorSection ref={sectionRef("bio")}>
              <BioEditSection
                bio={bio}
                onAskForDraft={() =>
                  draftBioInChat(bio.text, {
                    hasUnsavedChanges: hasCardChanged(form, me) || bio.isUnsaved(typedBio),
                    onDiscard: editor.discard,
                  })
                }
              />
            </EditorSection>
          </>
        ) : (
          <NotLoaded read={read} failed={t.loadFailed} />
        )}
      </PageScroll>
      <ActionBar note={t.footer}>
        <Button look="secondary" {...saveButton("back", t.save)} style={styles.save} />
        <Button {...saveButton("share_card", t.saveAndShare)} style={styles.saveAndShare} />
      </ActionBar>
    </>
  )
}

const styles = StyleSheet.create({ intro: { gap: 4 }, save: { flex: 1 }, saveAndShare: { flex: 3 } })
