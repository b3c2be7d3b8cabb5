/*
 * Shows two rows of chips, one for schools and one for the campuses of the current school. Nothing
 * is stored here: the school follows from the campus passed in, so a tap only reports a campus,
 * and both rows change once the caller passes it back.
 */
import { View } from "react-native"
import {
  CAMPUS_META,
  type CampusId,
  campusSchool,
  mainCampusFor,
  SCHOOL_CAMPUSES,
  SCHOOL_CODES,
  SCHOOL_LABEL,
} from "@/core/campuses"
import { ChipRow } from "@/ui/ChipRow"
import { schoolColor } from "@/ui/schoolColor"
import { GuideChip } from "./GuideChip"

/**
 * The compact set lowers the chips, for schools from 36 to 32, and narrows the gap between the
 * rows, but keeps the school chips' minimum width of 66.
 */
const SIZES = {
  usual: {
    school: { minWidth: 66, minHeight: 36, fontSize: 12 },
    campus: { minHeight: 34, fontSize: 10.5 },
    gap: 9,
  },
  compact: {
    school: { minWidth: 66, minHeight: 32, fontSize: 11 },
    campus: { minHeight: 31, fontSize: 9.5 },
    gap: 7,
  },
}

type CampusSelectorProps = { campus: CampusId; onChange: (campus: CampusId) => void; compact?: boolean }

/** A school, then one of its campuses. A school's chip leads to its main campus, also from another of its own. */
export function CampusSelector({ campus, onChange, compact = false }: CampusSelectorProps) {
  // Deriving the school keeps the rows in step: the second can't list campuses of a school that
  // isn't selected in the first.
  const school = campusSchool(campus)
  const sizes = SIZES[compact ? "compact" : "usual"]
  return (
    <View testID="campus-selector" style={{ gap: sizes.gap }}>
      <ChipRow>
        {SCHOOL_CODES.map((code) => (
          <GuideChip
            key={code}
            testID={`school-${code}`}
            label={SCHOOL_LABEL[code]}
            look="filled"
            size={sizes.school}
            accent={schoolColor(code)}
            selected={code === school}
            onPress={() => onChange(mainCampusFor(code))}
          />
        ))}
      </ChipRow>
      <ChipRow>
        {SCHOOL_CAMPUSES[school].map((id) => (
          <GuideChip
            key={id}
            testID={`campus-${id}`}
            label={CAMPUS_META[id].shortName}
            description={CAMPUS_META[id].name}
            size={sizes.campus}
            accent={schoolColor(id)}
            selected={id === campus}
            onPress={() => onChange(id)}
          />
        ))}
      </ChipRow>
    </View>
  )
}
