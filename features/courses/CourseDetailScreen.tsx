/*
 * Takes the course and the way back from the route's parameters, and hands both to the view that
 * suits the kind of course; the screen starts no request of its own.
 */
import { useRawRouteParams } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { DetailNavBar } from "./detail/DetailNavBar"
import { MbaCourseView } from "./detail/MbaCourseView"
import { ScheduleCourseView } from "./detail/ScheduleCourseView"
import { isScheduleCourse } from "./record/course"
import { readCourseRoute } from "./record/courseRoute"

/** One course, as a workbench that leads from the course to people. */
export function CourseDetailScreen() {
  // Both views get the whole route, so the header and the body work from one reading.
  const route = readCourseRoute(useRawRouteParams())
  return (
    <Page header={<DetailNavBar nav={route.nav} />}>
      <PageScroll>
        {isScheduleCourse(route.course) ? <ScheduleCourseView {...route} /> : <MbaCourseView {...route} />}
      </PageScroll>
    </Page>
  )
}
