import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native"
import { Icon, type IconName } from "./Icon"
import { Pressable, type PressableProps } from "./Pressable"
import { MARITIME } from "./palette"
import { Spinner } from "./Spinner"
import { Text } from "./Text"

export type ButtonLook = {
  box: ViewStyle
  text: TextStyle & { color: string }
  pressed?: ViewStyle
  /** In place of the usual paling. */
  disabled?: { box?: ViewStyle; text?: TextStyle }
}

const filled = (backgroundColor: string, borderColor: string, color: string): ButtonLook => ({
  box: { backgroundColor, borderColor },
  text: { color },
})

export const BUTTON_LOOKS = {
  /** What a screen or card is for; one at a time. */
  primary: {
    ...filled(MARITIME.ink, MARITIME.brass, MARITIME.brassLight),
    disabled: {
      box: { backgroundColor: MARITIME.paperDeep, borderColor: MARITIME.line },
      text: { color: MARITIME.dim },
    },
  },
  secondary: filled(MARITIME.paperDeep, MARITIME.brass, MARITIME.inkSoft),
  outline: filled("transparent", MARITIME.brass, MARITIME.brassDeep),
  /** The way out. */
  quiet: filled("transparent", MARITIME.line, MARITIME.dim),
  danger: filled(MARITIME.danger, MARITIME.danger, MARITIME.onDark),
  /** The primary and the secondary button of a dark panel. */
  gold: filled(MARITIME.brassLight, MARITIME.brass, MARITIME.ink),
  onDark: filled("transparent", MARITIME.frameOnDark, MARITIME.brassLight),
  /** Only its words, in line with the text above. */
  link: { box: { paddingHorizontal: 0, borderWidth: 0 }, text: { color: MARITIME.brassDeep } },
} satisfies Record<string, ButtonLook>

/** The primary button in a colour of its own. */
export const accentLook = (accent: string): ButtonLook => ({
  ...BUTTON_LOOKS.primary,
  ...filled(accent, accent, MARITIME.onDark),
})

const SIZES = {
  small: StyleSheet.create({
    box: { minHeight: 40, paddingHorizontal: 12 },
    text: { fontSize: 13, lineHeight: 18 },
  }),
  regular: StyleSheet.create({
    box: { minHeight: 44, paddingHorizontal: 14 },
    text: { fontSize: 14, lineHeight: 20 },
  }),
  large: StyleSheet.create({
    box: { minHeight: 50, paddingHorizontal: 16, borderRadius: 8 },
    text: { fontSize: 16, lineHeight: 22 },
  }),
}

export type ButtonProps = Pick<
  PressableProps,
  "accessibilityHint" | "takesFastTaps" | "ref" | "tabIndex" | "testID"
> & {
  label: string
  /** A second, smaller line. */
  note?: string
  onPress: () => void
  /** For screen readers, where the label alone doesn't say what the button does. */
  description?: string
  role?: "button" | "link"
  look?: keyof typeof BUTTON_LOOKS | ButtonLook
  size?: keyof typeof SIZES
  icon?: IconName
  /** For an icon that tells of something switched on. */
  isIconFilled?: boolean
  disabled?: boolean
  /** Its work is under way: it shows a spinner and can't be pressed. */
  busy?: boolean
  /** Its place among its neighbours. */
  style?: StyleProp<ViewStyle>
}

/** Few fonts have this sign, so a label that begins with it gets the drawn icon in its place. */
const COPY_SIGN = "⧉ "

export function Button({
  label,
  note,
  description = note ? `${label} ${note}` : label,
  look = "primary",
  size = "regular",
  icon = label.startsWith(COPY_SIGN) ? "copy" : undefined,
  isIconFilled,
  disabled = false,
  busy = false,
  style,
  ...props
}: ButtonProps) {
  const colors: ButtonLook = typeof look === "string" ? BUTTON_LOOKS[look] : look
  const off = disabled && !busy ? (colors.disabled ?? PALE) : undefined
  const color = String(off?.text?.color ?? colors.text.color)
  const words = (
    <Text style={[styles.text, SIZES[size].text, colors.text, off?.text]}>
      {label.replace(COPY_SIGN, "")}
    </Text>
  )
  return (
    <Pressable
      {...props}
      aria-label={description}
      aria-busy={busy}
      disabled={disabled || busy}
      style={[styles.box, SIZES[size].box, colors.box, off?.box, style]}
      pressedStyle={colors.pressed}
    >
      {busy ? (
        <Spinner aria-hidden color={color} />
      ) : (
        icon && <Icon name={icon} color={color} filled={isIconFilled} />
      )}
      {note ? (
        <View style={styles.lines}>
          {words}
          <Text variant="caption" centered style={{ color }}>
            {note}
          </Text>
        </View>
      ) : (
        words
      )}
    </Pressable>
  )
}

const PALE: ButtonLook["disabled"] = { box: { opacity: 0.5 } }

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
  },
  lines: { flexShrink: 1, gap: 2 },
  text: { flexShrink: 1, fontWeight: "700", textAlign: "center" },
})
