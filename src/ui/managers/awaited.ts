/** Screens whose script or pictures are still loading, each with the function that runs when they have come. */
export const awaited = new Map<string, () => void>();

/** Whether a window or a scene is still loading: the one with this `id`, or any. */
export const isAwaiting = (id?: string): boolean => (id === undefined ? awaited.size > 0 : awaited.has(id));
