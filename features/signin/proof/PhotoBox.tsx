/*
 * Shows a labelled box that is pressed to choose a photo. It holds no state: the parent passes the
 * chosen picture and whether a pick is running, and gets the press back. Until there is a picture,
 * the box shows an invitation to tap.
 */
import { Image, StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

type PhotoBoxProps = {
  label: string
  hint: string
  /**
   * Can be set while isPicking is true, when a second photo is being chosen; the first then stays
   * visible under the spinner.
   */
  uri: string | undefined
  isPicking: boolean
  onPress: () => void
}

export function PhotoBox({ label, hint, uri, isPicking, onPress }: PhotoBoxProps) {
  return (
    <View style={styles.group}>
      <FieldLabel>{label}</FieldLabel>
      <Text variant="small" tone="dim">
        {hint}
      </Text>
      <Pressable aria-busy={isPicking} onPress={onPress} style={styles.box}>
        {uri ? (
          <Image aria-label={label} source={{ uri }} resizeMode="contain" style={styles.photo} />
        ) : (
          <Invitation />
        )}
        {isPicking && <Spinner style={styles.spinner} />}
      </Pressable>
    </View>
  )
}

function Invitation() {
  const t = useText()
  return (
    <>
      <Text variant="display" tone="brass">
        {t("auth.signin.upload_plus")}
      </Text>
      <Text variant="body" tone="brass">
        {t("auth.signin.upload_tap")}
      </Text>
    </>
  )
}

/**
 * The fixed height keeps the content below from jumping when a photo replaces the invitation. The
 * photo is shown whole: a 3000 by 4000 portrait becomes 138 high inside the borders and about 104
 * wide. The spinner is positioned absolutely so that it doesn't push the photo aside.
 */
const styles = StyleSheet.create({
  group: { gap: 8 },
  box: {
    height: 140,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderWidth: 1,
    borderStyle: "dashed",
    borderColor: MARITIME.brass,
    borderRadius: 8,
    backgroundColor: MARITIME.paper,
  },
  photo: { width: "100%", height: "100%" },
  spinner: { position: "absolute" },
})
