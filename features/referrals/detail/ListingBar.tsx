/*
 * Shows the owner a notice on who can see the referral, with buttons to edit it and to close or
 * relist it. The wording comes from one of two sets with the same keys, for a post or for a
 * request, and the status decides which sentence and which action apply.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { useOwnTexts } from "@/ui/texts/locale"
import { REQUEST_IS_UNSEEN } from "../record/presentation"
import { REFERRAL_LISTS } from "../record/queries"
import type { Referral } from "../record/referral"
import { StatusButton } from "../writes/StatusButton"
import { useStatusChange } from "../writes/useStatusChange"

const TEXTS = {
  ownerOnly: ["仅自己可见 · 公司不在公开目录", "Seen only by you · the company isn't in the directory"],
  linkOnly: [
    "已发布 · 公司不在公开目录 · 拿到链接的校友可见",
    "Posted · the company isn't in the directory · alumni with the link can see it",
  ],
  post: {
    open: ["已发布 · 其他校友可见", "Posted · other alumni can see it"],
    closed: ["已招满 · 已下架 · 其他校友不可见", "Filled · taken down · other alumni can't see it"],
    edit: ["编辑发布", "Edit"],
    close: ["已招满，下架这条内推", "Filled · take down this referral"],
    relist: ["重新挂出这条内推", "List again: this referral"],
  },
  request: {
    open: REQUEST_IS_UNSEEN,
    closed: ["求推已结束 · 不再计入匿名人数", "The request has ended · it is no longer counted"],
    edit: ["编辑求推", "Edit"],
    close: ["不求了 · 结束这条求推", "End the request for this company"],
    relist: ["重新求推这家公司", "Ask again: this company"],
  },
} as const

/** Tells the owner whether the post is listed, and changes that. */
export function ListingBar({ referral, onEdit }: { referral: Referral; onEdit: () => void }) {
  const texts = useOwnTexts(TEXTS)
  const subject = referral.kind === "seek" ? "request" : "post"
  const t = texts[subject]
  // Whatever isn't "closed" counts as listed, a missing status too.
  const isListed = referral.status !== "closed"
  // Aims at the opposite of the present status: a listed referral can only be closed here, a
  // closed one only opened. While a change is under way, its `changingId` disables the edit
  // button.
  const changer = useStatusChange(isListed ? "closed" : "open", { refreshes: REFERRAL_LISTS, subject })
  // Sets the tone alone. A post that is open by link only still gets "success", though its text
  // differs.
  const isSeen = isListed && !referral.ownerOnly

  // The order matters: a closed referral says so even if it is also `ownerOnly`. `publiclyListed`
  // is compared with false, so a missing value reads as plainly open.
  function state() {
    if (!isListed) return t.closed
    if (referral.ownerOnly) return texts.ownerOnly
    return subject === "post" && referral.publiclyListed === false ? texts.linkOnly : t.open
  }

  return (
    <Notice tone={isSeen ? "success" : "warning"} text={state()}>
      <View style={styles.buttons}>
        {isListed && (
          <Button
            label={t.edit}
            disabled={changer.changingId !== undefined}
            onPress={onEdit}
            style={styles.edit}
          />
        )}
        <StatusButton id={referral.id} changer={changer} description={isListed ? t.close : t.relist} />
      </View>
    </Notice>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginVertical: 2 },
  edit: { flexGrow: 1 },
})
