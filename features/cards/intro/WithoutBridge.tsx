/*
 * The two faces of the card while there is no bridge to show. The first explains what is being
 * checked. The second says why there is none and offers other ways: a direct message to the target
 * or, where somebody may know the way, a question to them. Nothing is sent from here: both ways
 * hand a seed text to `askCaptain`, with the `opener` card and the person to write to.
 */
import type { MemberCard } from "@/core/queries/members"
import { askCaptain } from "@/shell/askCaptain"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"
import { Ruled } from "../kit/Ruled"
import { askAroundSeed, directSeed } from "./introDrafts"
import { INTRO_TEXTS } from "./introTexts"

type FaceProps = { target: MemberCard; onOtherTarget: () => void }

/**
 * The button stays enabled during the check, so a slow query doesn't hold the member to this
 * target.
 */
export function CheckingFace({ target, onOtherTarget }: FaceProps) {
  const { checking, otherTarget } = useOwnTexts(INTRO_TEXTS)
  return (
    <Card>
      <Label>{checking.label}</Label>
      <Text variant="body">{checking.text(target.name)}</Text>
      <Notice text={checking.note} />
      <Btn label={otherTarget} onPress={onOtherTarget} />
    </Card>
  )
}

type NoBridgeProps = FaceProps & {
  /**
   * Chooses between "can't check just now" and "nobody was found", so that a failed query isn't
   * told as a finding about the target. The remark about shared tags follows in either case.
   */
  isUnreadable: boolean
  /** Somebody who may know the way. */
  askAround?: { id: string; name: string }
}

/**
 * `personId` is whoever gets the message: the target for the direct one, but `askAround` for the
 * question, although its seed text is about the target too. Without `askAround` the lower section
 * is left out.
 */
export function NoBridgeFace({ target, onOtherTarget, isUnreadable, askAround }: NoBridgeProps) {
  const { none, otherTarget } = useOwnTexts(INTRO_TEXTS)
  return (
    <Card>
      <Label>{none.label}</Label>
      <Text variant="body">
        {(isUnreadable ? none.unreadable : none.nobody(target.name)) + none.tagsAreNoTie}
      </Text>
      <Notice text={none.advice(target.name)} />
      <ButtonRow>
        <Btn
          primary
          label={none.writeDirectly}
          onPress={() => askCaptain(directSeed(target), { personId: target.id, card: "opener" })}
          style={IN_ROW}
        />
        <Btn label={otherTarget} onPress={onOtherTarget} style={IN_ROW} />
      </ButtonRow>
      {askAround && (
        <Ruled>
          <Label>{none.askLabel}</Label>
          <Text variant="small" tone="soft">
            {none.ask(askAround.name, target.name)}
          </Text>
          <Btn
            label={none.writeToAsk}
            onPress={() =>
              askCaptain(askAroundSeed(askAround.name, target), { personId: askAround.id, card: "opener" })
            }
          />
        </Ruled>
      )}
    </Card>
  )
}
