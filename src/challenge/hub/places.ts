/** The middle of each building's foot in the valley. The road leads from one to the next. */
export const PLACES = {
  worldBoss: [176, 986],
  destiny: [462, 926],
  boss: [486, 690],
  duels: [158, 700],
  tower: [150, 424],
  realm: [478, 420],
} as const;
