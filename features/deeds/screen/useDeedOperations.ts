/*
 * Builds the three actions behind a deed card: asking for company, checking in and sharing. The
 * first two pass through a sign-in gate, and sharing does not. All three describe the deed by the
 * same scene, a deed id with its chain id, so the chat, the sign-in return path and the shared
 * link point to the same place.
 */
import { useQuery } from "@tanstack/react-query"
import { CHAIN_ID_BY_DEED_ID } from "@/core/deeds/chainStops"
import type { Deed } from "@/core/deeds/deed"
import { type DeedScene, deedScenePath } from "@/core/deeds/deedScene"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { useUser } from "@/core/session/InviteAuthProvider"
import { events, track } from "@/core/telemetry/track"
import { useShareRelay } from "@/features/posters/useShareRelay"
import { BRAND } from "@/shell/links/brand"
import { deedSceneLink, deedSceneShareText } from "@/shell/links/deedSceneLinks"
import { openChat, openSignIn } from "@/ui/navigation"
import type { DeedOperations } from "../card/DeedActions"

/**
 * A deed found in no chain still gets a scene, since both ids are required as strings.
 */
const sceneOf = ({ id }: Deed): DeedScene => ({ deedId: id, chainId: CHAIN_ID_BY_DEED_ID.get(id) ?? "" })

/** Hands the deed's invitation to the chat, which opens its shout composer with it. */
function askForCompany(deed: Deed): void {
  const { deedId, chainId } = sceneOf(deed)
  const { crew, category, school, shoutSeed } = deed
  // Tracking sits behind the sign-in gate, so a visitor's press is not counted as a click here.
  track(events.deedCtaClick, { deedId, crew, category, school, chainId })
  // The time is sent as text along with the other parameters, which makes two presses on the same
  // deed tell apart.
  openChat({ shoutSeed, shoutType: "find", shoutAt: String(Date.now()), deedId, deedChain: chainId })
}

/** What the cards' buttons do. A visitor may share; all else leads through sign-in and back to the deed. */
export function useDeedOperations(openCheckin: (deed: Deed) => void): DeedOperations {
  const shareRelay = useShareRelay()
  const { user } = useUser()
  // The code is an extra for the link: while it loads or after it fails it is undefined, and
  // sharing goes on without it. A failed request is not repeated.
  const code = useQuery({ ...inviteCodeQuery(user?.id), retry: false }).data?.code

  // The user is looked at when the button is pressed, not when the operation is wrapped. After
  // sign-in the member lands on the deed and has to press again, as the operation itself is not
  // kept.
  const asMember = (operation: (deed: Deed) => void) => (deed: Deed) =>
    user ? operation(deed) : openSignIn({ returnTo: deedScenePath(sceneOf(deed)) })

  async function onShare(deed: Deed): Promise<void> {
    const scene = sceneOf(deed)
    const invitation = {
      title: `${deed.title} · ${BRAND}`,
      text: `想和你一起试试「${deed.title}」。在 ${BRAND} 打开具体行动。`,
      url: deedSceneLink(scene, code),
      copyText: deedSceneShareText(deed.title, scene, code),
    }
    await shareRelay(invitation, {
      copied: "具体行动已复制 · 发给想同行的人",
      notCopied: "分享失败 · 稍后再试",
    })
  }

  return { onAct: asMember(askForCompany), onCheckin: asMember(openCheckin), onShare }
}
