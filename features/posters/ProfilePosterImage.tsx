/*
 * Shows a poster background according to what `useProfilePosterSource` reports: the image when
 * ready, a spinner while loading, and a notice in any other state. The caller's `style` applies to
 * the box as well as to the image, so the layout keeps its place when one replaces the other.
 */
import { Image, type ImageProps, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useProfilePosterSource } from "./backgrounds/useProfilePosterSource"
import type { PosterImageSource } from "./profilePosterSource"

const COLORS = { sand: "#d8c49d", spinner: "#6d5b3f", notice: "rgba(23,18,13,0.62)" }

type ProfilePosterImageProps = Omit<ImageProps, "source"> & {
  source: PosterImageSource
  retryGeneration?: number
}

/** A poster's background, with a sand-coloured box in its place until it is there. `onError` is the image view's own. */
export function ProfilePosterImage({ source, retryGeneration, style, ...props }: ProfilePosterImageProps) {
  const picture = useProfilePosterSource(source, retryGeneration)
  // The remaining props, `testID` among them, reach only the image, so a lookup by that id finds
  // nothing before the picture is ready.
  if (picture.status === "ready") return <Image {...props} source={picture.source} style={style} />
  // `styles.box` comes last, so its sand colour wins over a background in the caller's `style`.
  return (
    <View style={[style, styles.box]}>
      {picture.status === "loading" ? (
        <Spinner color={COLORS.spinner} />
      ) : (
        <Text centered style={styles.notice}>
          底图暂不可用 · 稍后重试
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center", backgroundColor: COLORS.sand },
  notice: { paddingHorizontal: 18, fontFamily: FONT.mono, fontSize: 9, color: COLORS.notice },
})
