import { blue, cyan, gold, jade, orange, scarlet, type Tone } from '../draw/pen';
import { black, fur, hairs, leather } from './brush';
import type { Look } from './looks';

const ember: Tone = { light: '#ff9a6a', plain: '#b03426', dark: '#5c1512', deep: '#2b0808' };
const flame: Tone = { light: '#ffe08a', plain: '#f2702a', dark: '#b8301a', deep: '#5c120a' };
const [ebony, , indigo, , grey] = hairs as [Tone, Tone, Tone, Tone, Tone];

const titan = { wide: 1.46, legs: 0.9, head: 0.86 };

/** Gods of old wars, whom a whole server fights, by the names of their pictures. */
export const giants: Record<string, Partial<Look>> = {
  kuafu: {
    skin: '#c07a48',
    beard: 'spiky',
    gear: 'wild',
    hair: ebony,
    weapon: 'fangclub',
    stance: 'shoulder',
    bare: true,
    mark: 'paint',
    chest: 'tattoo',
    armour: leather,
    cloth: orange,
    cape: undefined,
    mood: 2,
    build: titan,
  },
  gonggong: {
    skin: '#7fb6c9',
    beard: 'long',
    gear: 'loose',
    hair: indigo,
    weapon: 'trident',
    stance: 'raise',
    bare: true,
    chest: 'chain',
    armour: black,
    cloth: cyan,
    cape: blue,
    cloak: 'torn',
    mood: 2,
    build: titan,
  },
  zhurong: {
    skin: '#d8643c',
    beard: 'full',
    gear: 'crest',
    hair: flame,
    weapon: 'firesword',
    stance: 'command',
    armour: gold,
    cloth: flame,
    cape: scarlet,
    cloak: 'torn',
    mood: 2,
    build: titan,
  },
  xingtian: {
    skin: '#8d8f86',
    beard: 'full',
    gear: 'demon',
    hair: grey,
    weapon: 'greataxe',
    shield: 'tower',
    stance: 'wall',
    bare: true,
    chest: 'scars',
    armour: black,
    cloth: jade,
    cape: undefined,
    mood: 2,
    build: titan,
  },
  chiyou: {
    skin: '#a8442f',
    beard: 'spiky',
    gear: 'bull',
    hair: ebony,
    weapon: 'skyhalberd',
    off: 'ringblade',
    stance: 'twin',
    chest: 'mantle',
    armour: ember,
    cloth: black,
    cape: fur,
    cloak: 'torn',
    mood: 2,
    build: titan,
  },
};
