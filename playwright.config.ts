import { availableParallelism } from "node:os"
import { defineConfig } from "@playwright/test"
import { installedChromium } from "./scripts/chromium.cjs"

export default defineConfig({
  testDir: "e2e",
  fullyParallel: true,
  // A worker keeps about two cores busy: its service and a browser, or two.
  workers: Math.min(8, Math.ceil(availableParallelism() / 2)),
  // `npm test` sets CI. A test that passes only then is listed as flaky: it has a race to be mended.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  // On a busy machine a page takes ten seconds to start, and some records are polled every twelve.
  expect: { timeout: 20_000 },
  reporter: "list",
  use: {
    viewport: { width: 390, height: 844 },
    locale: "zh-CN",
    timezoneId: "Asia/Shanghai",
    screenshot: "only-on-failure",
    launchOptions: {
      executablePath: installedChromium(),
      args: ["--disable-background-networking", "--disable-component-update", "--disable-sync"],
    },
  },
})
