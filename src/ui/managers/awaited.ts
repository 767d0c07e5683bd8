/** Screens whose script or pictures are on their way, each with what is to happen then. */
export const awaited = new Map<string, () => void>();

/** Whether a window or a scene was asked for and has yet to come, any or that one. */
export const isAwaiting = (id?: string): boolean => (id === undefined ? awaited.size > 0 : awaited.has(id));
