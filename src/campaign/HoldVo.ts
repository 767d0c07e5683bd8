/** The state of a stronghold. */
export enum Hold {
  enemy = 1,
  /** Taken. Its ruins have yet to be cleared. */
  ruins = 2,
  /** An empty plot at level 0, a building from level 1 on. */
  held = 3,
  /** Held, with a reward waiting for what was built. */
  reward = 4,
}
