import type { GalaPanelProps } from "../../panels/panelInputs"
import { GALA_LIVE_FEED_PREVIEW } from "../feed/feedPreview"
import { GalaLiveBroadcast } from "./GalaLiveBroadcast"

/** The page with `screen=1`: a rehearsal until the doors open, and from then on a fresh, live deck. */
export function BigScreen(props: GalaPanelProps<"liveBroadcast">) {
  if (props.phase !== "before") return <GalaLiveBroadcast key="live" {...props} />
  return <GalaLiveBroadcast key="rehearsal" {...props} previewFeed={GALA_LIVE_FEED_PREVIEW} />
}
