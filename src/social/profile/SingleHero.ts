/** A hero of another player's line-up, with all that he wears. */
export interface SingleHero {
  heroInfo: {
    heroPid: number;
    /** His row in the tables. */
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
