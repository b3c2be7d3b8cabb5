/*
 * Shows a label, a hint and a box to press that holds the picked photo or, without one, an
 * invitation to pick. It keeps no state: the parent picks in onPress and passes the outcome back
 * as uri.
 */
import { Image, Pressable, StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { FieldLabel } from "./Field"
import { Hint } from "./Hint"

type PhotoBoxProps = {
  label: string
  hint: string
  uri: string | undefined
  /**
   * Lays a spinner over the box, so an earlier photo stays in view while another is picked.
   */
  isPicking: boolean
  onPress: () => void
}

export function PhotoBox({ label, hint, uri, isPicking, onPress }: PhotoBoxProps) {
  return (
    <View style={styles.group}>
      <FieldLabel>{label}</FieldLabel>
      <Hint>{hint}</Hint>
      <Pressable
        role="button"
        aria-busy={isPicking}
        onPress={onPress}
        style={({ pressed }) => [styles.box, pressed && styles.pressed]}
      >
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

/**
 * Returns a fragment, so that both texts are direct children of the box and are centred by its
 * styles.
 */
function Invitation() {
  const t = useText()
  return (
    <>
      <Text style={styles.plus}>{t("auth.signin.upload_plus")}</Text>
      <Text style={styles.tap}>{t("auth.signin.upload_tap")}</Text>
    </>
  )
}

/**
 * The spinner is absolute and takes no room, so nothing shifts when it comes or goes.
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
  pressed: { opacity: 0.7 },
  photo: { width: "100%", height: "100%" },
  plus: { color: MARITIME.brassDeep, fontSize: 28, lineHeight: 36 },
  tap: { color: MARITIME.brassDeep, fontSize: 14, lineHeight: 20 },
  spinner: { position: "absolute" },
})
