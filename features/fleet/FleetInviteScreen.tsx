/*
 * Shows the class invitation, or what is still in its way. `useFleetInvitation` reports a single
 * status, and each value has its own view: a loading line, an obstacle with a button that leads
 * on, or the finished `InviteStation`. Closing the page and the button for a missing class both go
 * back to the form through `returnToForm`.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { LoadingLine } from "@/ui/LoadingLine"
import { openSignIn, returnToPage } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { InviteStation } from "./invite/InviteStation"
import { useFleetInvitation } from "./invite/useFleetInvitation"
import { FleetHeader } from "./parts/FleetHeader"

/**
 * The groups for obstacles use the prop names of `Obstacle`, so they can be spread straight into
 * it.
 */
const TEXTS = {
  title: ["班级集合邀请", "Class invitation"],
  close: ["关闭班级邀请分享页", "Close the class invitation"],
  loading: ["正在汇集班级信息与邀请凭证…", "Gathering your class and your invite code…"],
  signedOut: {
    title: ["先登录，再生成班级邀请", "Sign in to make a class invitation"],
    note: [
      "这张卡需要真实邀请码和已保存的班级身份。",
      "The card needs your own invite code and a saved class.",
    ],
    label: ["去登录", "Sign in"],
  },
  failed: {
    title: ["班级邀请暂时没有生成", "The invitation could not be made"],
    note: [
      "班级资料或邀请码这次没读出来；这不代表资料不存在。",
      "Your class or your invite code was not read this time; that doesn't mean it is gone.",
    ],
    label: ["重新读取", "Read again"],
  },
  noClass: {
    title: ["先保存班级信息", "Save your class first"],
    note: [
      "学校、学院 / 项目、班级会成为这张邀请卡的第一主体。保存后再回来生成。",
      "School, programme and class are what this card is about. Save them, then come back for it.",
    ],
    label: ["返回填写班级信息", "Back to the class details"],
  },
} as const

/**
 * The limit itself counts as wide: 900 is wide, 899 is not.
 */
const WIDE_WINDOW = 900

// A second form would hide what was typed into the first, which could later save its outdated draft over the newer.
const returnToForm = () => returnToPage("/fleet")

export function FleetInviteScreen() {
  const t = useOwnTexts(TEXTS)
  const isWide = useResponsiveWidth() >= WIDE_WINDOW
  const read = useFleetInvitation()

  const header = (
    <FleetHeader
      kicker="CLASS FLEET · SHARE STATION"
      title={t.title}
      closeLabel={t.close}
      onClose={returnToForm}
    />
  )
  // The status checks exclude each other, so one view shows at a time. `retry` and `invitation`
  // are read only under the status they belong to. The arrow around `openSignIn` keeps anything
  // the press passes along from reaching it as an argument. Only a failed read is marked as an
  // alert; the other obstacles are ordinary steps on the way.
  return (
    <Page header={header} width={1_160}>
      <PageScroll>
        {read.status === "loading" && (
          <StatePanel>
            <LoadingLine text={t.loading} />
          </StatePanel>
        )}
        {read.status === "signedOut" && <Obstacle {...t.signedOut} onPress={() => openSignIn()} />}
        {read.status === "failed" && <Obstacle {...t.failed} role="alert" onPress={read.retry} />}
        {read.status === "noClass" && <Obstacle {...t.noClass} onPress={returnToForm} />}
        {read.status === "ready" && <InviteStation invitation={read.invitation} isWide={isWide} />}
      </PageScroll>
    </Page>
  )
}

/**
 * Shared by the loading line and the obstacles, so the panel keeps its place and least height when
 * one follows the other.
 */
function StatePanel({ children }: { children: ReactNode }) {
  return (
    <PaperPanel texture={false} style={styles.panel} contentStyle={styles.content}>
      {children}
    </PaperPanel>
  )
}

/**
 * `role` travels with `title` and `note` in `words` to `EmptyState`, while `label` and `onPress`
 * are taken out to form its action.
 */
type ObstacleProps = { title: string; note: string; label: string; onPress: () => void; role?: "alert" }

/** What stands between the member and their poster, with the way past it. */
function Obstacle({ label, onPress, ...words }: ObstacleProps) {
  return (
    <StatePanel>
      <EmptyState bare {...words} action={{ label, onPress }} />
    </StatePanel>
  )
}

/**
 * The panel is centred and stops at a width of 620. The least height of 220 keeps it from
 * shrinking to one line while loading.
 */
const styles = StyleSheet.create({
  panel: { width: "100%", maxWidth: 620, alignSelf: "center" },
  content: { minHeight: 220, justifyContent: "center" },
})
