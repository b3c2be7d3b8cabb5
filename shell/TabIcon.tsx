/*
 * Holds the tab icons as line drawings and renders one by name in a given colour. The shapes set
 * no stroke or fill of their own and take them from the surrounding `Svg`.
 */
import Svg, { Circle, Path, Rect } from "react-native-svg"

/**
 * Drawn on a 24 by 24 grid with room for the line: a circle of radius 9 and stroke 1.7 reaches
 * from 2.15 to 21.85.
 */
const DRAWINGS = {
  chat: (
    <Path d="M12 4.2c-5 0-9 3-9 6.9 0 2.2 1.3 4.1 3.3 5.4-.1 1.2-.6 2.3-1.4 3.2 1.9-.1 3.5-.8 4.7-1.9.8.1 1.6.2 2.4.2 5 0 9-3.1 9-6.9s-4-6.9-9-6.9z" />
  ),
  activities: (
    <>
      <Circle cx={12} cy={12} r={9} />
      <Path d="M15.9 8.1l-2.2 5.6-5.6 2.2 2.2-5.6z" />
    </>
  ),
  dm: (
    <>
      <Path d="M9.6 3.8c-3.7 0-6.6 2.3-6.6 5.1 0 1.6 1 3.1 2.5 4-.1.9-.5 1.7-1 2.3 1.4-.1 2.6-.6 3.4-1.4.5.1 1.1.2 1.7.2 3.7 0 6.6-2.3 6.6-5.1s-2.9-5.1-6.6-5.1z" />
      <Path d="M18.6 9.3c1.5.9 2.4 2.3 2.4 3.9 0 1.5-.9 2.9-2.3 3.8.1.9.5 1.7 1 2.4-1.4-.1-2.6-.6-3.4-1.5-.5.1-1.1.2-1.7.2-1.9 0-3.6-.6-4.8-1.6" />
    </>
  ),
  inbox: (
    <>
      <Rect x={3} y={5.2} width={18} height={13.6} rx={2.4} />
      <Path d="M4.2 7.4L12 13.2l7.8-5.8" />
    </>
  ),
  me: (
    <>
      <Circle cx={12} cy={8} r={4} />
      <Path d="M4.4 20.2c.7-3.7 3.7-6 7.6-6s6.9 2.3 7.6 6" />
    </>
  ),
}

/**
 * Taken from the drawings, so a name without an icon fails the type check.
 */
export type TabIconName = keyof typeof DRAWINGS

export function TabIcon({ name, color }: { name: TabIconName; color: string }) {
  return (
    <Svg
      width={24}
      height={24}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={1.7}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {DRAWINGS[name]}
    </Svg>
  )
}
