import { GalaTag } from "../../look/GalaTag"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "./auctionText"

/** Stands above what a rehearsal has made up. */
export function SampleTag() {
  const t = useAuctionText()
  return (
    <Wrap>
      <GalaTag tone="gold" label={t("gala.auction.sample")} />
    </Wrap>
  )
}
