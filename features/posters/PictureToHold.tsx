import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = { title: ["长按海报 · 保存到相册", "Hold the poster · save it to Photos"] } as const

type PictureToHoldProps = {
  /** A data address; without one nothing is shown. */
  png: string | undefined
  /** Says what the finger is to do, in place of the usual words. */
  title?: string
  /** What the picture shows, for screen readers. */
  label: string
  onClose: () => void
}

/** A poster that is nowhere on its page, for a browser that saves a picture only to a finger that holds it. */
export function PictureToHold({ png, title, label, onClose }: PictureToHoldProps) {
  const t = useOwnTexts(TEXTS)
  const hint = title ?? t.title
  if (!png) return null
  return (
    <Sheet label={hint} onClose={onClose}>
      <SheetContent title={hint} onClose={onClose}>
        <img src={png} alt={label} style={PICTURE} />
      </SheetContent>
    </Sheet>
  )
}

const PICTURE = { alignSelf: "center", width: "100%", maxWidth: 360 } as const
