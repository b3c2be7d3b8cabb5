import { imageDelivery } from "@/platform/imageDelivery"
import type { DeliveryOutcome, OutgoingImage } from "@/platform/types"

const CAPTURE_LIMIT_MS = 8_000

/** The finished picture and its ways out. Once the poster has changed or gone, none of these returns to its caller. */
export type ExportedPoster = {
  /** A data address. */
  png: string
  save(): Promise<DeliveryOutcome>
  /** `begun` is a copy that began with the tap, before there was a picture. */
  copy(begun?: typeof imageDelivery.copy): Promise<DeliveryOutcome>
  share(title: string): Promise<DeliveryOutcome>
  /** To ask after a wait of the caller's own. */
  isCurrent(): boolean
}

export type UseImage = (image: ExportedPoster) => unknown

type ExportJob = {
  capture(): Promise<string | undefined>
  tries: number
  name: string
  isCurrent(): boolean
}

function captureInTime(capture: ExportJob["capture"]): Promise<string | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(undefined), CAPTURE_LIMIT_MS)
    void capture()
      .then(resolve, () => resolve(undefined))
      .finally(() => clearTimeout(timer))
  })
}

function imageOf(png: string, { name, isCurrent }: ExportJob): ExportedPoster {
  const stopIfStale = () => {
    if (!isCurrent()) throw new Error("The poster has changed or gone")
  }
  const deliver = async (way: (image: OutgoingImage) => Promise<DeliveryOutcome>) => {
    stopIfStale()
    const outcome = await way({ png, name, isWanted: isCurrent })
    stopIfStale()
    return outcome
  }
  return {
    png,
    save: () => deliver(imageDelivery.save),
    copy: (begun = imageDelivery.copy) => deliver(begun),
    share: (title) => deliver((image) => imageDelivery.share(image, title)),
    isCurrent,
  }
}

export async function exportPoster(job: ExportJob, work: UseImage): Promise<"done" | "failed" | "stale"> {
  const unlessStale = (outcome: "done" | "failed") => (job.isCurrent() ? outcome : "stale")
  let png: string | undefined
  for (let tried = 0; !png && tried < job.tries && job.isCurrent(); tried++)
    png = await captureInTime(job.capture)
  if (!png || !job.isCurrent()) return unlessStale("failed")
  try {
    await work(imageOf(png, job))
    return unlessStale("done")
  } catch {
    return unlessStale("failed")
  }
}
