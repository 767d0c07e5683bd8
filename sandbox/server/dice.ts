/** Picks one of a list at random. A greater weight makes it likelier. */
export function pick<T>(list: readonly T[], weight: (one: T) => number = () => 1): T {
  let left = Math.random() * list.reduce((sum, one) => sum + weight(one), 0);
  for (const one of list) {
    left -= weight(one);
    if (left < 0) return one;
  }
  const last = list.at(-1);
  if (last === undefined) throw new Error('nothing to pick from');
  return last;
}
