/*
 * Lets the member pick a person and then keeps an editable draft for them. Until a person is known
 * the picker stands alone; its choice sets the target and brings up the draft. The text on show is
 * the member's own edit if there is one, and otherwise it is built from the style, the offered
 * times and the member's name. Copying and sending share the trimmed form of that same text.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { meQuery } from "@/core/queries/me"
import type { MemberCard } from "@/core/queries/members"
import { useUserKind } from "@/core/queries/portraitPct"
import { useUser } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { useCardState, useCardText } from "../kit/cardState"
import { Label } from "../kit/Label"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { useNamedPerson } from "../kit/useNamedPerson"
import { useOfferedTimes } from "../kit/useOfferedTimes"
import { useIsWrittenIn } from "../kit/writtenIn"
import { DraftButtons } from "./DraftButtons"
import { buildDraft, type DraftStyle } from "./drafts"
import { OPENER_TEXTS } from "./openerTexts"
import { SendBlock } from "./SendBlock"
import { useCopyDraft } from "./useCopyDraft"

const ME_FRESH_MS = 30_000

/** Drafts the first words to somebody, to be copied or sent as an invitation to coffee. */
export function OpenerCardImpl(props: TurnOfCard) {
  const t = useOwnTexts(OPENER_TEXTS)
  // The card's name comes after the spread, so that it wins over one in the props.
  const turn = { ...props, card: "opener" } as const
  const [target, setTarget] = useNamedPerson(turn)
  if (target) return <OpenerDraft target={target} />
  return (
    <PersonPicker label={t.pickLabel} hint={t.pickHint} turn={turn} labelOf={t.pick} onPick={setTarget} />
  )
}

function OpenerDraft({ target }: { target: MemberCard }) {
  const t = useOwnTexts(OPENER_TEXTS)
  const isMover = useUserKind() === "mover"
  const [style, setStyle] = useCardState<DraftStyle>("style", { tone: "默认", short: isMover })
  // The key holds the person's id, so that words written to one person don't turn up in the draft
  // to another. Null means not edited.
  const [edited, setEdited] = useCardText<string | null>(`text for ${target.id}`, null)
  const [, setIsWrittenIn] = useIsWrittenIn()
  const { user } = useUser()
  const { data: me } = useQuery({ ...meQuery(), staleTime: ME_FRESH_MS })
  // With `||` an empty name falls through like a missing one; the formal long draft has its own
  // word for an empty result.
  const given = { times: useOfferedTimes(), ownName: me?.name || user?.name || "" }
  // A cleared field is an empty string, which `??` lets stand; with `||` the built draft would
  // spring back while the member deletes.
  const text = edited ?? buildDraft(target, style, given)
  // A text of blanks alone becomes empty here, which disables sending and makes copying ask for a
  // line first.
  const message = text.trim()
  const copying = useCopyDraft(message)

  // Also called on sending, with the text on show: that turns a built draft into an edit, so that
  // later times or a later name can't reword it.
  function write(next: string): void {
    setEdited(next)
    setIsWrittenIn(true)
  }
  // Without clearing the edit the new style would change the label but not the text, as an edit
  // wins over the built draft.
  function restyle(next: DraftStyle): void {
    setStyle(next)
    setEdited(null)
  }

  return (
    <Card>
      <Label>{t.label(t.tones[style.tone]) + (style.short ? t.shortMark : "")}</Label>
      <Field placeholder={t.placeholder} lines={style.short ? 3 : 8} value={text} onChangeText={write} />
      <Button
        look="link"
        size="small"
        label={copying.isCopied ? t.copied : t.copy}
        onPress={copying.copy}
        style={styles.copy}
      />
      {/* What has been tried stays as it was: in other words, a retry could arrive a second time. */}
      <SendBlock target={target} message={message} onSend={() => write(text)} />
      <DraftButtons target={target} style={style} onRestyle={restyle} {...copying} />
    </Card>
  )
}

const styles = StyleSheet.create({ copy: { alignSelf: "flex-end", marginVertical: -9 } })
