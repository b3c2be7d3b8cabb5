import { onlineManager } from "@tanstack/react-query"
import { type ComponentType, type ReactNode, useEffect, useState } from "react"
import { reloadPage } from "@/platform/page"
import { LoadFailedNotice } from "./LoadFailedNotice"
import { useOwnTexts } from "./texts/locale"

type Load<Props> = () => Promise<ComponentType<Props>>
type State<Props> =
  | { step: "loading"; isRetry: boolean }
  | { step: "failed"; needsReload: boolean }
  | { step: "loaded"; Component: ComponentType<Props> }

export type CodeFailureProps = {
  onRetry: () => void
  /** Where a retry has failed as well: a newer release may have taken the code away that this page asks for. */
  onReload?: () => void
}

type StandIns = { placeholder?: ReactNode; Failure?: ComponentType<CodeFailureProps> }

/**
 * A component whose code is fetched when it is first drawn, or by `preload` before that:
 * `const Poster = loadOnDemand(async () => (await import("./Poster")).Poster)`.
 *
 * Not `React.lazy`: React holds such content back for 300 ms once a placeholder was shown.
 */
export function loadOnDemand<Props extends object>(load: Load<Props>, standIns: StandIns = {}) {
  let loaded: ComponentType<Props> | undefined
  const loadOnce: Load<Props> = async () => {
    loaded ??= await load()
    return loaded
  }
  const draw = (props: Props) => (
    <OnDemand loaded={loaded} load={loadOnce} {...standIns} componentProps={props} />
  )
  // A failure shows, with its retry, once the component is drawn.
  const preload = async (): Promise<void> => void (await loadOnce().catch(() => {}))
  return Object.assign(draw, { preload })
}

const RETRY = { step: "loading", isRetry: true } as const

type OnDemandProps<Props> = StandIns & {
  loaded: ComponentType<Props> | undefined
  load: Load<Props>
  componentProps: Props
}

function OnDemand<Props extends object>(props: OnDemandProps<Props>) {
  const { loaded, load, placeholder, Failure = PartFailed, componentProps } = props
  const [state, setState] = useState<State<Props>>(
    loaded ? { step: "loaded", Component: loaded } : { step: "loading", isRetry: false },
  )

  useEffect(() => {
    if (state.step !== "loading") return
    let isDrawn = true
    const settle = (next: State<Props>) => isDrawn && setState(next)
    load().then(
      (Component) => settle({ step: "loaded", Component }),
      // Without a network, a reload would lose the page.
      () => settle({ step: "failed", needsReload: state.isRetry && onlineManager.isOnline() }),
    )
    return () => {
      isDrawn = false
    }
  }, [state, load])

  // As with failed reads, the network's return is a retry: otherwise every tab opened meanwhile asks for its own.
  useEffect(() => {
    if (state.step !== "failed") return
    return onlineManager.subscribe((isOnline) => isOnline && setState(RETRY))
  }, [state.step])

  if (state.step === "loaded") return <state.Component {...componentProps} />
  if (state.step === "loading") return placeholder
  return <Failure onRetry={() => setState(RETRY)} onReload={state.needsReload ? reloadPage : undefined} />
}

export function PartFailed(actions: CodeFailureProps) {
  const t = useOwnTexts({ failed: ["这一部分没有加载出来", "This part could not be loaded"] })
  return <LoadFailedNotice compact label={t.failed} {...actions} />
}
