import { ApiError } from "@/core/api/errors"
import { LoadingLine } from "@/ui/LoadingLine"
import { Notice } from "@/ui/Notice"
import { openPage, openSignIn } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ApplicationForm } from "./application/ApplicationForm"
import { FleetHero } from "./application/FleetHero"
import { fleetErrorMessage } from "./application/fleetApplication"
import { TextButton } from "./application/TextButton"
import { useOpeningRead } from "./application/useOpeningRead"
import { FleetHeader } from "./parts/FleetHeader"
import { useMyCohort } from "./parts/useMyCohort"

const TEXTS = {
  title: ["班级船队申请", "Class fleet application"],
  close: ["关闭船队申请页", "Close the fleet application"],
  loading: ["正在恢复申请资料…", "Restoring your application…"],
  failed: ["申请资料加载失败", "The application could not be loaded"],
  reload: ["重新加载", "Load again"],
  needsSignIn: [
    "请先登录，再创建或查看班级船队申请。",
    "Sign in to start or view a class fleet application.",
  ],
  signIn: ["去登录", "Sign in"],
} as const

const WIDE_WINDOW = 820
const BOARD_WIDTH = 1_120

export function FleetScreen() {
  const t = useOwnTexts(TEXTS)
  const width = useResponsiveWidth()
  const isWide = width >= WIDE_WINDOW
  const { read, reload } = useOpeningRead()
  const cohort = useMyCohort()

  const header = (
    <FleetHeader
      kicker="FLEET APPLICATION"
      title={t.title}
      closeLabel={t.close}
      onClose={() => openPage("/captain", { replace: true })}
    />
  )
  return (
    <Page header={header} width={width >= BOARD_WIDTH ? BOARD_WIDTH : 900}>
      <PageScroll>
        <FleetHero isWide={isWide} />
        {read.status === "loading" && <LoadingLine text={t.loading} />}
        {read.status === "failed" && <ReadFailure error={read.error} onReload={reload} />}
        {read.status === "loaded" && (
          <ApplicationForm opened={read.application} cohort={cohort} isWide={isWide} />
        )}
      </PageScroll>
    </Page>
  )
}

function ReadFailure({ error, onReload }: { error: unknown; onReload: () => void }) {
  const t = useOwnTexts(TEXTS)
  return error instanceof ApiError && error.statusCode === 401 ? (
    <Notice text={t.needsSignIn}>
      <TextButton label={t.signIn} onPress={() => openSignIn()} />
    </Notice>
  ) : (
    <Notice tone="danger" text={fleetErrorMessage(error, t.failed)}>
      <TextButton label={t.reload} onPress={onReload} />
    </Notice>
  )
}
