import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { LoadingLine } from "@/ui/LoadingLine"
import { type CodeFailureProps, loadOnDemand } from "@/ui/LoadOnDemand"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  label: ["上传资料 · AI 帮你填", "Import · let AI help"],
  loading: ["加载中…", "Loading…"],
  failed: ["这一部分没有加载出来", "This part could not be loaded"],
} as const

function Waiting() {
  return <LoadingLine text={useOwnTexts(TEXTS).loading} />
}

function Failure(actions: CodeFailureProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <SheetContent title={t.label}>
      <LoadFailedNotice compact label={t.failed} {...actions} />
    </SheetContent>
  )
}

const Extraction = loadOnDemand(async () => (await import("./extraction/Extraction")).Extraction, {
  placeholder: <Waiting />,
  Failure,
})

type ProfileExtractSheetProps = {
  visible: boolean
  onClose: () => void
  /** Something was written to the member's card; its cached records are read anew without being asked. */
  onApplied?: () => void
}

/** Fills the member's card from a file, a picture, a website or a pasted text. */
export function ProfileExtractSheet({ visible, onClose, onApplied }: ProfileExtractSheetProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <Sheet visible={visible} onClose={onClose} label={t.label}>
      <Extraction onClose={onClose} onApplied={onApplied} />
    </Sheet>
  )
}
