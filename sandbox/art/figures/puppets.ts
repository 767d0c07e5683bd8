import type { SkeletonFile } from '../../../src/engine/resources/formats';
import { sceneNames, stageClip } from '../clips';
import { blue, gold, grey, jade, orange, purple, scarlet } from '../draw/pen';
import type { Frame } from '../gallery';
import { records, rows } from '../world';
import { beast, isBeast } from './beasts';
import { skins } from './brush';
import { livestock } from './herd';
import { isPerson, type Look, lookOf, personRow, workwear } from './looks';
import { beastMotions, fromStance, hurried, type Motions, onHorseback, personMotions } from './motion';
import { pets } from './pets';
import { petMotions } from './pets/motions';
import { type Body, dress, person } from './rig';

/** A skeletal clip: its skeleton, its pictures, and their pixels per point. */
export interface Puppet {
  skeleton: SkeletonFile;
  pictures: readonly Frame[];
  scale: number;
}

/** Distance from the origin of a small figure down to its feet, in points. */
const SMALL_FEET = 45;
const SMALL = 0.5;
/** `pic_size` of everybody who is not a giant. */
const USUAL_SIZE = 100;
const LARGE = 1.72;

const known = new Map<string, Puppet>();

export function puppetOf(name: string): Puppet {
  const made = known.get(name) ?? make(name);
  known.set(name, made);
  return made;
}

/** The two figures that a new player can choose from. */
const lords: Partial<Record<string, string>> = { juese0: 'zhugong_l', juese1: 'nvzhujue_l' };

function make(name: string): Puppet {
  if (lords[name]) return make(lords[name]);
  if (SPEAKS.test(name)) return facingLeft(make(name.replace(SPEAKS, '_l')));
  const large = name.endsWith('_l');
  const who = large ? name.slice(0, -2) : name;
  const pet = pets[who];
  if (pet)
    return later(true, () => {
      const body = pet(3);
      return figure(body, true, (unit) => petMotions(unit, body.bones));
    });
  const called = personRow(who)?.name ?? records().get(who)?.row.name ?? '';
  const played = !personRow(who) && extras.find(([word]) => word.test(who))?.[1];
  if (played || (isPerson(who) && !isAnimal(who, called)))
    return later(large, () => {
      const grown = large ? 1 : growth(who);
      const body = person({ ...lookOf(who), ...played }, large ? 1 : 0, large ? 2 : 3 / Math.sqrt(grown));
      const motions = PLAYERS.test(who) ? quickMotions : personMotions;
      return figure({ ...body, size: body.size * grown }, large, motions);
    });
  if (isAnimal(who, called))
    return later(large, () => {
      const herded = PLAYERS.test(who) && livestock(who);
      const body = herded ? { ...herded, size: LARGER } : beast(who, called, large ? 2.2 : 3);
      return figure(body, large, beastMotions);
    });
  return stageClip(name);
}

/**
 * The names of speakers in a dialogue. They stand on its right and look to the left. The client mirrors those on its
 * left.
 */
const SPEAKS = /_say$/;
/** Moves a speaker towards the middle, so that whatever the outer hand holds stays on the screen. */
const STEP_IN = -56;

/** The clip whose pictures this one shares, so that nobody loads them twice. */
export const wardrobeOf = (name: string): string => lords[name] ?? name.replace(SPEAKS, '_l');

function facingLeft(puppet: Puppet): Puppet {
  return later(true, () => {
    const { skeleton, pictures } = puppet;
    const turned = { x: STEP_IN, scaleX: -1 };
    const bones = skeleton.bones.map((bone) => (bone.name === 'root' ? { ...bone, ...turned } : bone));
    return { skeleton: { ...skeleton, bones }, pictures };
  });
}

/** Makes a figure only when its data is needed, because the client's list of resources names hundreds. */
function later(large: boolean, build: () => Omit<Puppet, 'scale'>): Puppet {
  let made: Omit<Puppet, 'scale'> | undefined;
  const get = () => {
    made ??= build();
    return made;
  };
  return {
    get skeleton() {
      return get().skeleton;
    },
    get pictures() {
      return get().pictures;
    },
    scale: large ? 1.6 : 2,
  };
}

const shopkeeper: Partial<Look> = {
  robe: true,
  weapon: 'slips',
  cape: undefined,
  pattern: 'clouds',
};

const worker: Partial<Look> = { gear: 'band', robe: false, armour: workwear, cape: undefined };

const labourer: Partial<Look> = { ...worker, woman: false, gaze: undefined, mark: undefined };

const lass: Partial<Look> = {
  woman: true,
  skin: skins[0],
  beard: 'none',
  gaze: 'doe',
  brows: 'willow',
  nose: 'small',
  jaw: 'heart',
};

const guest: Partial<Look> = {
  ...lass,
  gear: 'buns',
  robe: true,
  weapon: 'moonfan',
  cape: undefined,
  makeup: '#f08aa8',
  pattern: 'petals',
};

/** People of the town and the road, who are in no table. */
const extras: [RegExp, Partial<Look>][] = [
  // The shopkeepers: a widow, a merchant and a tailor.
  [/^shopmc1$/, { ...shopkeeper, ...lass, gear: 'pins', cloth: jade }],
  [
    /^shopmc2$/,
    {
      ...shopkeeper,
      gear: 'square',
      cloth: scarlet,
      beard: 'goatee',
      build: { wide: 1.3, belly: 1, legs: 0.82 },
    },
  ],
  [/^shopmc3$/, { ...shopkeeper, ...lass, gear: 'flower', cloth: purple, weapon: 'moonfan' }],
  // Guests of the tavern. Their clothes show how famous they are, but not who they are.
  [/^nuxiao01$/, { ...guest, cloth: purple }],
  [/^nuxiao02$/, { ...guest, cloth: scarlet, gear: 'flower' }],
  [/^nuxiao03$/, { ...guest, cloth: gold, gear: 'phoenix' }],
  // People of the secret realm: a travelling merchant and a hermit.
  [
    /^shangren$/,
    {
      ...shopkeeper,
      gear: 'square',
      cloth: orange,
      beard: 'goatee',
      build: { wide: 1.25, belly: 1, legs: 0.84 },
    },
  ],
  [/^yinshi$/, { ...shopkeeper, gear: 'loose', cloth: grey, beard: 'long', weapon: 'fan' }],
  // The players of the market's games.
  [/^famu1$/, { ...labourer, weapon: 'axe', bare: true, cloth: scarlet, beard: 'short' }],
  [/^wakuangdaiji02$/, { ...labourer, weapon: 'pickaxe', bare: true, cloth: blue, gear: 'kerchief' }],
  [/^taosheng01$/, { ...labourer, gear: 'straw', weapon: 'none', robe: true, cloth: jade }],
  [/^kuang.*(ren|gong\d*)$/, { ...worker, weapon: 'pickaxe' }],
  // Workers and customers of the market.
  [/^muchangren$/, { ...labourer, gear: 'straw', weapon: 'none', cloth: jade, beard: 'none' }],
  [
    /^zahuoren$/,
    {
      ...shopkeeper,
      gear: 'square',
      cloth: jade,
      beard: 'goatee',
      build: { wide: 1.2, belly: 1, legs: 0.86 },
    },
  ],
  [/^shenmiren$/, { ...shopkeeper, gear: 'straw', cloth: purple, beard: 'long' }],
  [/^(linchang|muchang).*(ren|gong\d*)$/, { ...worker, weapon: 'axe' }],
  [
    /^(?!zahuo).*(ren|npc|guanzhu\w*|yanhuinpc)$/,
    { gear: 'crown', robe: true, weapon: 'fan', cape: undefined },
  ],
  [/^juese\d$/, {}],
];

const quickMotions = (unit: number, calm: number): Motions => {
  const motions = personMotions(unit, calm);
  return {
    ...motions,
    gongji: hurried(motions.gongji!, QUICKER),
    daodi: { ...motions.daodi!, duration: LYING },
  };
};

/**
 * The figures in the games of the market. They stand alone on a wide field, so they are larger, and they use their
 * tools faster.
 */
const PLAYERS = /^(famu1|taosheng01|wakuangdaiji02|(niu|yang|ma)dongzuo)$/;
const [LARGER, QUICKER] = [1.7, 0.42];
/** Time in ms for which a fallen player stays down. The game is over before that. */
const LYING = 3000;

/** Giants are as tall as their row says. The client puts their bars above their heads. */
function growth(who: string): number {
  if (PLAYERS.test(who)) return LARGER;
  const size = Number(personRow(who)?.pic_size) || USUAL_SIZE;
  return (size + 40) / (USUAL_SIZE + 40);
}

/** Monsters and pets may be animals. Heroes never are. */
function isAnimal(who: string, called: string): boolean {
  const table = records().get(who)?.table;
  if (/^(niu|yang|ma|hu|lang|lu|xiong|tu)(dongzuo|_man)?$/.test(who)) return true;
  return table === 'pet_main' || (table === 'monster_model' && !personRow(who)?.country && isBeast(called));
}

function figure(body: Body, large: boolean, motions: (unit: number, calm: number) => Motions) {
  const unit = (large ? LARGE : SMALL) * body.size;
  const { frames, slots } = dress(body, unit);
  const feet = large ? 150 * LARGE : SMALL_FEET;
  const bones = body.bones.map(({ x = 0, y = 0, ...bone }) => ({
    ...bone,
    x: x * unit,
    y: bone.parent ? y * unit : feet,
  }));
  const usual = motions(unit, large ? 0.7 : 1);
  const own = body.arms ? fromStance(usual, body.arms, body.shoots ?? false, unit) : usual;
  return {
    skeleton: { bones, slots, animations: body.mounted ? onHorseback(own, unit) : own },
    pictures: frames,
  };
}

/** The names of all skeletal clips: figures and effects of the tables, and the clips that screens play. */
export function puppetNames(): string[] {
  const speakers = rows('story').flatMap(({ npc_pic }) => npc_pic || []);
  // All other skills are frame clips.
  const skills = rows('skill_list').flatMap(({ pic, eff_type }) => (pic && eff_type === '2' ? pic : []));
  const names = ['nanzhujue', 'zhugong', 'zhugong_l', ...speakers, ...skills, ...sceneNames];
  for (const [name, { table, row }] of records()) {
    // The background of a figure is a picture and not a clip.
    if (name === row.background) continue;
    if (['hero_list', 'hero_skin', 'monster_model'].includes(table)) names.push(name, `${name}_l`);
    else if (['title', 'hero_mq', 'pet_main', 'treasure_main', 'boss_people', 'boss_world'].includes(table))
      names.push(name);
  }
  return names;
}
