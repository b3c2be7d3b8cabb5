/*
 * Reads one game by its id, polls it until it has ended, and hands the record to GameView with the
 * actions built from the same id and data. Title, subtitle and page width come from that record
 * too, so they fall back to general values while there is none to show.
 */
import { useQuery } from "@tanstack/react-query"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { Loaded } from "@/ui/Loaded"
import { MembersOnly } from "@/ui/MembersOnly"
import { Page, PageScroll } from "@/ui/Page"
import { GameView } from "./game/GameView"
import { useGameActions } from "./game/useGameActions"
import { useReadAnewElsewhere } from "./game/useReadAnewElsewhere"
import { useExpeditionLayout } from "./parts/useExpeditionLayout"
import { expeditionQuery } from "./records/gameQueries"
import { campusLabel, hasEnded, MODE_LABEL, modeLabel, modeShort, statusLabel } from "./rules/vocabulary"
import { SharingButtons } from "./sharing/SharingButtons"

const POLL_MS = 12_000

const UNREAD = { title: "这局没有读出来 · 不能据此判断它不存在或已经结束", retry: "重新读取 →" }

/** The one place where a member plays a game, from signing up to its report. */
export function ExpeditionThreadScreen({ id }: { id: string }) {
  // The key remounts Game when the id changes, so no hook state carries over from one game to
  // another.
  return (
    <MembersOnly>
      <Game key={id} id={id} />
    </MembersOnly>
  )
}

function Game({ id }: { id: string }) {
  const { contentPadding, wide } = useExpeditionLayout()
  const interval = useIdlePolling(POLL_MS)
  const { data, isError, isFetching, refetch } = useQuery({
    ...expeditionQuery(id),
    // Asked again with the latest state, so the read that brings an ended status also stops the
    // polling.
    refetchInterval: ({ state }) => !hasEnded(state.data?.status) && interval,
  })
  // This hook and the actions get data rather than game: after a failed poll the query still holds
  // the last good record, though the screen hides it.
  useReadAnewElsewhere(data?.status)
  const actions = useGameActions(id, data)
  // Unlike other records, a game is not shown once a poll has failed: it may have started or ended since.
  const game = isError ? undefined : data

  return (
    <Page
      title={game ? game.title || modeLabel(game.mode) : MODE_LABEL.treasure}
      subtitle={game && `${campusLabel(game.campus)} · ${modeShort(game.mode)} · ${statusLabel(game.status)}`}
      backTo="/expedition"
      width={wide && game?.me ? "wide" : "regular"}
    >
      <PageScroll contentContainerStyle={{ paddingHorizontal: contentPadding }}>
        <Loaded read={{ data: game, isError, isFetching, refetch }} failed={UNREAD}>
          {(shown) => <GameView expeditionId={id} game={shown} actions={actions} />}
        </Loaded>
        {!game && <SharingButtons sharing={actions.sharing} onlyToEnd />}
      </PageScroll>
    </Page>
  )
}
