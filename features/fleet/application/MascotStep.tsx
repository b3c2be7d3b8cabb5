/*
 * Shows the mascot's picture, or a placeholder, next to its name and story. The picture is display
 * only: there is no control here to choose or replace one. Name and story go through the shared
 * draft and are saved by the step's own action, while the tag depends on the saved record.
 */
import { Image, StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { SideBySide } from "@/ui/SideBySide"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ApplicationStep } from "./ApplicationStep"
import { DraftField } from "./DraftField"
import { FormAction } from "./FormAction"
import { isMascotComplete } from "./fleetApplication"
import type { FleetForm } from "./useFleetForm"

const TEXTS = {
  title: ["吉祥物资料", "The mascot"],
  done: ["已有资料", "On file"],
  open: ["图片维护中", "Uploads paused"],
  lead: [
    "新吉祥物图片上传维护中，当前不会打开相册或发送图片。已有图片保持只读展示；已有图片的草稿仍可编辑名称与故事并保存。",
    "Mascot uploads are paused, so no photo library opens and no picture is sent. A picture on file stays as it is; its name and story can still be edited and saved.",
  ],
  picture: ["已上传的吉祥物图片", "The mascot's picture"],
  noPicture: ["新图片上传维护中", "Picture uploads are paused"],
} as const

export function MascotStep({ form, isWide }: { form: FleetForm; isWide: boolean }) {
  const t = useOwnTexts(TEXTS)
  // An empty address is falsy and leads to the placeholder, so no Image is mounted without a
  // source.
  const uri = form.draft.mascotImageUrl
  return (
    <ApplicationStep number="03" texts={t} isDone={isMascotComplete(form.saved)}>
      <SideBySide wide={isWide}>
        {uri ? (
          <Image
            source={{ uri }}
            accessible
            aria-label={t.picture}
            resizeMode="cover"
            style={styles.picture}
          />
        ) : (
          <View style={[styles.placeholder, isWide && styles.tall]}>
            <Text variant="small" tone="dim">
              {t.noPicture}
            </Text>
          </View>
        )}
        <View style={styles.fields}>
          <DraftField form={form} field="mascotName" />
          <DraftField form={form} field="mascotStory" lines={4} />
        </View>
      </SideBySide>
      <FormAction form={form} action="saveMascot" />
    </ApplicationStep>
  )
}

/**
 * Shared by the picture and the wide placeholder, so the column beside the fields has the same
 * height with or without a picture. On a narrow screen the placeholder shrinks to a minimum of
 * 110, as there is no column to match.
 */
const PICTURE_HEIGHT = 220

/**
 * The picture needs its fixed height, since an image loaded from an address has no size of its own
 * in React Native. With "cover" it fills that box and may be cropped at the edges.
 */
const styles = StyleSheet.create({
  picture: {
    width: "100%",
    height: PICTURE_HEIGHT,
    borderRadius: 6,
    backgroundColor: MARITIME.pictureGround,
  },
  placeholder: {
    minHeight: 110,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: MARITIME.brass,
    borderRadius: 6,
  },
  tall: { minHeight: PICTURE_HEIGHT },
  fields: { gap: 14 },
})
