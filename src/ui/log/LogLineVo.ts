/** Something that has happened to the player, as contests tell of it. */
export interface LogLineVo {
  /** Which text, by its id. */
  id: number;
  /** Another player. */
  name?: string;
  /** In ms. */
  time: number;
}
