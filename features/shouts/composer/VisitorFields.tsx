/*
 * Collects an ID number and a mobile number for the applicant and for up to four guests. The draft
 * belongs to the parent: each keystroke builds a new visitor, and for a guest a new list around
 * it, and passes that up through `onChange`. The only state kept here is whether a number's field
 * has the focus, which decides when a wrong number may turn red. The rules for a valid number come
 * from `shoutDraft`, the same ones that keep the button off.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { mobileDigits, typedNumber } from "@/core/typedNumber"
import { Choices } from "@/ui/Choices"
import { Field, FieldLabel, type FieldProps } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { isMobileNumber, isResidentId, resizedGuests, type ShoutDraft, type ShoutGuest } from "./shoutDraft"

const TEXTS = {
  applicant: [
    "预约入校用 · 接住后对方可见 · 主申请人",
    "For campus entry · visible after acceptance · primary applicant",
  ],
  idCard: ["身份证号（18 位）", "Chinese resident ID (18 characters)"],
  phone: ["手机号（11 位）", "Chinese mobile number (11 digits)"],
  guests: ["随行人数", "Guests"],
  guestCount: [(count: number) => `随行 ${count} 人`, (count: number) => `${count} guests`],
  guestsHeading: [
    (count: number) => `随行 ${count} 人 · 各自身份证 + 手机号（预约入校用）`,
    (count: number) => `${count} guests · each needs a resident ID and mobile number for campus entry`,
  ],
  guest: [(place: number) => `随行 ${place}`, (place: number) => `Guest ${place}`],
} as const

/**
 * The chosen number is handed to `resizedGuests` as the new length. Going from 3 to 1 keeps the
 * first guest's entries and drops the other two; going back to 3 adds blank ones. At 0 the guests'
 * block is not drawn.
 */
const GUEST_COUNTS = [0, 1, 2, 3, 4]

/**
 * `onChange` carries either the applicant or the whole list of guests, never a single guest, so
 * the parent can merge it as it stands.
 */
type VisitorFieldsProps = {
  draft: ShoutDraft
  onChange: (change: Partial<ShoutDraft>) => void
  onSubmit: () => void
}

/** What the one who catches a campus visit needs to book it: for the applicant, and for each guest. */
export function VisitorFields({ draft: { applicant, guests }, onChange, onSubmit }: VisitorFieldsProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <>
      <View style={styles.group}>
        <FieldLabel>{t.applicant}</FieldLabel>
        <Visitor visitor={applicant} onChange={(next) => onChange({ applicant: next })} onSubmit={onSubmit} />
      </View>
      <View style={styles.group}>
        <FieldLabel>{t.guests}</FieldLabel>
        <Choices
          look="boxes"
          label={t.guests}
          options={GUEST_COUNTS.map((value) => ({
            value,
            label: String(value),
            description: t.guestCount(value),
          }))}
          value={guests.length}
          onChange={(count) => onChange({ guests: resizedGuests(guests, count) })}
          style={styles.counts}
        />
      </View>
      {guests.length > 0 && (
        <View style={[styles.group, styles.guests]}>
          <Text variant="caption" tone="soft">
            {t.guestsHeading(guests.length)}
          </Text>
          {guests.map((guest, index) => {
            // Counted from 1, as in `draftProblem`, where the applicant has place 0: a toast about
            // guest 2 means the field with that heading. The name also works as the key, because
            // guests are added and dropped only at the end of the list.
            const name = t.guest(index + 1)
            // Picks the guest by place and not by identity, since blank guests can all be the same
            // `NOBODY` object. For that reason too a copy is made: writing into the shared object
            // would fill in every blank visitor at once.
            const replace = (next: ShoutGuest) => guests.map((other, at) => (at === index ? next : other))
            return (
              <View key={name} role="group" aria-label={name} style={styles.group}>
                <FieldLabel>{name}</FieldLabel>
                <Visitor
                  visitor={guest}
                  onChange={(next) => onChange({ guests: replace(next) })}
                  onSubmit={onSubmit}
                />
              </View>
            )
          })}
        </View>
      )}
    </>
  )
}

/**
 * The same shape serves the applicant and a guest, so one component draws both.
 */
type VisitorProps = { visitor: ShoutGuest; onChange: (visitor: ShoutGuest) => void; onSubmit: () => void }

/**
 * Each change spreads the visitor first and then sets one number, so typing the phone leaves the
 * ID as it was. The limit of 18 fits the 17 digits and the last digit or X that `isResidentId`
 * asks for.
 */
function Visitor({ visitor, onChange, onSubmit }: VisitorProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <>
      <NumberField
        placeholder={t.idCard}
        limit={18}
        autoCapitalize="characters"
        value={visitor.idCard}
        isValid={isResidentId}
        // A browser capitalises nothing by itself.
        takes={(typed) => typedNumber(typed).toUpperCase()}
        onChangeText={(idCard) => onChange({ ...visitor, idCard })}
        onSubmit={onSubmit}
      />
      <NumberField
        placeholder={t.phone}
        keyboardType="phone-pad"
        value={visitor.phone}
        isValid={isMobileNumber}
        takes={mobileDigits}
        onChangeText={(phone) => onChange({ ...visitor, phone })}
        onSubmit={onSubmit}
      />
    </>
  )
}

/** Turns red when it is left with a wrong number, which is why the button stays off. No autofill gets to keep it. */
function NumberField({
  isValid,
  ...field
}: FieldProps & { value: string; isValid: (text: string) => boolean }) {
  // While the member types nothing turns red, as each number is wrong until its last digit. Left
  // at `1200000091`, which is 10 digits, the phone field turns red; at 11 digits starting with 1
  // it doesn't. An empty field stays plain, though `draftProblem` still counts it as lacking.
  const [isTyping, setIsTyping] = useState(false)
  // What follows the spread wins over the caller's props. A caller's own `onFocus` or `onBlur`
  // would thus be replaced, not called as well.
  return (
    <Field
      {...field}
      autoCorrect={false}
      autoComplete="off"
      isWrong={!isTyping && field.value !== "" && !isValid(field.value)}
      onFocus={() => setIsTyping(true)}
      onBlur={() => setIsTyping(false)}
    />
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  counts: { alignSelf: "flex-start" },
  guests: { gap: 10, paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: MARITIME.brass },
})
