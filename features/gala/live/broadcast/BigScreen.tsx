import type { GalaPanelProps } from "../../panels/panelInputs"
import { useAuctionText } from "../auction/auctionText"
import { sampleBoard } from "../auction/sampleBoard"
import { GalaLiveBroadcast } from "./GalaLiveBroadcast"

/** The page with `screen=1`: a rehearsal until the doors open, and from then on a fresh, live deck. */
export function BigScreen(props: GalaPanelProps<"liveBroadcast">) {
  const t = useAuctionText()
  if (props.phase !== "before") return <GalaLiveBroadcast key="live" {...props} />
  return <GalaLiveBroadcast key="rehearsal" {...props} previewBoard={sampleBoard(t)} />
}
