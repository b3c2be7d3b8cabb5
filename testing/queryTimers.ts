import { timeoutManager } from "@tanstack/react-query"

// An unused query is dropped after a day. On the real clock that timer would keep Jest's worker from exiting.
timeoutManager.setTimeoutProvider<NodeJS.Timeout>({
  setTimeout: (callback, delay) => unheld(setTimeout(callback, delay)),
  clearTimeout: (timer) => clearTimeout(timer),
  setInterval: (callback, delay) => unheld(setInterval(callback, delay)),
  clearInterval: (timer) => clearInterval(timer),
})

function unheld(timer: unknown): NodeJS.Timeout {
  const nodeTimer = timer as NodeJS.Timeout
  nodeTimer.unref?.()
  return nodeTimer
}
