import { useRouteParams } from "@/ui/navigation"
import { Redirect } from "@/ui/Redirect"

/** Links of this form are still about. */
export default function ExpeditionCodesRedirect() {
  const { id } = useRouteParams("id")
  return <Redirect href={id ? { pathname: "/expedition/[id]", params: { id } } : "/expedition"} />
}
