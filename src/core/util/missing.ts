const told = new Set<string>();

/** During development, warns once of each thing that the game asks for and no feature offers. */
export function missing(what: string): void {
  if (!import.meta.env?.DEV || import.meta.env.MODE === 'test' || told.has(what)) return;
  told.add(what);
  console.warn(`Nobody offers ${what}`);
}
