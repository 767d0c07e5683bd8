const told = new Set<string>();

/** While developing, the console tells once of each thing that the game asks for and nobody has built. */
export function missing(what: string): void {
  if (!import.meta.env?.DEV || import.meta.env.MODE === 'test' || told.has(what)) return;
  told.add(what);
  console.warn(`Nobody offers ${what}`);
}
