/*
 * Shows one of three states of the card's records inside a members-only poster page: a loading
 * line, a failure with a retry, or the card itself. `OwnCard` is mounted only once the records are
 * there.
 */
import { StyleSheet } from "react-native"
import { PosterPage } from "@/features/posters/PosterPage"
import { NotLoaded } from "@/ui/Loaded"
import { LoadingLine } from "@/ui/LoadingLine"
import { MembersOnly } from "@/ui/MembersOnly"
import { useOwnTexts } from "@/ui/texts/locale"
import { OwnCard } from "./screen/OwnCard"
import { SHARE_CARD_TEXTS } from "./screen/texts"
import { useCardRecords } from "./screen/useCardRecords"

/** The member's name card, whose QR code invites whoever scans it. */
export function ShareCardScreen() {
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  // Called above `MembersOnly`, so this hook also runs when that wrapper shows something else.
  const read = useCardRecords()
  // `NotLoaded` expects the shape of a query, so the failed state is put into one, with `retry` as
  // its `refetch`.
  return (
    <MembersOnly>
      <PosterPage mark={t.title} closeLabel={t.close}>
        {read.status === "loading" && <LoadingLine text={t.generating} style={styles.loading} />}
        {read.status === "failed" && (
          <NotLoaded
            read={{ data: undefined, isError: true, isFetching: false, refetch: read.retry }}
            failed={{ title: t.loadFailed }}
          />
        )}
        {read.status === "loaded" && <OwnCard records={read.records} />}
      </PosterPage>
    </MembersOnly>
  )
}

const styles = StyleSheet.create({ loading: { minHeight: 320 } })
