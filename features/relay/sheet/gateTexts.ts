/**
 * Holds the wording for sources whose activation depends on a gate, with this English sentence
 * shared by the error notices of both. RelayGateNotice reads notice and checkAgain, while
 * RelayOutcome takes button as the label of its activation button. The inner keys are the gate's
 * statuses other than "enabled", so a reader must rule that one out before indexing, as both do.
 * There is no entry for brinn either, which RelayOutcome excludes first. A new status needs a text
 * under notice and under button for each source.
 */
const UNVERIFIED_EN =
  "Availability could not be verified, so activation is safely blocked. Preview and pause still work."

/** By source and by the status of its gate: the notice, and the label of the button that can't be pressed. */
export const GATE_TEXTS = {
  tolva: {
    notice: {
      loading: ["正在确认活动同行是否开放…", "Checking whether event companion activation is available…"],
      disabled: [
        "活动同行当前已关闭新开启。你仍可预览；已有接力仍可暂停。",
        "New event companion activations are paused. Preview and pause remain available.",
      ],
      error: ["无法确认活动同行是否开放，已安全地阻止开启。预览与暂停不受影响。", UNVERIFIED_EN],
    },
    button: {
      loading: ["正在确认活动同行是否开放…", "Checking event companion availability…"],
      disabled: ["活动同行暂未开放", "Event companion is paused"],
      error: ["暂不能开启活动同行", "Event companion unavailable"],
    },
    checkAgain: ["重新检查开放状态", "Check availability again"],
    notReady: [
      "请先确认已满 18 周岁，并等待活动同行开放状态核验完成。",
      "Confirm that you are 18+ and wait for the availability check.",
    ],
  },
  vexo: {
    notice: {
      loading: ["正在确认课程互助是否开放…", "Checking whether course relay activation is available…"],
      disabled: [
        "课程互助当前已关闭新开启。你仍可预览；已有接力仍可暂停。",
        "New course relay activations are paused. Preview and pause remain available.",
      ],
      error: ["无法确认课程互助是否开放，已安全地阻止开启。预览与暂停不受影响。", UNVERIFIED_EN],
    },
    button: {
      loading: ["正在确认课程互助是否开放…", "Checking course relay availability…"],
      disabled: ["课程互助暂未开放", "Course relay is paused"],
      error: ["暂不能开启课程互助", "Course relay unavailable"],
    },
    checkAgain: ["重新检查课程互助状态", "Check course relay again"],
    notReady: [
      "课程互助开放状态尚未核验，当前不会开启。",
      "Course relay availability has not been verified, so activation is blocked.",
    ],
  },
} as const
