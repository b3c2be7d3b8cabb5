import { useRouter } from "expo-router"
import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"

export function BackButton({ size }: { size: number }) {
  const t = useOwnTexts({ back: ["返回", "Back"] })
  const router = useRouter()
  const goBack = () => (router.canGoBack() ? router.back() : router.replace("/(tabs)/chat"))
  return (
    <Pressable
      role="button"
      aria-label={t.back}
      hitSlop={10}
      onPress={goBack}
      style={({ pressed }) => [styles.circle, { width: size, height: size }, pressed && styles.pressed]}
    >
      <Text allowFontScaling={false} style={styles.chevron}>
        ‹
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  circle: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 999,
    borderWidth: 1,
    borderColor: MARITIME.frame,
  },
  pressed: { opacity: 0.6 },
  chevron: { marginTop: -3, color: MARITIME.ink, fontSize: 22, lineHeight: 24 },
})
