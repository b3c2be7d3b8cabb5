import { type ReactNode, useEffect, useEffectEvent, useRef } from "react"
import { Dimensions, View } from "react-native"
import { useToast } from "@/ui/ToastProvider"

type InSightProps = {
  failure: string | undefined
  /** Another one tells the same failure anew. */
  occasion?: unknown
  children: ReactNode
}

/** For a line that may stand far from the button which it answers: where nobody sees its failure, a toast says the same. */
export function InSight({ failure, occasion, children }: InSightProps) {
  const line = useRef<View>(null)
  const { show } = useToast()
  const tell = useEffectEvent((text: string) => {
    line.current?.measureInWindow((_left, top, _width, height) => {
      if (top < 0 || top + height > Dimensions.get("window").height) show(text)
    })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each occasion counts.
  useEffect(() => {
    if (failure) tell(failure)
  }, [failure, occasion])
  return (
    <View ref={line} collapsable={false}>
      {children}
    </View>
  )
}
