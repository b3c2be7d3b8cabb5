/*
 * Reads the signed-in member's fleet application when the screen opens and hands it to the form
 * beneath a fixed introduction. Two reads run side by side: the application, which Loaded turns
 * into a loading line, a failure or the form, and the cohort, which is passed down as it is. A
 * slow or failed cohort read therefore shows inside its own step and doesn't hold back the form.
 */
import { ApiError } from "@/core/api/errors"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Loaded } from "@/ui/Loaded"
import { Notice } from "@/ui/Notice"
import { openPage, openSignIn } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useSettledRead } from "@/ui/useSettledRead"
import { ApplicationForm } from "./application/ApplicationForm"
import { FleetHero } from "./application/FleetHero"
import { fleetErrorMessage } from "./application/fleetApplication"
import { TextButton } from "./application/TextButton"
import { FleetHeader } from "./parts/FleetHeader"
import { fleetApplicationQuery } from "./parts/fleetRequests"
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

/** Nothing but the member's own press reads the application again while its form is open. */
const READ_AT_OPENING = { retry: false, refetchOnWindowFocus: false, refetchOnReconnect: false }

/**
 * The two widths are separate limits: at 1,000 the steps already stand side by side while the page
 * stays 900 wide, and from 1,120 the page takes the full board width.
 */
const WIDE_WINDOW = 820
const BOARD_WIDTH = 1_120

export function FleetScreen() {
  const t = useOwnTexts(TEXTS)
  const width = useResponsiveWidth()
  const isWide = width >= WIDE_WINDOW
  const query = fleetApplicationQuery(useAuth().user?.id)
  // READ_AT_OPENING is spread last so that its flags win over any of the same name in the query.
  const read = useSettledRead({ ...query, ...READ_AT_OPENING }, { readsAnew: true })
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
        <Loaded
          read={read}
          loading={t.loading}
          failed={<ReadFailure error={read.error} onReload={read.refetch} />}
        >
          {(application) => <ApplicationForm opened={application} cohort={cohort} isWide={isWide} />}
        </Loaded>
      </PageScroll>
    </Page>
  )
}

/**
 * A 401 leads to the sign-in page, because reading again without a session would be refused in the
 * same way. Other errors offer a reload, with the general text as the fallback.
 */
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
