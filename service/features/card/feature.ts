import type { Feature } from "../../feature"
import { avatarEndpoints, photoEndpoints, photos } from "./avatarEndpoints"
import { extractEndpoints } from "./extractEndpoints"

/** What fills a card besides its plain fields: the avatar, and fields found in the member's material. */
export const card: Feature = {
  endpoints: [avatarEndpoints, extractEndpoints],
  visitorEndpoints: [photoEndpoints],
  exportMember: (community, { id }) => ({
    avatarPhotoBase64: photos(community).get(id)?.jpeg.toString("base64") ?? null,
  }),
  forgetMember: (community, { id }) => Number(photos(community).delete(id)),
}
