import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  use,
  useEffect,
  useId,
  useRef,
  useState,
} from "react"
import type { Href } from "./navigation"
import { type Toast, ToastLayer } from "./ToastLayer"

const SHOWN_MS = 1_800

export type ToastOptions = {
  /** The page that a tap on the toast opens; a sheet below the toast closes for it. */
  href?: Href
  /** From the start of the fade-in to the start of the fade-out. */
  ms?: number
}

type ShowToast = (text: string, options?: ToastOptions) => void

type ToastPlaces = {
  toast: Toast | null
  setToast: Dispatch<SetStateAction<Toast | null>>
  /** The modals that cover the screens, the topmost last. */
  modals: readonly string[]
  setModals: Dispatch<SetStateAction<readonly string[]>>
}

const ToastContext = createContext<{ show: ShowToast }>({ show: () => {} })
const ToastRoomContext = createContext(0)
const ToastPlacesContext = createContext<ToastPlaces | null>(null)

/** `show` tells the member in one short line how a quick action ended. */
export const useToast = () => use(ToastContext)

/**
 * How far toasts have reached up from the lower edge so far, for a screen that keeps its last lines clear of them.
 * It stays when the toast goes, so that nothing moves under the member's finger.
 */
export const useToastRoom = () => use(ToastRoomContext)

export function ToastProvider({ children }: { children: ReactNode }) {
  const shownSoFar = useRef(0)
  const [toast, setToast] = useState<Toast | null>(null)
  const [modals, setModals] = useState<readonly string[]>([])
  const [room, setRoom] = useState(0)

  const show: ShowToast = (text, { href, ms = SHOWN_MS } = {}) => {
    shownSoFar.current += 1
    const shownAt = performance.now()
    setToast({ number: shownSoFar.current, text, href, shownAt, endsAt: shownAt + ms, isLeaving: false })
  }

  return (
    <ToastContext value={{ show }}>
      <ToastPlacesContext value={{ toast, setToast, modals, setModals }}>
        <ToastRoomContext value={room}>{children}</ToastRoomContext>
      </ToastPlacesContext>
      <ToastLayer
        toast={modals.length === 0 ? toast : null}
        setToast={setToast}
        onReach={(height) => setRoom((highest) => Math.max(highest, height))}
      />
    </ToastContext>
  )
}

/** Draws the toasts inside a modal, which would hide them otherwise. */
export function ModalToasts() {
  const places = use(ToastPlacesContext)
  return places && <ToastsOfModal {...places} />
}

function ToastsOfModal({ toast, setToast, modals, setModals }: ToastPlaces) {
  const id = useId()
  const [openedAt] = useState(() => performance.now())
  useEffect(() => {
    setModals((others) => [...others, id])
    return () => setModals((all) => all.filter((other) => other !== id))
  }, [id, setModals])
  if (!toast || modals.at(-1) !== id) return <ToastLayer toast={null} setToast={setToast} />
  // An older toast may lie on a field of this modal: without a link, it lets taps through to the field.
  const href = toast.shownAt < openedAt ? undefined : toast.href
  return <ToastLayer toast={{ ...toast, href }} setToast={setToast} />
}
