import { useState } from "react"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCard } from "../look/GalaCard"
import { Wrap } from "../look/Wrap"
import { fitsTriLines } from "../rules/triLineBio"
import { useGalaText } from "../texts/galaText"
import { BioEditorSheet } from "./BioEditorSheet"
import { BioPreview } from "./BioPreview"

type GalaBioEditorProps = {
  bio: string
  onSaved: () => Promise<unknown>
  /** For a bio that the three lines cannot hold, and would overwrite. */
  onOpenCardEditor: () => void
}

/** The member's page as others see it, and the way to write it. */
export function GalaBioEditor({ bio, onSaved, onOpenCardEditor }: GalaBioEditorProps) {
  const t = useGalaText()
  const [isEditing, setIsEditing] = useState(false)
  const isEmpty = !bio.trim()
  return (
    <GalaCard>
      <BioPreview bio={bio} />
      <Wrap>
        {fitsTriLines(bio) ? (
          <GalaBtn
            tone={isEmpty ? "solid" : "ghost"}
            label={t(isEmpty ? "gala.bioEdit.title" : "gala.bioEdit.edit")}
            onPress={() => setIsEditing(true)}
          />
        ) : (
          <GalaBtn label={t("gala.bioEdit.editInCard")} onPress={onOpenCardEditor} />
        )}
      </Wrap>
      {isEditing && <BioEditorSheet bio={bio} onSaved={onSaved} onClose={() => setIsEditing(false)} />}
    </GalaCard>
  )
}
