import { type ReactNode, useState } from "react"
import { Image, StyleSheet } from "react-native"
import { webOrigin } from "@/core/api/origin"
import { parseUrl } from "@/core/parseUrl"

type ReferralPictureProps = {
  url: string | undefined
  /** Where there is no picture, or it can't be loaded. */
  fallback: ReactNode
  /** Lies on the picture. */
  children?: ReactNode
}

/** A post's picture, whole, in the box that it is put in. */
export function ReferralPicture({ url, fallback, children }: ReferralPictureProps) {
  const [brokenUrl, setBrokenUrl] = useState<string>()
  // A phone has no page against which a path could be resolved.
  const uri = url && url !== brokenUrl && parseUrl(url, webOrigin())?.href
  if (!uri) return fallback
  return (
    <>
      <Image
        source={{ uri }}
        resizeMode="contain"
        onError={() => setBrokenUrl(url)}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </>
  )
}
