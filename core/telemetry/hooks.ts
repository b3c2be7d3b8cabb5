/** Where errors would be reported to; nothing leaves the device through it. */
export function captureError(_error: unknown, _context?: Record<string, unknown>): void {}

/** Where a reporting service would learn who is signed in; nothing leaves the device through it. */
export function identifyUser(_userId: string, _details: Record<string, string>): void {}
