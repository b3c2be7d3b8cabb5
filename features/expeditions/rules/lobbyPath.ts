import type { LatLng } from "./gates"

/** Three decimals are about 110 m: the lobby learns no more than roughly where the member is. */
export function expeditionLobbyPath(campus: string, position?: LatLng | null): string {
  const path = `/api/expedition/lobby?campus=${encodeURIComponent(campus)}`
  if (!position || !Number.isFinite(position.lat) || !Number.isFinite(position.lng)) return path
  return `${path}&lat=${position.lat.toFixed(3)}&lng=${position.lng.toFixed(3)}`
}
