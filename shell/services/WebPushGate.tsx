/** The phone asks for its notices by itself, in `PushRegister`. */
export const WebPushGate = () => null
