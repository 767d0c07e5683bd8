import { clearing, gallery, pasture } from '../../games/fieldSkin';
import { workshops } from '../../town/places';

/** What the three workshops of a kind share: the land around them, their worker, and the clip of the work. */
export interface Craft {
  land: typeof pasture;
  worker: string;
  work: string;
}

const PASTURES: Craft = { land: pasture, worker: 'muchangren', work: 'muchangzhizuo' };
const WOODS: Craft = { land: clearing, worker: 'linchangren', work: 'linchangzhizuo' };
const MINES: Craft = { land: gallery, worker: 'kuangchangren', work: 'kuangchangzhizuo' };

const [FIRST, KIND] = [101, 3];

/** The kind of a workshop, 0 to 2. Each kind has three ids in a row. */
const kindOf = (build: number) => Math.floor((build - FIRST) / KIND);

export const craftOf = (build: number): Craft => [PASTURES, WOODS, MINES][kindOf(build)] ?? PASTURES;

/** The workshops of the same kind, including this one. */
export const siblingsOf = (build: number) =>
  workshops.filter((place) => kindOf(place.build ?? FIRST) === kindOf(build));

/** The pictures of the names are numbered from `TITLE` on, in the order of `TITLES`. */
const [TITLE, TITLES] = [80, [108, 107, 109, 101, 102, 103, 105, 104, 106]];

export const titleOf = (build: number): string => `wz_json.${TITLE + TITLES.indexOf(build)}`;
