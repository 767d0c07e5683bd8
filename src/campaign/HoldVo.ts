/** What has become of a stronghold. */
export enum Hold {
  enemy = 1,
  /** Taken; its ruins are to be cleared. */
  ruins = 2,
  /** An empty plot at level 0, from 1 on a building. */
  held = 3,
  /** Held, and a reward for what was built waits. */
  reward = 4,
}
