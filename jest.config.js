// A member's device, wherever the tests run.
process.env.TZ = "Asia/Shanghai"

/** Unit and component tests run as the phone does; the browser's half is proven by the tests in e2e/. */
module.exports = {
  preset: "jest-expo/android",
  testEnvironment: "<rootDir>/testing/environment.js",
  setupFiles: ["<rootDir>/testing/queryTimers.ts"],
  setupFilesAfterEnv: ["<rootDir>/testing/device.ts"],
  // A file's first test also waits for its screen's modules to be transformed, which takes long without a cache.
  testTimeout: 30_000,
  // The files leave ever more behind, and a worker would grow beyond a gigabyte.
  workerIdleMemoryLimit: "500MB",
  moduleNameMapper: { "^@/(.*)$": "<rootDir>/$1" },
  testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/android/"],
  modulePathIgnorePatterns: ["<rootDir>/dist/", "<rootDir>/release/", "<rootDir>/android/"],
}
