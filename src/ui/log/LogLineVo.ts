/** Something that has happened to the player in a contest. */
export interface LogLineVo {
  /** Id of the text that describes it. */
  id: number;
  /** Name of the other player. */
  name?: string;
  /** When it happened, in ms. */
  time: number;
}
