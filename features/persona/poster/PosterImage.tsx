/*
 * Shows a poster background in a frame of fixed proportions, with the caller's children on top.
 * Until the picture has loaded, a dark footer band stands in beneath the children; if loading
 * fails, a short notice takes the picture's place and the band stays.
 */
import { type ReactNode, useState } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { ProfilePosterImage } from "@/features/posters/ProfilePosterImage"
import { PROFILE_POSTER_HEIGHT, PROFILE_POSTER_WIDTH } from "@/features/posters/profilePosterLayout"
import type { PosterImageSource } from "@/features/posters/profilePosterSource"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { FooterBand } from "./FooterBand"

type PosterImageProps = {
  source: PosterImageSource
  style?: StyleProp<ViewStyle>
  /** What lies over the background, whether that has come or not. */
  children?: ReactNode
}

/** A poster's background in the poster's proportions, as wide as its parent. */
export function PosterImage({ source, style, children }: PosterImageProps) {
  // Both states remember the source itself, not a yes or no, so a new `source` counts as neither
  // loaded nor failed without any reset. The comparison is by identity: an object source must stay
  // the same object between renders.
  const [loadedSource, setLoadedSource] = useState<PosterImageSource>()
  const [failedSource, setFailedSource] = useState<PosterImageSource>()
  return (
    <View style={[styles.frame, style]}>
      {failedSource === source ? (
        <Text variant="meta" tone="brass" centered>
          底图暂不可用
        </Text>
      ) : (
        <ProfilePosterImage
          aria-hidden
          source={source}
          resizeMode="contain"
          onLoad={() => setLoadedSource(source)}
          onError={() => setFailedSource(source)}
          style={styles.picture}
        />
      )}
      {!!children && loadedSource !== source && <FooterBand />}
      {children}
    </View>
  )
}

/**
 * The picture is positioned absolutely, so it takes no room from the children.
 */
const styles = StyleSheet.create({
  frame: {
    width: "100%",
    aspectRatio: PROFILE_POSTER_WIDTH / PROFILE_POSTER_HEIGHT,
    justifyContent: "center",
    borderRadius: 8,
    backgroundColor: MARITIME.paperDeep,
    overflow: "hidden",
  },
  picture: { position: "absolute", width: "100%", height: "100%" },
})
