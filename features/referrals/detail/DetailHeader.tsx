/*
 * Draws the dark panel that heads a referral, both for reading and for editing. One optional prop
 * decides between the two: with `editedCompany` the plate and the line speak of the edit and the
 * heading follows what is typed, without it they go by the referral's kind.
 */
import { StyleSheet, View } from "react-native"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CARD_TEXTS } from "../cards/cardTexts"
import { KIND_TEXTS } from "../record/presentation"
import type { Referral } from "../record/referral"

const TEXTS = {
  mine: CARD_TEXTS.mine,
  request: ["我的求推", "My request"],
  plate: {
    editing: ["编辑内推", "Edit referral"],
    broker: KIND_TEXTS.broker,
    offer: ["校友内推", "Alumni referral"],
    seek: KIND_TEXTS.seek,
  },
  line: ["内推详情 · 先看清机会，再私信沟通", "Read about the opening first, then write"],
  editingLine: [
    "修改公司和岗位说明；已有图片可移除 · 保存后更新原帖",
    "Change the company and description, or remove the pictures · saving updates the post",
  ],
} as const

type DetailHeaderProps = { referral: Referral /** What is typed, during an edit. */; editedCompany?: string }

/**
 * A typed name of blanks alone trims to "", so the heading falls back to the stored company and is
 * not left empty.
 */
export function DetailHeader({ referral, editedCompany }: DetailHeaderProps) {
  const t = useOwnTexts(TEXTS)
  // Compared with undefined because "" is an edit too: the member has just cleared the field, and
  // the header must not switch back to reading.
  const isEditing = editedCompany !== undefined
  const kind = referral.kind ?? "offer"
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <View style={styles.plates}>
        <BrassPlate>{t.plate[isEditing ? "editing" : kind]}</BrassPlate>
        {referral.isMine && (
          <Text variant="meta" tone="gold">
            {kind === "seek" ? t.request : t.mine}
          </Text>
        )}
      </View>
      <Text role="heading" variant="display" tone="onDark">
        {editedCompany?.trim() || referral.company}
      </Text>
      {(isEditing || kind !== "seek") && (
        <Text variant="small" tone="onDarkDim">
          {isEditing ? t.editingLine : t.line}
        </Text>
      )}
    </DarkGoldPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 8, padding: 20 },
  plates: { flexDirection: "row", alignItems: "center", gap: 10 },
})
