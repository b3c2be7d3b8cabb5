import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Button } from "@/ui/Button"
import { openChat } from "@/ui/navigation"
import { maritimeShadow } from "@/ui/palette"

/** What a list keeps free at its end, so that its last card can be scrolled clear of the button. */
export const POST_BUTTON_ROOM = 56

/** Shouts, ideas and bounties are all written on the chat's home, in one section. */
export const openPosting = (): void => openChat({ focus: "cast" })

/** Floats over the list. */
export function PostButton({ label }: { label: string }) {
  const { bottom } = useSafeAreaInsets()
  return <Button label={label} onPress={openPosting} style={[styles.floating, { bottom: bottom + 18 }]} />
}

const styles = StyleSheet.create({
  floating: {
    position: "absolute",
    right: 18,
    paddingHorizontal: 18,
    borderRadius: 24,
    ...maritimeShadow(0.3),
  },
})
