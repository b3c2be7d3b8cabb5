/*
 * Turns the route's parameters into a poster page. `readResultPoster` decides between persona and
 * spectrum, `useResultPoster` makes the poster from that result, and `useResultActions` needs both
 * to save, copy or share it. The preview stands there from the start, while buttons and hint wait
 * until the actions are ready.
 */
import { StyleSheet } from "react-native"
import { useRouteParams } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { CampaignCodeNote } from "./CampaignCodeNote"
import { PosterActionRow } from "./PosterActionRow"
import { PosterPage } from "./PosterPage"
import { PosterPreview } from "./PosterPreview"
import { PROFILE_POSTER_HEIGHT, PROFILE_POSTER_WIDTH } from "./profilePosterLayout"
import { RESULT_PARAMS, readResultPoster } from "./result/resultParams"
import { useResultActions } from "./result/useResultActions"
import { useResultPoster } from "./result/useResultPoster"
import { SPECTRUM_POSTER_HEIGHT } from "./spectrumPosterModel"

/**
 * The sizes hold the poster's room in the preview until it has a scene; from then on the preview
 * goes by the poster's own size.
 */
const VARIANTS = {
  persona: { mark: "清北人格海报", size: { width: PROFILE_POSTER_WIDTH, height: PROFILE_POSTER_HEIGHT } },
  spectrum: { mark: "清北立场档案", size: { width: PROFILE_POSTER_WIDTH, height: SPECTRUM_POSTER_HEIGHT } },
}

/**
 * Each `action` names a handler in `actions`. `PosterActionRow` uses `label` as the React key, so
 * labels must differ.
 */
const BUTTONS = [
  { action: "save", label: "⬇️ 保存海报", description: "保存人格海报", look: "primary" },
  { action: "copy", label: "⧉ 复制图片", description: "复制人格海报图片" },
  { action: "share", label: "📤 分享", description: "分享人格海报" },
] as const

/** A persona result or a stance spectrum as a poster to keep and pass on. Like the poster, it is in Chinese alone. */
export function ShareResultScreen() {
  const result = readResultPoster(useRouteParams(...RESULT_PARAMS))
  const { poster, invite, texts } = useResultPoster(result)
  const actions = useResultActions(result, poster)
  const { mark, size } = VARIANTS[result.variant]
  // The check on `variant` also narrows the type: `model` is read for a spectrum, `texts` for a
  // persona.
  const label =
    result.variant === "spectrum" ? `${result.model.title}立场海报` : `${result.texts.title}人格海报`

  // The campaign note depends on `poster.size` rather than on readiness, so it can appear while
  // pictures load or after they failed.
  return (
    <PosterPage mark={mark} closeLabel="关闭 ✕">
      <PosterPreview poster={poster} label={label} texts={texts} size={size} />
      {actions.isReady && (
        <>
          <PosterActionRow actions={actions} buttons={BUTTONS} style={styles.actions} />
          <Text variant="caption" tone="dim" centered style={styles.note}>
            扫码 / 点链接的同学，直接用你的邀请进来，也能生成自己的清北人格海报
          </Text>
        </>
      )}
      {poster.size && <CampaignCodeNote invite={invite} />}
    </PosterPage>
  )
}

const styles = StyleSheet.create({ actions: { marginTop: 8 }, note: { alignSelf: "center", maxWidth: 300 } })
