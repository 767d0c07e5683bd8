import { clearing, gallery, pasture } from '../../games/fieldSkin';
import { workshops } from '../../town/places';

/** What three workshops of a kind have in common: where they stand, who works there, and what is seen of the work. */
export interface Craft {
  land: typeof pasture;
  worker: string;
  work: string;
}

const PASTURES: Craft = { land: pasture, worker: 'muchangren', work: 'muchangzhizuo' };
const WOODS: Craft = { land: clearing, worker: 'linchangren', work: 'linchangzhizuo' };
const MINES: Craft = { land: gallery, worker: 'kuangchangren', work: 'kuangchangzhizuo' };

const [FIRST, KIND] = [101, 3];

/** Which of the three kinds a workshop is, by its id from 101 on. */
const kindOf = (build: number) => Math.floor((build - FIRST) / KIND);

export const craftOf = (build: number): Craft => [PASTURES, WOODS, MINES][kindOf(build)] ?? PASTURES;

/** The workshops of the same kind, this one among them. */
export const siblingsOf = (build: number) =>
  workshops.filter((place) => kindOf(place.build ?? FIRST) === kindOf(build));

/** The pictures of their names count from here, in this order. */
const [TITLE, TITLES] = [80, [108, 107, 109, 101, 102, 103, 105, 104, 106]];

export const titleOf = (build: number): string => `wz_json.${TITLE + TITLES.indexOf(build)}`;
