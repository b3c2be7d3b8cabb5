import { ActivityIndicator, type ActivityIndicatorProps } from "react-native"
import { MARITIME } from "./palette"
import { useOwnTexts } from "./texts/locale"

const TEXTS = { loading: ["加载中", "Loading"] } as const

/** Something is on its way; a screen reader says so too. */
export function Spinner(props: ActivityIndicatorProps) {
  const t = useOwnTexts(TEXTS)
  return <ActivityIndicator aria-label={t.loading} size="small" color={MARITIME.brassDeep} {...props} />
}
