/*
 * Feeds one archive card to two views: the framed question with the member's answer, and the
 * poster built from the same question, number and choice. The share address goes along once the
 * card's qr is no longer pending; until then the poster gets undefined.
 */
import type { ProbeArchiveCard } from "@/core/queries/probeArchive"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { Text } from "@/ui/Text"
import { Frame } from "./Frame"
import { probeTextStyles } from "./look"
import { Cartouche, Fleuron } from "./ornaments"
import { ChoiceLine, QuestionText } from "./QuestionText"

/**
 * The import sits inside the loader, so the poster's module is asked for on demand and not as this
 * page loads.
 */
const ProbeSharePoster = loadOnDemand(async () => (await import("../ProbeSharePoster")).ProbeSharePoster)

/** To the member who shared the question: their answer, and the poster to pass it on again. */
export function OwnAnswer({ card }: { card: ProbeArchiveCard }) {
  const { probeId, probeNo, question, senderChoice, qr } = card
  return (
    <Frame probe={{ probeNo, isLive: true }} caption="你自己的署名卡 · 想发才发">
      <Cartouche>
        <QuestionText question={question} size={22} />
        <Fleuron>
          <Text style={probeTextStyles.label}>我 · 亲手作答</Text>
        </Fleuron>
        <ChoiceLine lead="我选" choice={senderChoice} />
      </Cartouche>
      <ProbeSharePoster
        probeId={probeId}
        probeNo={probeNo}
        question={question}
        senderChoice={senderChoice}
        shareUrl={qr.pending ? undefined : qr.url}
      />
    </Frame>
  )
}
