import { StyleSheet } from "react-native"
import { Button, type ButtonProps } from "./Button"

const LOOKS = { filled: "primary", plain: "outline", link: "link" } as const

type PanelButtonProps = Omit<ButtonProps, "look" | "style"> & { look?: keyof typeof LOOKS }

/** What a panel or an empty page offers to do next; as wide as its place, up to what a hand reaches. */
export function PanelButton({ look = "filled", ...props }: PanelButtonProps) {
  return <Button {...props} look={LOOKS[look]} style={styles.wide} />
}

const styles = StyleSheet.create({ wide: { width: "100%", maxWidth: 380 } })
