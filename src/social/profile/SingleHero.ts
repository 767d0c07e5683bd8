/** A hero in another player's team, with treasures and life stars. */
export interface SingleHero {
  heroInfo: {
    heroPid: number;
    /** The hero's id in the tables. */
    heroid: number;
    level: number;
    star: number;
    stage: number;
    awakenLv: number;
  };
  treasures?: readonly { id: number; position: number; castLv: number; enhanceLv: number }[];
  stars?: readonly { starId: number; starLv: number }[];
}

/** A pet of another player. */
export interface SinglePet {
  petId: number;
  level: number;
  enhance: number;
  skillInfo: string;
}
