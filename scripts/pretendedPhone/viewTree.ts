// The native half of React Native's renderer. It keeps the views in memory, and neither measures nor draws them.

export type ViewNode = {
  tag: number
  /** The native view's name. */
  view: string
  props: Record<string, unknown>
  children: ViewNode[]
  /** By which the renderer knows the view in an event. */
  handle: object
}

type SendEvent = (handle: object, name: string, event: object) => void

export const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 }
export const SCREEN_FRAME = { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height }
export const INSETS = { top: 24, bottom: 24, left: 0, right: 0 }

const clone = (node: ViewNode, changes: Partial<ViewNode>): ViewNode => ({ ...node, ...changes })

/** `whenIdle` runs a piece of work after whatever the app is at. */
export function createViewTree(whenIdle: (work: () => void) => void) {
  let shown: ViewNode[] = []
  let sendEvent: SendEvent = () => {}
  const laidOut = new Set<number>()

  /** Tells a new view its place, without which lists draw nothing. */
  function layOut(node: ViewNode): void {
    if (!laidOut.has(node.tag)) {
      laidOut.add(node.tag)
      if (node.view === "RNCSafeAreaProvider")
        sendEvent(node.handle, "topInsetsChange", { insets: INSETS, frame: SCREEN_FRAME })
      if (node.props.onLayout) sendEvent(node.handle, "topLayout", { layout: SCREEN_FRAME, target: node.tag })
    }
    node.children.forEach(layOut)
  }

  const manager = {
    createNode: (
      tag: number,
      view: string,
      _root: number,
      props: ViewNode["props"],
      handle: object,
    ): ViewNode => ({
      tag,
      view,
      props: { ...props },
      children: [],
      handle,
    }),
    cloneNodeWithNewChildren: (node: ViewNode) => clone(node, { children: [] }),
    cloneNodeWithNewProps: (node: ViewNode, props: object) =>
      clone(node, { props: { ...node.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, props: object) =>
      clone(node, { children: [], props: { ...node.props, ...props } }),
    appendChild: (parent: ViewNode, child: ViewNode) => void parent.children.push(child),
    createChildSet: (): ViewNode[] => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(_root: number, set: ViewNode[]) {
      shown = set
      whenIdle(() => set.forEach(layOut))
    },
    registerEventHandler(handler: SendEvent) {
      sendEvent = handler
    },
    measure: (_node: ViewNode, answer: (...frame: number[]) => void) =>
      answer(0, 0, WINDOW.width, WINDOW.height, 0, 0),
    measureInWindow: (_node: ViewNode, answer: (...frame: number[]) => void) =>
      answer(0, 0, WINDOW.width, WINDOW.height),
    measureLayout: (
      _node: ViewNode,
      _relativeTo: ViewNode,
      _fail: () => void,
      answer: (...frame: number[]) => void,
    ) => answer(0, 0, WINDOW.width, WINDOW.height),
    getBoundingClientRect: () => [0, 0, WINDOW.width, WINDOW.height],
    dispatchCommand() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    setIsJSResponder() {},
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
  }
  return { manager, shown: () => shown }
}

const textsIn = ({ view, props, children }: ViewNode): unknown[] =>
  view === "RCTRawText" ? [props.text] : children.flatMap(textsIn)

/** The outermost screens below these views. */
const screensIn = (nodes: ViewNode[]): ViewNode[] =>
  nodes.flatMap((node) => (node.view === "RNSScreen" ? [node] : screensIn(node.children)))

/** The navigator appends a dash and 21 characters to the name of a page. */
const nameOf = ({ props }: ViewNode) => String(props.screenId ?? "").slice(0, -22)

/** What its member sees: the page's name, as its file's in routes/, and its texts. A tab has no name. */
export function pageInFront(nodes: ViewNode[]): { page: string; texts: unknown[] } {
  const screen = screensIn(nodes).findLast(({ props }) => props.activityState !== 0)
  if (!screen) return { page: "", texts: [] }
  const inner = pageInFront(screen.children)
  return {
    page: [nameOf(screen), inner.page].filter(Boolean).join("/"),
    texts: inner.texts.length > 0 ? inner.texts : textsIn(screen),
  }
}
