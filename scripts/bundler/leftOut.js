// Stands in for a library's module that the web build leaves out: it can be imported, and fails when it is used.
const refusal = (name) => () => {
  throw new Error(`${String(name)} is left out of the web build: see scripts/bundler/standIns.js.`)
}

module.exports = new Proxy({ __esModule: true }, { get: (own, name) => own[name] ?? refusal(name) })
