import { useEffect, useRef, useState } from "react"
import { type DeedScene, resolveDeedScene } from "@/core/deeds/deedScene"
import { createListeners } from "@/core/listeners"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { SHOUT_PARAMS, useFirstRouteParams, useSetOwnRouteParams } from "@/ui/navigation"
import type { BoostedShout } from "./boost/boostedShout"
import type { ShoutOpening } from "./composer/shoutDraft"
import { isShoutKind, type ShoutKind } from "./shoutKinds"

const ShoutComposer = loadOnDemand(async () => (await import("./composer/ShoutComposer")).ShoutComposer)
const ShoutBoostSheet = loadOnDemand(async () => (await import("./boost/ShoutBoostSheet")).ShoutBoostSheet)

const openings = createListeners<[ShoutOpening]>()

/** Opens a clean form, from anywhere inside the chat. Another screen goes there with `openChat({ shoutSeed })`. */
export const openShoutComposer = (kind: ShoutKind, prefill = "", deedScene: DeedScene | null = null): void =>
  openings.tell({ kind, prefill, deedScene })

type Shown = { count: number; opening?: ShoutOpening; boosted?: BoostedShout }

/** The chat's shout composer and the boost sheet that follows it, whether or not there is a conversation. */
export function ShoutComposerHost() {
  const [{ count, opening, boosted }, setShown] = useState<Shown>({ count: 0 })
  useEffect(
    () => openings.subscribe((next) => setShown((now) => ({ count: now.count + 1, opening: next }))),
    [],
  )
  useShoutHandOff()

  const close = () => setShown({ count })
  if (boosted) return <ShoutBoostSheet visible shout={boosted} surface="composer" onClose={close} />
  if (!opening) return null
  // Each opening is a component of its own: what was typed goes with it, and its late answer can't reach the next.
  return (
    <ShoutComposer
      key={count}
      {...opening}
      onClose={close}
      onBoost={(shout) => setShown({ count, boosted: shout })}
    />
  )
}

/** Takes a shout's parameters out of the address, so that neither a reload nor a new chat opens the composer again. */
function useShoutHandOff(): void {
  const { shoutSeed, shoutType = "", shoutAt, deedId, deedChain } = useFirstRouteParams(...SHOUT_PARAMS)
  const setParams = useSetOwnRouteParams()
  const lastMarker = useRef("")

  useEffect(() => {
    const seed = shoutSeed?.trim()
    if (!seed) return
    setParams(Object.fromEntries(SHOUT_PARAMS.map((name) => [name, undefined])))
    const marker = shoutAt ?? seed
    if (marker === lastMarker.current) return
    lastMarker.current = marker
    const scene = resolveDeedScene({
      contextType: "deed",
      contextId: deedId,
      contextMeta: { chainId: deedChain },
    })
    openShoutComposer(isShoutKind(shoutType) ? shoutType : "find", seed, scene)
  }, [shoutSeed, shoutType, shoutAt, deedId, deedChain, setParams])
}
