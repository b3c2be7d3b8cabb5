/*
 * Shows the member's saved stance posters, or one starter card that says why there are none and
 * what to do next. The posters' query and the stance spectrum come in as props; the wall itself
 * fetches only the invite code, for the link that each poster carries. `content` picks a single
 * state in a fixed order: loading, posters, failed, locked, ready. Presses go on to stanceActions,
 * except on the failed card, which reads the archive again.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import type { StanceSpectrum } from "@/core/queries/stanceSpectrum"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { SpectrumArchivePoster } from "@/features/posters/SpectrumArchivePoster"
import { inviteLink } from "@/shell/links/shareLinks"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { useOwnTexts } from "@/ui/texts/locale"
import { AlbumCardGrid } from "../parts/AlbumCardGrid"
import { ArchiveStarterCard, LOAD_FAILED_TEXTS } from "../parts/ArchiveStarterCard"
import { ShelfHead } from "../parts/ShelfHead"
import { ALBUM_FRESH_MS, type AlbumRecords } from "../parts/useAlbumRecords"
import { openArchivedSpectrumPoster, openStancePoster, openStanceQuestions } from "./stanceActions"

/**
 * Each pair is Chinese, then English. `failed`, `ready` and `locked` are spread as props into
 * `ArchiveStarterCard`, so their keys must be its prop names; `readyDescription` stands apart
 * because it has to be called with a count first.
 */
const TEXTS = {
  title: ["立场海报 · 存档", "Stance posters · Archive"],
  note: ["每生成一张留一张 · 点开重看", "Each generated poster is saved · tap to reopen"],
  wall: ["真实立场海报墙", "Saved stance poster wall"],
  failed: {
    ...LOAD_FAILED_TEXTS,
    title: ["立场海报存档暂时没读出来", "Stance poster archive did not load"],
    description: [
      "已生成内容不会因此清空，重新读取后会回到原位。",
      "Generated posters are safe and will return after a retry.",
    ],
  },
  ready: {
    statusLabel: ["生成条件 · 已满足", "Ready to generate"],
    stateLabel: ["可生成 · READY", "READY TO GENERATE"],
    title: ["尚未保存过立场海报", "No stance poster saved yet"],
    actionLabel: ["生成海报", "Generate poster"],
  },
  readyDescription: [
    (n: number) => `已完成 ${n} 道立场记录，可先生成预览；成功保存或分享后，海报才会进入这里。`,
    (n: number) =>
      `${n} stance answers are complete. Generate a preview; the poster is archived after a successful save or share.`,
  ],
  locked: {
    statusLabel: ["生成条件 · 尚未满足", "Not ready yet"],
    stateLabel: ["待作答 · LOCKED", "ANSWER TO UNLOCK"],
    title: ["完成立场题后生成海报", "Answer stance questions to generate a poster"],
    description: [
      "先回答立场题，形成你的立场底色；生成并成功保存或分享后，会进入存档。",
      "Answer stance questions first. A successfully saved or shared poster will enter this archive.",
    ],
    actionLabel: ["去答立场题", "Answer questions"],
  },
} as const

const MOST_POSTERS = 8
const STARTER = { eyebrow: "STANCE", accent: MARITIME.red, mark: "✦" }

type StancePosterWallProps = {
  posters: AlbumRecords["posters"]
  spectrum: StanceSpectrum | undefined
  cardWidth: number
}

/** The stance posters that the member has saved, copied or shared. */
export function StancePosterWall({ posters, spectrum, cardWidth }: StancePosterWallProps) {
  const t = useOwnTexts(TEXTS)
  const { isSignedIn, user } = useAuth()
  const { data, isLoading, isError, refetch } = posters
  // The filter comes before the cut, or cards of other kinds would use up some of the eight
  // places.
  const cards = data?.cards.filter(({ kind }) => kind === "spectrum").slice(0, MOST_POSTERS) ?? []
  // The invite is fetched only for a signed-in member with at least one poster, since nothing else
  // here uses the link.
  const { data: invite } = useQuery({
    ...inviteCodeQuery(user?.id),
    enabled: isSignedIn && cards.length > 0,
    staleTime: ALBUM_FRESH_MS,
  })
  // Stays undefined until a code is there, so posters can be drawn before the invite arrives or if
  // it fails.
  const link = invite?.code ? inviteLink(invite.code, invite.ownerId) : undefined

  // Called as a plain function. Rendered as a component it would be a new type on each render of
  // the wall, and React would mount the grid afresh every time.
  function content() {
    if (isLoading) return <Spinner />
    // Posters in hand win over an error, so a failed refetch does not take them off the wall.
    if (cards.length > 0)
      return (
        <AlbumCardGrid label={t.wall} gradually={{ perFrame: 1, width: cardWidth, height: cardWidth * 1.5 }}>
          {cards.map((card) => (
            <SpectrumArchivePoster
              key={card.id}
              card={card}
              width={cardWidth}
              link={link}
              onPress={() => openArchivedSpectrumPoster(card)}
            />
          ))}
        </AlbumCardGrid>
      )
    // An error counts only without data. An archive that was read and holds no stance posters
    // falls through to the locked or ready card.
    if (isError && !data)
      return <ArchiveStarterCard {...STARTER} {...t.failed} onAction={() => void refetch()} />
    // A spectrum that is not there yet is treated like one without answers.
    if (!spectrum || spectrum.answered <= 0)
      return <ArchiveStarterCard {...STARTER} {...t.locked} onAction={openStanceQuestions} />
    // Here `answered` is above zero, so the guard in `openStancePoster` lets the press through.
    return (
      <ArchiveStarterCard
        {...STARTER}
        {...t.ready}
        description={t.readyDescription(spectrum.answered)}
        onAction={() => openStancePoster(spectrum)}
      />
    )
  }

  return (
    <View style={styles.wall}>
      <ShelfHead title={t.title} meta={t.note} minor />
      {content()}
    </View>
  )
}

const styles = StyleSheet.create({
  wall: { gap: 10, paddingTop: 12, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
})
