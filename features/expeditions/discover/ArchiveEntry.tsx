/*
 * Gives the discover page its link to the member's archive, with a title and line that tell how
 * far login and reading have come. The session picks the words first, then the state of the query,
 * and only a loaded archive is summed up by summaryOf. A press leads to the archive or, without a
 * session, to sign-in with the archive as the page to return to.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { type ExpeditionArchive, expeditionArchiveQuery } from "@/core/queries/expeditionArchive"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import { Icon } from "@/ui/Icon"
import { openPage, openSignIn } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { litShare, rankLabel } from "../archive/archiveRules"

const ARCHIVE = "/expedition/pokedex"

/**
 * One pair of words for each state without an archive to show. The failed one keeps a failed read
 * from passing for zero progress.
 */
const WITHOUT_ARCHIVE = {
  starting: { title: "航海档案 · 正在确认登录…", line: "档案只向本人开放" },
  visitor: { title: "航海档案 · 登录后查看", line: "登录后查看你的段位与清北地标图鉴" },
  reading: { title: "航海档案 · 正在读取…", line: "正在核对段位与地标图鉴" },
  failed: { title: "航海档案 · 这次没读出来", line: "不能据此显示 0 进度 · 点进档案页重试" },
}

const summaryOf = (archive: ExpeditionArchive) => ({
  title: `航海档案 · ${rankLabel(archive)}`,
  line: `清北地标图鉴 已点亮 ${litShare(archive)} · 走到就点亮`,
})

export function ArchiveEntry() {
  const { isLoaded, isSignedIn, user } = useAuth()
  // The hook runs on every render, so the user id may still be undefined here.
  const { data, isError } = useQuery(expeditionArchiveQuery(user?.id))

  // The order matters: login comes before the query's state, and an error comes before data, so a
  // failed refresh hides an older summary.
  function words() {
    if (!isSignedIn) return WITHOUT_ARCHIVE[isLoaded ? "visitor" : "starting"]
    if (isError) return WITHOUT_ARCHIVE.failed
    return data ? summaryOf(data) : WITHOUT_ARCHIVE.reading
  }

  function open() {
    track("expedition_pokedex_open", { from: "discover", signedIn: isSignedIn })
    if (isSignedIn) openPage(ARCHIVE)
    else openSignIn({ returnTo: ARCHIVE })
  }

  const { title, line } = words()
  // Screen readers get a steady description instead of the changing title; it mentions signing in
  // only once the session is known to be absent.
  const description = isLoaded && !isSignedIn ? "登录后查看航海档案" : "航海档案 · 段位与地标图鉴"
  return (
    <Pressable aria-label={description} onPress={open} style={styles.entry}>
      <Icon name="compass" size={26} />
      <View style={styles.words}>
        <Text variant="heading">{title}</Text>
        <Text variant="caption" tone={isError ? "danger" : "dim"}>
          {line}
        </Text>
      </View>
      <Icon name="chevron-forward" />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.notice,
  },
  words: { flex: 1 },
})
