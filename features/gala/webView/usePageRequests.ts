import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import type { RefObject } from "react"
import type { WebView } from "react-native-webview"
import * as v from "valibot"
import { webOrigin } from "@/core/api/origin"
import type { PageRequest } from "@/core/appAround"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { readRecord } from "@/core/json"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import { secretaryQuery } from "@/core/queries/secretary"
import { leaveRefusedSession } from "@/core/session/leaveRefusedSession"
import { holdIdentity } from "@/core/session/session"
import { POSTER_TOASTS } from "@/features/posters/usePosterActions"
import { parseAuthTabParam, setPendingAuthTab } from "@/features/signin/authTab"
import { imageDelivery } from "@/platform/imageDelivery"
import { nativeRouteFromDeepLink } from "@/shell/links/deepLink"
import { goBack, type Href, openPage, useIsFocused } from "@/ui/navigation"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCalendarOffer } from "@/ui/useCalendarOffer"
import { refreshAll } from "@/ui/useWrite"
import { askAboutProposals } from "../actions/askAboutProposals"
import { GALA_CALENDAR_EVENT } from "../plans/galaCalendar"
import { PROPOSALS_QUESTION } from "../rules/meetings"
import { GALA_WEB_ORIGIN } from "./documents"
import { galaPictureTakenScript } from "./handOver"

const PageRequestSchema: v.GenericSchema<unknown, PageRequest> = v.variant("type", [
  v.object({ type: v.literal("kq-gala-open"), address: v.string() }),
  v.object({ type: v.literal("kq-gala-leave") }),
  v.object({
    type: v.literal("kq-gala-save-picture"),
    png: v.pipe(v.string(), v.startsWith("data:image/png;base64,")),
  }),
  v.object({ type: v.literal("kq-gala-add-to-calendar") }),
])

/** Opens it as it would a link, so that the page can make no screen act by itself. */
async function openFromPage(cache: QueryClient, address: string): Promise<void> {
  const page = nativeRouteFromDeepLink(webOrigin() + address)
  if (!page) return
  // The page has written past the app's own records.
  refreshAll(cache, [...CHANGED_BY_INVITATION, secretaryQuery()])
  if (page.startsWith("/sign-in")) {
    // The service has refused the page the session that the app still holds, with which signing in would lead straight back.
    if (!(await leaveRefusedSession(holdIdentity()))) return
    // Which way of signing in the page asked for: its own memory is not the app's.
    const tab = parseAuthTabParam(new URL(page, webOrigin()).searchParams.get("tab"))
    if (tab) setPendingAuthTab(tab)
  }
  // The one question that the app asks for the page: it is the app's own, and a link's would only be written.
  const asked = new URL(address, webOrigin()).searchParams.get("seed")
  if (page.startsWith("/chat?") && asked === PROPOSALS_QUESTION) askAboutProposals()
  else openPage(page as Href)
}

/** Does what the page can't do in its web view. */
export function usePageRequests(view: RefObject<WebView | null>): (message: unknown) => void {
  const t = useOwnTexts(POSTER_TOASTS)
  const { show } = useToast()
  const isFocused = useIsFocused()
  const offerToCalendar = useCalendarOffer()
  const cache = useQueryClient()

  async function savePicture(png: string): Promise<void> {
    view.current?.injectJavaScript(galaPictureTakenScript(GALA_WEB_ORIGIN))
    const outcome = await imageDelivery.save({ png, name: "gala-ticket", isWanted: () => true })
    show(outcome === "done" ? t.saved : outcome === "refused" ? t.refused : t.failed)
  }

  return (message) => {
    const request = readRecord(PageRequestSchema, message)
    // A second tap can come while the page that the first one opened is still sliding in.
    if (!request || !isFocused) return
    if (request.type === "kq-gala-open") void openFromPage(cache, request.address)
    else if (request.type === "kq-gala-leave") goBack()
    else if (request.type === "kq-gala-save-picture") void savePicture(request.png)
    else void offerToCalendar({ event: GALA_CALENDAR_EVENT, id: GALA_EVENT_ID })
  }
}
