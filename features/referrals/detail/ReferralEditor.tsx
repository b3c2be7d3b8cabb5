/*
 * Edits the company and note of a referral and can remove its pictures. The form holds only what
 * the member has changed; the rest is read from `referral`. A save fills the gaps with freshly
 * read words, sends both texts, puts them into the cache and then refreshes the referral queries.
 * What the service answers about visibility decides the message, and whether the editor closes or
 * the member is taken back to the list.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { refreshAfterFailure, useWrite } from "@/ui/useWrite"
import { returnToReferrals } from "../record/openReferral"
import { UNLISTED_REQUEST } from "../record/presentation"
import { changeCachedReferral, referralItemQuery } from "../record/queries"
import { REFERRAL_LIMITS, type Referral } from "../record/referral"
import { normalizeReferralImageUrls } from "../rules/imageUrls"
import { missingCompanyMessage, referralMutationFailureMessage } from "../rules/messages"
import { FormPanel } from "../writes/FormPanel"
import { type EditedReferral, editReferral } from "../writes/requests"
import { DetailHeader } from "./DetailHeader"

const TEXTS = {
  title: { post: ["编辑发布", "Edit the post"], request: ["编辑求推", "Edit the request"] },
  company: { label: ["公司", "Company"], placeholder: ["公司名", "The company's name"] },
  note: {
    label: ["岗位 / 机会说明", "About the job"],
    placeholder: [
      "补充岗位、JD、要求或内推方式（选填）",
      "The job, what it asks, or how to be referred (optional)",
    ],
  },
  paused: [
    "新配图暂停 · 你可继续修改公司和岗位文字。",
    "New pictures are paused · you can still change the words.",
  ],
  removeImages: [(n: number) => `移除全部已有图片（${n}）`, (n: number) => `Remove all pictures (${n})`],
  removeImagesOfPost: ["移除这条内推的全部已有图片", "Remove all pictures of this referral"],
  save: ["保存修改", "Save"],
  saving: ["正在保存…", "Saving…"],
  saved: ["内推信息已更新", "The referral is updated"],
  savedUnlisted: {
    post: [
      "已更新并转为仅自己可见 · 公司不在公开目录",
      "Updated, and now seen only by you · the company isn't in the directory",
    ],
    request: UNLISTED_REQUEST,
  },
} as const

/**
 * Holds only what was touched. A missing key means "as in the post", whereas "" is a change of its
 * own: a cleared note stays empty, since the defaults below step in for undefined alone.
 */
type Changes = { company?: string; note?: string; removesImages?: boolean }

const UNCHANGED: Changes = {}

/** Mounted anew for each edit, which begins with the post as it is then. */
export function ReferralEditor({ referral, onClose }: { referral: Referral; onClose: () => void }) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  const subject = referral.kind === "seek" ? "request" : "post"
  // One function makes the text for both `failed` and the panel, so the two can't differ.
  const saveFailure = (error: unknown) => referralMutationFailureMessage(error, "保存", referral.kind)
  // A field that the member leaves alone follows the post, which may change on another device meanwhile.
  const [changes, form] = useUnsent<Changes>(`referral ${referral.id}`, UNCHANGED)
  const { company = referral.company, note = referral.note, removesImages } = changes
  const [failure, setFailure] = useState<string>()
  // Drops to 0 as soon as removal is chosen, which also takes the button away. The stored pictures
  // go only with the save.
  const imageCount = removesImages
    ? 0
    : normalizeReferralImageUrls(referral.imageUrls, referral.imageUrl).length

  /** A save replaces both texts: the one that the member leaves alone goes out as the service holds it now. */
  async function wordsToSave() {
    // With both texts typed there is nothing to look up. Otherwise `staleTime: 0` asks the service
    // even if the cache has an answer, and `retry: false` makes a failed read reject at once,
    // before anything is sent.
    const isWhole = changes.company !== undefined && changes.note !== undefined
    const item = isWhole
      ? undefined
      : await cache.fetchQuery({ ...referralItemQuery(referral.id), staleTime: 0, retry: false })
    // If only the note was typed, the company comes from the fresh read and the note from
    // `changes`. The prop stands in when the read was skipped or brought no referral.
    const stored = item?.referral ?? referral
    return {
      company: (changes.company ?? stored.company).trim(),
      note: (changes.note ?? stored.note).trim(),
    }
  }

  /** At a company outside the directory, a post that others could open before may still be open to them. */
  const isSeenAsBefore = ({ publiclyListed, ownerOnly }: EditedReferral) =>
    publiclyListed || (subject === "post" && ownerOnly === false)

  const save = useWrite<void, EditedReferral & { words: Pick<Referral, "company" | "note"> }>({
    form,
    // Tests the name as the field shows it, typed or taken from the post.
    check: () => missingCompanyMessage(company),
    // The message of the last attempt goes first, so it doesn't stand beside a running save.
    // `words` is returned with the answer because `onDone` has to cache exactly what was sent.
    async send(_, { identity }) {
      setFailure(undefined)
      const words = await wordsToSave()
      // An empty list goes out only if removal was chosen; undefined otherwise, as new pictures
      // can't be added here.
      const edit = { id: referral.id, ...words, images: removesImages ? ([] as []) : undefined }
      return { ...(await editReferral(edit, identity)), words }
    },
    // The picture fields are overwritten only after a removal; an ordinary edit leaves them in the
    // cache as they are.
    onDone: ({ words }) => {
      // Should the refresh fail, the post would go on showing its former words.
      changeCachedReferral(cache, referral.id, {
        ...words,
        ...(removesImages && { imageUrls: [], imageUrl: "" }),
      })
      // Awaited, so that the toast follows it.
      return cache.invalidateQueries(ALL_REFERRALS)
    },
    done: (edited) => (isSeenAsBefore(edited) ? t.saved : t.savedUnlisted[subject]),
    failed: saveFailure,
    // The text is kept in state, so it stays in the panel until the next send clears it.
    onFailed: (error) => {
      setFailure(saveFailure(error))
      refreshAfterFailure(cache, [ALL_REFERRALS])
    },
    // Closes the editor only if the post is seen as before. In the other case the line below calls
    // `returnToReferrals` instead, which `||` skips when the first test holds.
    onDoneHere: (edited) => isSeenAsBefore(edited) && onClose(),
    closesPage: (edited) => isSeenAsBefore(edited) || returnToReferrals(),
  })
  const isSaving = save.isRunning

  return (
    <>
      <DetailHeader referral={referral} editedCompany={company} />
      <FormPanel
        submitLabel={isSaving ? t.saving : t.save}
        isSending={isSaving}
        failure={failure}
        onSubmit={save.run}
        onCancel={() => {
          // Cancelling drops the typed changes before the editor goes. `onClose` alone would leave
          // the form's content untouched.
          form.discard()
          onClose()
        }}
      >
        <Text role="heading" variant="heading">
          {t.title[subject]}
        </Text>
        <Field
          {...t.company}
          limit={REFERRAL_LIMITS.company}
          value={company}
          editable={!isSaving}
          onChangeText={(typed) => form.change({ company: typed })}
        />
        <Field
          {...t.note}
          limit={REFERRAL_LIMITS.note}
          lines={5}
          counts
          value={note}
          editable={!isSaving}
          onChangeText={(typed) => form.change({ note: typed })}
        />
        <Notice text={t.paused}>
          {imageCount > 0 && (
            <Button
              look="quiet"
              size="small"
              icon="trash"
              label={t.removeImages(imageCount)}
              description={t.removeImagesOfPost}
              disabled={isSaving}
              onPress={() => form.change({ removesImages: true })}
            />
          )}
        </Notice>
      </FormPanel>
    </>
  )
}
