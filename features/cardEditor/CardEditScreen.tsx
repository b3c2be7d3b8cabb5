import { useState } from "react"
import { Page } from "@/ui/Page"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardEditor, discardCardChanges } from "./form/CardEditor"
import { ProfileExtractSheet } from "./ProfileExtractSheet"
import { EditorHeader } from "./parts/EditorHeader"

const TEXTS = { kicker: ["● 名片资料", "● CARD DETAILS"] } as const

/** The member's own name card, to fill in by hand or from a file. `section` is the part to scroll to. */
export function CardEditScreen({ section }: { section?: string }) {
  const t = useOwnTexts(TEXTS)
  const [isImporting, setIsImporting] = useState(false)
  const [imports, setImports] = useState(0)
  return (
    <Page header={<EditorHeader kicker={t.kicker} />} width="narrow" membersOnly>
      {/* Begins anew after an import, so that it is filled from what the service holds by then. */}
      <CardEditor
        key={imports}
        section={imports === 0 ? section : undefined}
        onImport={() => setIsImporting(true)}
      />
      <ProfileExtractSheet
        visible={isImporting}
        onClose={() => setIsImporting(false)}
        onApplied={() => {
          discardCardChanges()
          setImports((count) => count + 1)
        }}
      />
    </Page>
  )
}
