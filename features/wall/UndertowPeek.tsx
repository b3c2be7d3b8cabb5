import { useQuery } from "@tanstack/react-query"
import { useEffect, useEffectEvent } from "react"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { DesktopSpecimenBoard } from "./peek/DesktopSpecimenBoard"
import { SpecimenPanel } from "./peek/SpecimenPanel"
import { peekQuery, specimensOf } from "./peek/specimens"

const WIDE_WINDOW = 980

export type PeekStatus = "loading" | "error" | "visible" | "empty"

/** Three posts of the wall, for the chat's home. It draws nothing unless "visible": the rest is for its host to say. */
export function UndertowPeek({ onStatusChange }: { onStatusChange?: (status: PeekStatus) => void }) {
  const read = useQuery(peekQuery())
  const isWide = useResponsiveWidth() >= WIDE_WINDOW
  const specimens = specimensOf(read.data?.items ?? [])
  const whenRead = specimens.length > 0 ? "visible" : "empty"
  const whenFailed = read.isFetching ? "loading" : "error"
  const status = ({ pending: "loading", error: whenFailed, success: whenRead } as const)[read.status]

  const report = useEffectEvent((current: PeekStatus) => onStatusChange?.(current))
  useEffect(() => {
    report(status)
  }, [status])

  if (status !== "visible") return null
  return isWide ? <DesktopSpecimenBoard specimens={specimens} /> : <SpecimenPanel specimens={specimens} />
}
