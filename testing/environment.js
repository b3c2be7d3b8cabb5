const PhoneEnvironment = require("@react-native/jest-preset/jest/react-native-env")

// Left to itself, Node frees a worker's heap before it ends. With hundreds of megabytes that takes seconds.
process.once("beforeExit", () => process.exit())

module.exports = PhoneEnvironment
