// Stands in for expo-router's <Head>, whose provider wraps every app. The navigator sets the page's title without it.
export const Head = { Provider: ({ children }) => children }
