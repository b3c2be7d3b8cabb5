/*
 * Lets a member pick a photo, lay it under the frame and upload it, or take the present one down.
 * `PhotoDialog` keeps the one placement in state: a pick fills it, the stage and the controls
 * replace it with a new object, and the upload reads it when the button is pressed. The writes
 * come from `usePhotoWrites`, which also aborts an upload still under way when the dialog
 * unmounts.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { isPicture } from "@/ui/avatarValue"
import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { SHEET_CARD } from "../parts/sheetCard"
import { CropControls } from "./CropControls"
import { CropStage } from "./CropStage"
import type { Placement } from "./cropGeometry"
import { type PhotoDialogProps, usePhotoWrites } from "./usePhotoWrites"

const TEXTS = {
  title: ["上传真实头像", "Upload your photo"],
  lead: [
    "白框内是最终头像 · 拖动、缩放后上传。更换会先安全撤回旧文件。",
    "The white frame is your final avatar. Drag or zoom; replacing it safely removes the old file.",
  ],
  choose: ["从相册选择照片", "Choose from photos"],
  cancel: ["取消", "Cancel"],
  upload: ["确认上传", "Upload"],
  remove: ["撤回当前照片并删除文件", "Remove current photo and delete file"],
} as const

/**
 * The spread is shallow: this `text` replaces the link look's own `text` whole, and the shared
 * look itself stays as it is.
 */
const REMOVAL_LOOK = { ...BUTTON_LOOKS.link, text: { color: MARITIME.danger } }

/** Sets a photo as the member's avatar, or takes it down. Both are written at once, apart from the card's save. */
export function AvatarUploadModal({ visible, ...props }: PhotoDialogProps & { visible: boolean }) {
  const t = useOwnTexts(TEXTS)
  return (
    <Sheet visible={visible} onClose={props.onClose} label={t.title} look="centered">
      <PhotoDialog {...props} />
    </Sheet>
  )
}

function PhotoDialog(props: PhotoDialogProps) {
  const t = useOwnTexts(TEXTS)
  const [picture, setPicture] = useState<Placement>()
  // With `setPicture` as the callback, a new pick starts over at the least zoom, centred. A pick
  // that was cancelled calls nothing, so the former placement stays.
  const { pick, upload, remove } = usePhotoWrites(props, setPicture)
  // One flag for both writes, since both name the same avatar as the one they expect to replace:
  // after the first, the second would name an outdated one.
  const isBusy = upload.isRunning || remove.isRunning
  // Cancel stays enabled while a write runs, as closing is the way to stop an upload. Removal is
  // offered while no new photo is chosen, and just for an avatar that `isPicture` accepts.
  const footer = (
    <>
      <View style={styles.buttons}>
        <Button look="quiet" label={t.cancel} onPress={props.onClose} style={styles.button} />
        <Button
          label={t.upload}
          disabled={!picture}
          busy={isBusy}
          onPress={() => picture && upload.run(picture)}
          style={styles.button}
        />
      </View>
      {!picture && isPicture(props.currentAvatarUrl) && (
        <Button
          look={REMOVAL_LOOK}
          size="small"
          label={t.remove}
          disabled={isBusy}
          onPress={() => remove.run()}
        />
      )}
    </>
  )
  // Nothing sets `picture` back to undefined, so once a photo is chosen the stage stays until the
  // dialog unmounts.
  return (
    <View style={SHEET_CARD}>
      <SheetContent kicker="PHOTO IDENTITY" title={t.title} footer={footer}>
        <Text variant="caption" tone="dim">
          {t.lead}
        </Text>
        {picture ? (
          <>
            <CropStage picture={picture} onChange={setPicture} />
            <CropControls picture={picture} onChange={setPicture} onChooseAgain={() => pick.run()} />
          </>
        ) : (
          <Pressable aria-label={t.choose} onPress={() => pick.run()} style={styles.empty}>
            <Text variant="display">📷</Text>
            <Text variant="body" tone="brass" bold>
              {t.choose}
            </Text>
          </Pressable>
        )}
      </SheetContent>
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10 },
  button: { flex: 1 },
  empty: {
    height: 160,
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    borderWidth: 1,
    borderRadius: 10,
    borderStyle: "dashed",
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.surface,
  },
})
