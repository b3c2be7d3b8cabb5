/*
 * Lists the visitors from one query, with two different empty states: the member has switched the
 * record off, or nobody has come yet. On leaving, the effect's cleanup refreshes the peek and the
 * digest; done on arrival, that would run before the list was seen. Visitors without a user id are
 * keyed by their position in the list.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect } from "react"
import { echoDigestQuery } from "@/core/queries/echo"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { visitorsPeekQuery, visitorsQuery } from "@/core/queries/visitors"
import { Icon } from "@/ui/Icon"
import { openPage } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { ListHero } from "@/ui/panels/ListHero"
import { nextPortraitStep } from "@/ui/portraitCompletion"
import { ReadList } from "@/ui/ReadList"
import { TopBar } from "@/ui/TopBar/TopBar"
import { refreshAll } from "@/ui/useWrite"
import { VisitorRow } from "./visitors/VisitorRow"

/**
 * Takes precedence over NOBODY_YET when the answer says optedOut, since advice on being seen
 * wouldn't help here.
 */
const OPTED_OUT = {
  picture: <Icon name="eye-off" size={36} />,
  title: "你已关闭「谁看过我」",
  note: "既不记录别人看你，也不看别人的访客",
  action: { label: "去设置里打开 →", onPress: () => openPage("/settings") },
}

const NOBODY_YET = {
  picture: <Icon name="eye" size={36} />,
  title: "还没有人看过你的画像",
  note: "把画像补完整、在圈子里多露面\n被看到的第一步，是先让人看得见你",
}

/** Who has looked at the member's profile; strangers stay masked. */
export function VisitorsScreen() {
  const read = useQuery(visitorsQuery())
  // All three are undefined before the first answer. The title therefore tests total for
  // undefined, so that a true 0 is still shown as a number.
  const { total, items, optedOut } = read.data ?? {}
  const cache = useQueryClient()
  // Opens the page of the next missing portrait step.
  function completePortrait(): void {
    // Looks only at what is cached and fetches nothing. Without a cached profile, or without a
    // next step that has a goto, the button leads to /card-edit.
    const profile = cache.getQueryData(ownProfileQuery().queryKey)
    openPage((profile && nextPortraitStep(profile)?.goto) ?? "/card-edit")
  }
  // The action is added here because it needs the query cache, which a constant outside the
  // component can't reach.
  const nobodyYet = { ...NOBODY_YET, action: { label: "补完我的画像 →", onPress: completePortrait } }
  // Whoever was listed here is no longer new on the Me tab or the home.
  useEffect(() => () => refreshAll(cache, [visitorsPeekQuery(), echoDigestQuery()]), [cache])

  return (
    <Page header={<TopBar back />} width="narrow">
      <ReadList
        testID="visitors"
        read={read}
        refreshes={[visitorsQuery()]}
        items={items}
        keyExtractor={({ userId }, index) => userId ?? String(index)}
        gap={10}
        renderItem={(visitor) => <VisitorRow visitor={visitor} />}
        header={(refreshButton) => (
          <ListHero
            plate="谁看过你 · VISITORS"
            title={total === undefined ? "谁看过你的画像" : `${total} 位同学看过你的画像`}
            line="真实浏览记录 · 未建立联系前对方只显脱敏代号"
            refreshButton={refreshButton}
          />
        )}
        empty={optedOut ? OPTED_OUT : nobodyYet}
        failed={{
          title: "访客记录没读出来",
          note: "这不代表没人看过你 · 只是这次没取到数据",
          retry: "重新读取 →",
        }}
      />
    </Page>
  )
}
