/** A phone has the app's faces before the first screen: they are part of its native projects (app.config.js). */
export async function fetchFaces(): Promise<void> {}
