import { type DeedScene, deedSceneQuery, resolveDeedScene } from "@/core/deeds/deedScene"
import { BRAND } from "./brand"
import { CAMPAIGN_CODE, inviteLink } from "./shareLinks"

/** The public link to a deed, which never names its sender. An unknown deed gives an invitation to the app. */
export function deedSceneLink({ deedId, chainId }: DeedScene, code?: string | null): string {
  const invite = code || CAMPAIGN_CODE
  const scene = resolveDeedScene({ contextType: "deed", contextId: deedId, contextMeta: { chainId } })
  if (!scene) return inviteLink(invite)
  return `${inviteLink(invite, undefined, { path: "deeds" })}&${deedSceneQuery(scene)}`
}

export function deedSceneShareText(title: string, scene: DeedScene, code?: string | null): string {
  const wish = title.trim() ? `想和你一起试试「${title.trim()}」` : "想和你一起试一件校园里的小事"
  return `${wish}\n在 ${BRAND} 打开具体行动 → ${deedSceneLink(scene, code)}`
}
