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
  listed: ["已发布 · 其他校友可见", "Posted · other alumni can see it"],
  unseen: REQUEST_IS_UNSEEN,
  takenDown: ["已招满 · 已下架 · 其他校友不可见", "Filled · taken down · other alumni can't see it"],
  edit: ["编辑发布", "Edit"],
  close: ["已招满，下架这条内推", "Filled · take down this referral"],
  relist: ["重新挂出这条内推", "List again: this referral"],
} as const

/** Tells the owner whether the post is listed, and changes that. */
export function ListingBar({ referral, onEdit }: { referral: Referral; onEdit: () => void }) {
  const t = useOwnTexts(TEXTS)
  const isListed = referral.status !== "closed"
  const changer = useStatusChange(isListed ? "closed" : "open", { refreshes: REFERRAL_LISTS })
  const whoSees = referral.kind === "seek" ? t.unseen : t.listed
  return (
    <Notice tone={isListed ? "success" : "warning"} text={isListed ? whoSees : t.takenDown}>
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
