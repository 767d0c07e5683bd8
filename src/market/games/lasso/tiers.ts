import { tuningText } from '../../../core/tables/ConfigDefinition';

/** A number of catches in a row, and the bonus that they bring with the next miss. */
export interface Tier {
  need: number;
  bonus: number;
}

const TIERS = 486;

/** All tiers, the lowest first. The table has them as "5;2|10;5". */
export const tiers = (): Tier[] =>
  tuningText(TIERS)
    .split('|')
    .map((tier) => {
      const [need = 0, bonus = 0] = tier.split(';').map(Number);
      return { need, bonus };
    });

export const bonusOf = (row: number): number =>
  tiers().reduce((bonus, tier) => (row >= tier.need ? tier.bonus : bonus), 0);
