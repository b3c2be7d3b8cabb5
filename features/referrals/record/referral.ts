import * as v from "valibot"
import {
  filledText,
  looseFlag,
  looseNumber,
  looseText,
  optionalNumber,
  optionalText,
  orUndefined,
  readableList,
} from "@/core/queries/recordFields"

/** An offer at one's own company, a request that others see only as a number, and a friend's opening. */
export const REFERRAL_KINDS = ["offer", "seek", "broker"] as const
export const REFERRAL_STATUSES = ["open", "closed"] as const

export type ReferralKind = (typeof REFERRAL_KINDS)[number]
export type ReferralStatus = (typeof REFERRAL_STATUSES)[number]

/** In UTF-16 units. */
export const REFERRAL_LIMITS = { company: 80, note: 200 } as const

const numberOrText = orUndefined(v.union([v.number(), v.string()]))

export const MaterialSummarySchema = v.object({
  positionTitle: looseText,
  companySummary: looseText,
  roleRequirements: looseText,
})

export const ReferralSchema = v.object({
  id: filledText,
  userId: looseText,
  kind: orUndefined(v.picklist(REFERRAL_KINDS)),
  company: looseText,
  note: looseText,
  /** The cover first. Older posts have the single `imageUrl` instead: `normalizeReferralImageUrls` reads both. */
  imageUrls: orUndefined(v.array(v.unknown())),
  imageUrl: optionalText,
  status: orUndefined(v.picklist(REFERRAL_STATUSES)),
  /** Edited to a company outside the directory: nobody else can open it. */
  ownerOnly: looseFlag,
  /** False at a company outside the directory: in no list, others only come to it by its link. */
  publiclyListed: orUndefined(v.boolean()),
  /** Absent where the service doesn't say: such a post can be answered, but not reported. */
  isMine: orUndefined(v.boolean()),
  name: looseText,
  grade: looseText,
  role: looseText,
  memberNo: numberOrText,
  /** Milliseconds or a date text, as is `createdAt`. */
  at: numberOrText,
  createdAt: numberOrText,
  materialSummary: orUndefined(MaterialSummarySchema),
})

export const CompanyTallySchema = v.object({ company: v.string(), offers: looseNumber, seeks: looseNumber })

export const CompanyDetailSchema = v.object({
  offers: readableList(ReferralSchema),
  seeks: looseNumber,
  alumniCount: looseNumber,
  circleEligibleCount: optionalNumber,
  iSeek: looseFlag,
})

export type Referral = v.InferOutput<typeof ReferralSchema>
export type MaterialSummary = v.InferOutput<typeof MaterialSummarySchema>
export type ReferralCompanyTally = v.InferOutput<typeof CompanyTallySchema>
export type ReferralCompanyDetail = v.InferOutput<typeof CompanyDetailSchema>

/** A request is nobody else's to see, so it has no poster. */
export const hasPoster = ({ kind }: Pick<Referral, "kind">): boolean => kind === "offer" || kind === "broker"

/** Whether a link or a poster leads others to the post. */
export const othersCanOpen = ({ kind, status, ownerOnly }: Referral): boolean =>
  kind !== "seek" && status !== "closed" && !ownerOnly
