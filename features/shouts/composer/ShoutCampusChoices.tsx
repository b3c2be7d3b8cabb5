/*
 * Draws two rows of choices, one for the group of people and one for the school, over a draft that
 * the parent owns. Nothing is stored here: each press sends the one changed field up, and the new
 * draft comes back as a prop.
 */
import { StyleSheet, View } from "react-native"
import { Choices } from "@/ui/Choices"
import { FieldLabel } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { useText } from "@/ui/texts/locale"
import type { ShoutDraft } from "./shoutDraft"

/**
 * Each value also ends a text key: `family` looks up `tabs.chat.shout_modal_whom_family`. A value
 * added here needs that text and a place in `ShoutDraft`.
 */
const GROUPS = ["alumni_cross", "family", "freshman"] as const

/**
 * `onChange` gets only the touched field, so the parent has to merge it into the draft.
 */
type ShoutCampusChoicesProps = { draft: ShoutDraft; onChange: (change: Partial<ShoutDraft>) => void }

/** Whom a meal or a visit is for, and at which school. */
export function ShoutCampusChoices({ draft, onChange }: ShoutCampusChoicesProps) {
  // A clean draft has a group but no school. The second row therefore starts with nothing picked,
  // and `draftProblem` reports that until the member chooses.
  const t = useText()
  const [whom, which] = [t("tabs.chat.shout_modal_for_whom"), t("tabs.chat.shout_modal_which_campus")]
  return (
    <>
      <View style={styles.group}>
        <FieldLabel>{whom}</FieldLabel>
        <Choices
          label={whom}
          options={GROUPS.map((value) => ({ value, label: t(`tabs.chat.shout_modal_whom_${value}`) }))}
          value={draft.forWhom}
          onChange={(forWhom) => onChange({ forWhom })}
        />
      </View>
      <View style={styles.group}>
        <FieldLabel>{which}</FieldLabel>
        <Choices<ShoutDraft["targetCampus"]>
          label={which}
          options={[
            { value: "zur", label: t("tabs.chat.shout_modal_campus_zur"), tone: MARITIME.purple },
            { value: "dod", label: t("tabs.chat.shout_modal_campus_dod"), tone: MARITIME.red },
          ]}
          value={draft.targetCampus}
          onChange={(targetCampus) => onChange({ targetCampus })}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({ group: { gap: 6 } })
