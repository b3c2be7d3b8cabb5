/*
 * Shows the ways to a person in two steps. The first press calls onRead and sets isOpened, which
 * turns the same button into the profile link and, where the offer has a destination, adds a
 * second button for an opener.
 */
import { useState } from "react"
import { askCaptain } from "@/shell/askCaptain"
import { openPage, openProfile } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { NoticeButton } from "./NoticeButton"
import type { PersonOffer } from "./noticeOffer"

const TEXTS = {
  open: ["看 TA ↓", "View person ↓"],
  profile: ["看 TA 的画像 →", "View profile →"],
  opener: ["让漾帮我写开场白 →", "Ask Dodororozaza for an opener →"],
} as const

export function NoticePersonActions({ offer, onRead }: { offer: PersonOffer; onRead: () => void }) {
  // A question takes precedence over the destination: with one, the opener button hands its seed
  // to the captain; without one, it opens the destination as a page.
  const { peerId, destination, question } = offer
  const t = useOwnTexts(TEXTS)
  const [isOpened, setIsOpened] = useState(false)
  // The one place that calls onRead; the buttons of the second step only navigate.
  const open = () => {
    onRead()
    setIsOpened(true)
  }
  return (
    <>
      {/* One button for both steps, so that the keyboard's focus stays on it. */}
      <NoticeButton
        weight={isOpened ? "primary" : "secondary"}
        label={isOpened ? t.profile : t.open}
        onPress={isOpened ? () => openProfile(peerId) : open}
      />
      {isOpened && destination && (
        <NoticeButton
          weight="secondary"
          label={t.opener}
          onPress={() => (question ? askCaptain(question.seed, question) : openPage(destination))}
        />
      )}
    </>
  )
}
