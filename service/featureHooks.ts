import type { CurrentAction } from "@/core/actions/currentAction"
import type { DeedVisibility } from "@/core/deedCheckin"
import type { EchoSummary } from "@/core/queries/echo"
import type { ProfileView } from "@/core/queries/ownProfile"
import type { ReportTargetType } from "@/core/ugc"
import type { OfferedReflection } from "@/features/reflections/records/reflectionRecords"
import type { VoyageReportMetric } from "@/features/voyage/report/voyageReport"
import type { WatchTargetType } from "@/features/watch/watchTarget"
import type { Community } from "./community"
import type { Member } from "./members/member"

/** The author's id, or `standInFor` an anonymous one; undefined when the content doesn't exist or the viewer can't see it. */
type FindAuthor = (community: Community, contentId: string, viewer: Member) => string | undefined

/**
 * When something happened, and with whom, if the member knows them by name. Whoever gathers it leaves out what lies
 * across a block.
 */
type Happening = { at: number; peerId?: string }

/**
 * An item that can be watched, with the page that shows it and what others have answered, each with its `peerId` only
 * where the viewer learns the name; undefined when it is gone or the viewer can't see it.
 */
type FindWatchable = (
  community: Community,
  itemId: string,
  viewer: Member,
) => { text: string; route: string; responses: Happening[] } | undefined

/** A daily question has no watch button: its sharer watches it from the first reply on. */
export type WatchedType = WatchTargetType | "probe"

export type OpenAction = Happening &
  Pick<CurrentAction, "id" | "family" | "state" | "title" | "role" | "href"> &
  Partial<Pick<CurrentAction, "source" | "itemId" | "goal" | "dueAt" | "meta">>

export type TrailStep = Happening & { kind: string; title: string; detail?: string }

/** An experience that the member has had; a deed brings its check-in, from which a reflection begins. */
export type ReflectionOffer = Happening & {
  entry: OfferedReflection
  completion?: { note: string; visibility: DeedVisibility }
}

export type VoyageMoment = Happening & { kind: VoyageReportMetric | "badges" }

/**
 * What one feature asks of all others, through `c.var.features`, without importing them. A feature that gathers
 * something else from the others adds its hook here.
 */
export type FeatureHooks = {
  /** Who wrote each type of content that can be reported or blocked. */
  authors?: Partial<Record<ReportTargetType, FindAuthor>>
  /** The feature's types of items that can be watched. */
  watchable?: Partial<Record<WatchedType, FindWatchable>>
  /** The feature's fields of a member's profile. The viewer may be that member, or missing for a visitor. */
  profileFields?: (community: Community, member: Member, viewer: Member | undefined) => Partial<ProfileView>
  /** The feature's kinds of signals in a member's echo; each kind has one source. */
  echoSignals?: (
    community: Community,
    member: Member,
    features: readonly FeatureHooks[],
  ) => Partial<Omit<EchoSummary, "hasAny" | "unseen">>
  /** The member has opened their echo. */
  markEchoSeen?: (community: Community, member: Member) => void
  /** Sends the member's notices whose time has come. Asked whenever their inbox is read: nothing here runs on a timer. */
  sendDueNotices?: (community: Community, member: Member) => void
  /** What the member has under way in the feature. */
  currentActions?: (community: Community, member: Member) => OpenAction[]
  /** What the member has done in the feature, for their timeline. A step's `peerId` is sent to the app. */
  trajectory?: (community: Community, member: Member) => TrailStep[]
  /** What the quarterly report counts, of all times; each kind has one source. */
  voyageMoments?: (community: Community, member: Member) => VoyageMoment[]
  /** What the member may write a reflection on, whether or not they have. */
  reflectionOffers?: (community: Community, member: Member) => ReflectionOffer[]
  /** The feature's fields in the member's data export. */
  exportMember?: (community: Community, member: Member) => Record<string, unknown>
  /** Deletes the records of a member whose account is being deleted, and returns how many they were. */
  forgetMember?: (community: Community, member: Member) => number
}
