/*
 * Builds the global world that the app's bundle expects of a phone, runs the bundle in it and
 * starts its main component, so that a caller can watch the app and open links. Native modules
 * come from two registries, where unknown names get silent modules; the renderer's views go to the
 * view tree, and React's work to a small scheduler. Timers, microtasks and scheduled work pass
 * through inApp, which lists an exception in faults and lets the run go on. The modules must be in
 * place before the bundle runs, since it may look them up while loading.
 */
import { randomUUID } from "node:crypto"
import { createContext, runInContext, type Script } from "node:vm"
import { expoFetch, type Network } from "./expoFetch"
import { expoModules, nitroModules, type PhoneState, reactNativeModules } from "./nativeModules"
import { createViewTree, pageInFront } from "./viewTree"

const ROOT_TAG = 1

/** Answers whatever it is asked with nothing, but for what it has. */
function silentModule(known: object, SharedObject?: new () => object): object {
  return new Proxy(known, {
    get(_known, name) {
      if (name in known) return Reflect.get(known, name)
      // A silent then would make the module look like a promise, and an await of it would never
      // end.
      if (typeof name !== "string" || name === "then") return undefined
      // A capital letter marks a native class, which the app may extend or construct; an arrow
      // function would throw at new.
      if (SharedObject && /^[A-Z]/.test(name)) return SharedObject
      return name.endsWith("Async") ? async () => undefined : () => undefined
    },
  })
}

/** The native modules by their names: those of the table, and silent ones in place of all others. */
function registry(table: Record<string, object | null>, SharedObject?: new () => object) {
  const modules = new Map<string, object | null>()
  return (name: string) => {
    // Each name is made once and kept, so repeated lookups give the same object. It asks has and
    // not get, because an absent module is kept as null.
    if (!modules.has(name)) {
      const known = table[name]
      modules.set(name, known === null ? null : silentModule(known ?? {}, SharedObject))
    }
    return modules.get(name) ?? null
  }
}

type Listener = (...event: unknown[]) => void

class EventEmitter {
  #listeners = new Map<string, Set<Listener>>()

  addListener(name: string, listener: Listener) {
    const listeners = this.#listeners.get(name) ?? new Set()
    this.#listeners.set(name, listeners.add(listener))
    return { remove: () => this.removeListener(name, listener) }
  }
  removeListener(name: string, listener: Listener) {
    this.#listeners.get(name)?.delete(listener)
  }
  removeAllListeners(name: string) {
    this.#listeners.delete(name)
  }
  emit(name: string, ...event: unknown[]) {
    // Goes over a copy, so a listener that adds or removes others doesn't change this round: one
    // that is removed midway is still called.
    for (const listener of [...(this.#listeners.get(name) ?? [])]) listener(...event)
  }
  listenerCount(name: string) {
    return this.#listeners.get(name)?.size ?? 0
  }
}
class SharedObject extends EventEmitter {
  release() {}
}

export type Phone = ReturnType<typeof startPhone>

/** Starts the app's release bundle. What goes wrong in it is listed in `faults`. */
export function startPhone(bundle: Script, state: PhoneState, network: Network) {
  const faults: string[] = []
  let isSplashUp = true
  let requestsUnderWay = 0

  /** Runs a piece of the app. An exception that nobody catches there would end it. */
  const inApp =
    <Input extends unknown[], Result>(work: (...input: Input) => Result) =>
    (...input: Input): Result | undefined => {
      // Catches what is thrown before work returns; a promise that work gives back and that fails
      // later passes by.
      try {
        return work(...input)
      } catch (error) {
        faults.push(`crash: ${error instanceof Error ? error.stack : error}`)
        return undefined
      }
    }

  /** The libraries know a timer by its number. */
  const startTimer =
    (start: typeof setTimeout | typeof setInterval) =>
    (work: Listener, ms = 0, ...input: unknown[]) =>
      Number(start(inApp(work), ms, ...input))

  const viewTree = createViewTree((work) => setImmediate(inApp(work)))
  const hooks = {
    onException: (description: string) => void faults.push(description),
    onSplashHidden() {
      isSplashUp = false
    },
  }

  // biome-ignore lint/suspicious/noExplicitAny: the app's global object, which the libraries fill as they like.
  const world: any = {
    console,
    performance,
    TextEncoder,
    // Wrapped, since an exception that escapes a callback of Node's would by default end the whole
    // process, and with it the other phones.
    queueMicrotask: (work: () => void) => queueMicrotask(inApp(work)),
    setTimeout: startTimer(setTimeout),
    setInterval: startTimer(setInterval),
    clearTimeout: clearTimeout,
    clearInterval: clearTimeout,
    setImmediate: (work: Listener, ...input: unknown[]) => setImmediate(inApp(work), ...input),
    clearImmediate,
    requestAnimationFrame: (work: Listener) => world.setTimeout(() => work(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,

    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: () => unknown) => callable.set(name, load),
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook() {},
    nativeRuntimeScheduler: scheduler(inApp),
    nativeFabricUIManager: viewTree.manager,
    __nativeComponentRegistry__hasComponent: () => true,
  }
  // What the app offers to the native half, as functions that load it on demand. The world above
  // names this map only inside a function, which runs after this line.
  const callable = new Map<string, () => unknown>()
  world.global = world

  const reactNativeModule = registry({
    ...reactNativeModules(state, hooks),
    NitroModules: {
      install() {
        world.NitroModulesProxy = nitroModules()
      },
    },
  })
  world.__turboModuleProxy = reactNativeModule
  world.nativeModuleProxy = new Proxy(
    {},
    { get: (_modules, name) => reactNativeModule(String(name)) ?? undefined },
  )

  const countedNetwork: Network = async (url, init) => {
    requestsUnderWay += 1
    try {
      return await network(url, init)
    } finally {
      // In finally, so that a failed request is counted down too; otherwise isWaiting would stay
      // true for good.
      requestsUnderWay -= 1
    }
  }

  // Must come before runInContext, which needs a prepared world. The function compiled there makes
  // its arrays with the app's own Uint8Array; one made by Node's would fail the app's instanceof
  // checks.
  createContext(world)
  const expoModule = registry(
    {
      ...expoModules(state, hooks, SharedObject),
      ExpoFetchModule: expoFetch(
        countedNetwork,
        SharedObject,
        runInContext("(bytes) => new Uint8Array(bytes)", world),
      ),
    },
    SharedObject,
  )
  world.expo = {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    uuidv4: randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: new Proxy({}, { get: (_modules, name) => expoModule(String(name)) ?? undefined }),
  }

  // Runs outside inApp, so an exception while the bundle loads leaves startPhone and isn't added
  // to faults.
  bundle.runInContext(world)
  const app = world.RN$AppRegistry ?? callable.get("AppRegistry")?.()
  inApp(() => app.runApplication("main", { rootTag: ROOT_TAG, initialProps: {}, fabric: true }))()

  return {
    faults,
    isSplashUp: () => isSplashUp,
    /** Whether a request has no answer yet. */
    isWaiting: () => requestsUnderWay > 0,
    front: () => pageInFront(viewTree.shown()),
    openLink: inApp((url: string) => {
      // biome-ignore lint/suspicious/noExplicitAny: React Native's own emitter, for what the native half tells.
      const emitter = callable.get("RCTDeviceEventEmitter")?.() as any
      emitter.emit("url", { url })
    }),
  }
}

type Task = { work: ((isLate: boolean) => unknown) | undefined }

/** React's work, a piece at a time. A piece that isn't done answers with the next one. */
function scheduler(
  inApp: <Input extends unknown[]>(work: (...input: Input) => void) => (...input: Input) => void,
) {
  const run = inApp((task: Task) => {
    const next = task.work?.(false)
    if (typeof next !== "function") return
    // The task stays the same object, so unstable_cancelCallback can also stop the pieces still to
    // come. Three pieces take three turns of setImmediate, and timers and answers may run in
    // between.
    task.work = next as Task["work"]
    setImmediate(run, task)
  })
  return {
    unstable_scheduleCallback(_priority: number, work: Task["work"]) {
      const task: Task = { work }
      setImmediate(run, task)
      return task
    },
    unstable_cancelCallback(task: Task) {
      task.work = undefined
    },
    unstable_now: () => performance.now(),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  }
}
