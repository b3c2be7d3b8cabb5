/** The phone's own store renews the app. */
export const VersionHeartbeatBanner = () => null
