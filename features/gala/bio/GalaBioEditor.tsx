import { GalaBtn } from "../look/GalaBtn"
import { GalaCard } from "../look/GalaCard"
import { Wrap } from "../look/Wrap"
import { fitsTriLines } from "../rules/triLineBio"
import { useGalaText } from "../texts/galaText"
import { BioPreview } from "./BioPreview"

type GalaBioEditorProps = {
  bio: string
  onEdit: () => void
  /** For a bio that the three lines cannot hold, and would overwrite. */
  onOpenCardEditor: () => void
}

/** The member's page as others see it, and the way to write it. */
export function GalaBioEditor({ bio, onEdit, onOpenCardEditor }: GalaBioEditorProps) {
  const t = useGalaText()
  const isEmpty = !bio.trim()
  return (
    <GalaCard>
      <BioPreview bio={bio} />
      <Wrap>
        {fitsTriLines(bio) ? (
          <GalaBtn
            tone={isEmpty ? "solid" : "ghost"}
            label={t(isEmpty ? "gala.bioEdit.title" : "gala.bioEdit.edit")}
            onPress={onEdit}
          />
        ) : (
          <GalaBtn label={t("gala.bioEdit.editInCard")} onPress={onOpenCardEditor} />
        )}
      </Wrap>
    </GalaCard>
  )
}
