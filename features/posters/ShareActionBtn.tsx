/*
 * Turns a named look into the styling of the shared `Button`. `pill` builds the looks once at
 * module level, and the component picks one by key, falling back to `plain`.
 */
import { StyleSheet } from "react-native"
import { BRAND_RED } from "@/shell/links/brand"
import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { FONT } from "@/ui/fonts"

const pill = (border: string, fill: string, color: string, fontSize: number): ButtonLook => ({
  box: { paddingHorizontal: 15, borderRadius: 999, borderColor: border, backgroundColor: fill },
  text: { color, fontFamily: FONT.serif, fontSize, fontWeight: "400" },
  pressed: { opacity: 0.7 },
  disabled: { box: { opacity: 0.52 } },
})

const LOOKS = {
  primary: pill("#0a0a0a", "#0a0a0a", "#ffffff", 12),
  plain: pill("rgba(10,10,10,0.10)", "rgba(10,10,10,0.04)", "#6a6a66", 11.5),
  /** For trying again. */
  remedy: pill(BRAND_RED, "transparent", BRAND_RED, 12),
}

/**
 * The picked props leave out `style`, so callers choose among the looks but cannot restyle a pill.
 */
export type ShareActionBtnProps = Pick<
  ButtonProps,
  "label" | "icon" | "description" | "onPress" | "disabled" | "busy" | "testID"
> & { look?: keyof typeof LOOKS }

/** The pill of every screen that shares something. */
export function ShareActionBtn({ look = "plain", ...button }: ShareActionBtnProps) {
  return <Button {...button} look={LOOKS[look]} style={styles.place} />
}

/**
 * Neither growing nor shrinking, a pill keeps its natural width and moves to the next line of a
 * wrapping row; a very long label stops at the row's width.
 */
const styles = StyleSheet.create({ place: { flexGrow: 0, flexShrink: 0, maxWidth: "100%" } })
