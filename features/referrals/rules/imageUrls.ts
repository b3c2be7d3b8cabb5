export const MAX_REFERRAL_IMAGES = 3
export const MAX_REFERRAL_IMAGE_BASE64_LENGTH = 280_000

const trimmed = (value: unknown) => (typeof value === "string" ? value.trim() : "")

/** A post's pictures, the cover first. Older posts have the single `imageUrl` in place of the list. */
export function normalizeReferralImageUrls(
  imageUrls?: readonly unknown[] | null,
  imageUrl?: unknown,
): string[] {
  const listed = [...new Set(imageUrls?.map(trimmed).filter(Boolean))].slice(0, MAX_REFERRAL_IMAGES)
  return listed.length > 0 ? listed : [trimmed(imageUrl)].filter(Boolean)
}
