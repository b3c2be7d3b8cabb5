/*
 * Checks when the plan opens a step without a press, by rerendering one mounted plan through a
 * series of progress values.
 */
import { render, screen } from "@testing-library/react-native"
import { GalaBeforePlan } from "./GalaBeforePlan"
import type { BeforeProgress } from "./journeys"

test("a later step opens by itself; the first showing, a step back and the end open nothing", () => {
  const onOpenStep = jest.fn()
  const idle = () => {}
  const plan = (progress: Partial<BeforeProgress>) => (
    <GalaBeforePlan
      hasTicket
      hasProfile
      signalCount={0}
      mutualCount={0}
      actionCount={0}
      {...progress}
      onFindTicket={idle}
      onEditProfile={idle}
      onMeetSomeone={idle}
      onOpenConstellation={idle}
      onOpenStep={onOpenStep}
    />
  )
  render(plan({}))
  // Each entry is laid over the defaults, not over the entry before it. So signalCount: 1 has its
  // profile back, and that step forward gives the one expected call.
  for (const progress of [
    { hasProfile: false },
    { signalCount: 1 },
    { mutualCount: 1, actionCount: 1 },
    { mutualCount: 1 },
  ])
    screen.rerender(plan(progress))
  expect(onOpenStep.mock.calls).toEqual([["mutual"]])
})
