/*
 * Shows the avatar of the card form and offers two ways to replace it, which are stored
 * differently. A pick from the strip changes the form and waits for the card to be saved, while a
 * photo goes through the upload modal and takes effect at once. A finished upload therefore clears
 * the pick, so that the new photo is shown and no older choice is left in the form.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Avatar } from "@/ui/Avatar"
import { isPresetAvatar, resolveAvatar } from "@/ui/avatarValue"
import { Button } from "@/ui/Button"
import { FieldLabel } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { syncAvatar } from "../parts/syncAvatar"
import { AvatarUploadModal } from "../photo/AvatarUploadModal"
import { trackPhoto } from "../photo/usePhotoWrites"
import type { CardSectionProps } from "./cardForm"
import { WolfStrip } from "./WolfStrip"

const TEXTS = {
  label: ["头像", "AVATAR"],
  withPhoto: {
    heading: ["你的真实头像", "Your photo"],
    button: ["更换 / 撤回照片", "Replace / remove photo"],
  },
  withoutPhoto: {
    heading: ["让同学一眼认出你", "Help classmates recognize you"],
    button: ["从相册上传照片", "Upload from photos"],
  },
  note: [
    "上传后立即生效；更换或撤回时会同步删除旧文件，不经过普通名片保存回写。",
    "Updates apply immediately. Replacing or removing a photo also deletes the previous file.",
  ],
} as const

export function AvatarSection({ form, onChange, storedAvatar }: CardSectionProps & { storedAvatar: string }) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  const [isUploading, setIsUploading] = useState(false)
  // Undefined in the form means that nothing has been picked, so the stored avatar shows through.
  // Heading and button follow what is shown, not what is stored: with a stored photo and a picked
  // preset they are the ones that invite an upload.
  const chosen = form.chosenAvatar ?? storedAvatar
  const { heading, button } = isPresetAvatar(chosen) ? t.withoutPhoto : t.withPhoto
  return (
    <>
      <FieldLabel>{t.label}</FieldLabel>
      <View style={styles.panel}>
        <Avatar
          avatar={resolveAvatar(chosen, form.name, form.school)}
          size={64}
          radius={14}
          initialSize={29}
          emojiSize={32}
        />
        <View style={styles.words}>
          <Text variant="heading">{heading}</Text>
          <Text variant="caption" tone="dim">
            {t.note}
          </Text>
        </View>
      </View>
      <Button
        look="outline"
        icon="image"
        label={button}
        onPress={() => {
          trackPhoto("open", "attempt")
          setIsUploading(true)
        }}
      />
      <WolfStrip chosen={chosen} onChoose={(chosenAvatar) => onChange({ chosenAvatar })} />
      <AvatarUploadModal
        visible={isUploading}
        currentAvatarUrl={storedAvatar}
        onClose={() => setIsUploading(false)}
        onUploaded={(avatarUrl) => {
          // The new address goes to the cache together with clearing the pick, because without a
          // pick this section falls back on storedAvatar, which the editor takes from the record
          // it has read.
          syncAvatar(cache, avatarUrl)
          onChange({ chosenAvatar: undefined })
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  panel: { flexDirection: "row", alignItems: "center", gap: 14 },
  words: { flex: 1, gap: 2 },
})
