import { blue, cyan, gold, jade, orange, purple, scarlet, type Tone } from '../draw/pen';
import { black, fur, hairs, leather, tiger } from './brush';
import type { Sketch } from './heroes';

const ember: Tone = { light: '#ff9a6a', plain: '#b03426', dark: '#5c1512', deep: '#2b0808' };
const flame: Tone = { light: '#ffe08a', plain: '#f2702a', dark: '#b8301a', deep: '#5c120a' };
const [ebony, , indigo, russet, grey] = hairs as [Tone, Tone, Tone, Tone, Tone];

const titan = { wide: 1.46, legs: 0.9, head: 0.9 };
const hunter = { wide: 1.28, legs: 0.96, head: 0.94 };

/** Superhuman bosses, by the names of their pictures. The first ones are those whom a whole server fights. */
export const giants: Record<string, Sketch> = {
  /** A giant who chased the sun until he died of thirst. */
  kuafu: {
    face: { gaze: 'fierce', brows: 'knitted', nose: 'broad', mouth: 'laugh', jaw: 'heavy' },
    head: {
      skin: '#b5653a',
      hair: ebony,
      eyes: '#e08a1c',
      beard: 'spiky',
      moustache: 'bristling',
      earring: gold,
    },
    dress: { gear: 'wild', bare: true, chest: 'tattoo', armour: leather, cloth: orange },
    stand: { weapon: 'fangclub', stance: 'shoulder', build: titan },
  },
  /** A water god who broke the pillar of heaven with his head. */
  gonggong: {
    face: { gaze: 'fierce', brows: 'rising', nose: 'hooked', mouth: 'roar', jaw: 'long' },
    head: {
      skin: '#6fb0c4',
      hair: russet,
      eyes: '#e0f4ff',
      beard: 'forked',
      moustache: 'drooping',
      tusks: true,
    },
    dress: {
      gear: 'horns',
      bare: true,
      chest: 'chain',
      armour: black,
      cloth: cyan,
      cape: blue,
      cloak: 'torn',
    },
    stand: { weapon: 'trident', stance: 'raise', build: titan },
  },
  zhurong: {
    face: { gaze: 'fierce', brows: 'bushy', nose: 'straight', mouth: 'grin', jaw: 'square' },
    head: { skin: '#d0583a', hair: flame, eyes: '#ffd23a', beard: 'full', moustache: 'bristling' },
    dress: {
      gear: 'flames',
      harness: 'beast',
      pauldron: 'spiked',
      armour: gold,
      cloth: ember,
      cape: flame,
      cloak: 'torn',
    },
    stand: { weapon: 'firesword', off: 'firesword', stance: 'twin', build: titan },
  },
  /** A giant who fights on without his head. */
  xingtian: {
    face: { strange: 'headless', gaze: 'fierce', brows: 'knitted' },
    head: { skin: '#b08a6c', hair: ebony, eyes: '#c2261e', beard: 'none' },
    dress: { gear: 'none', bare: true, armour: black, cloth: jade },
    stand: { weapon: 'greataxe', shield: 'round', stance: 'twin', build: { ...titan, wide: 1.6 } },
  },
  /** A god of war with an iron forehead, four eyes and many arms. */
  chiyou: {
    face: { strange: 'foureyed', gaze: 'fierce', brows: 'thin', nose: 'broad', mouth: 'roar', jaw: 'square' },
    head: { skin: '#a8442f', hair: ebony, eyes: '#ffc81e', beard: 'spiky', tusks: true },
    dress: { gear: 'horns', back: 'arms', harness: 'beast', pauldron: 'spiked', armour: ember, cloth: black },
    stand: { weapon: 'skyhalberd', off: 'ringblade', stance: 'twin', build: titan },
  },

  // The four evil beasts in the shape of warriors. Players hunt them together.

  /** A winged tiger that eats honest people. */
  qiongqi: {
    face: { gaze: 'fierce', brows: 'knitted', nose: 'broad', mouth: 'roar', jaw: 'heavy' },
    head: { skin: '#d98a4e', hair: ebony, eyes: '#8ae04a', beard: 'spiky', mark: 'paint' },
    dress: { gear: 'tiger', back: 'wings', harness: 'beast', pauldron: 'fur', armour: black, cloth: tiger },
    stand: { weapon: 'fangclub', stance: 'lunge', build: hunter },
  },
  /** So greedy that he ate his own body. */
  taotie: {
    face: { gaze: 'fierce', brows: 'short', nose: 'upturned', mouth: 'roar', jaw: 'heavy' },
    head: { skin: '#8fa86a', hair: ebony, eyes: '#ffb01e', beard: 'none', tusks: true },
    dress: { gear: 'horns', bare: true, chest: 'beads', armour: leather, cloth: jade, cape: fur },
    stand: { weapon: 'ringblade', off: 'cup', stance: 'feast', build: { ...titan, belly: 1, legs: 0.8 } },
  },
  /** So stubborn that nobody could teach him anything. */
  taowu: {
    face: { gaze: 'fierce', brows: 'bushy', nose: 'broad', mouth: 'frown', jaw: 'long' },
    head: {
      skin: '#b5543c',
      hair: grey,
      eyes: '#ffe04a',
      beard: 'long',
      moustache: 'bristling',
      tusks: true,
      mark: 'scars',
    },
    dress: {
      gear: 'wild',
      bare: true,
      chest: 'scars',
      armour: ember,
      cloth: scarlet,
      cape: fur,
      cloak: 'torn',
    },
    stand: { weapon: 'greataxe', stance: 'shoulder', build: hunter },
  },
  /** Has wings but no face. */
  hundun: {
    face: { strange: 'faceless', jaw: 'round' },
    head: { skin: '#9d8fb8', hair: indigo, eyes: '#ff9af0', beard: 'none' },
    dress: {
      gear: 'none',
      back: 'wings',
      harness: 'chased',
      pauldron: 'jewelled',
      armour: black,
      cloth: purple,
    },
    stand: { weapon: 'spellstaff', stance: 'command', build: hunter },
  },

  // The guards of the guild's trial, one for each stage.

  /** A white-headed ape with red feet, who announces war. */
  zhuyan: {
    face: { gaze: 'fierce', brows: 'bushy', nose: 'broad', mouth: 'roar', jaw: 'heavy' },
    head: {
      skin: '#b8573c',
      hair: grey,
      eyes: '#ffd23a',
      beard: 'full',
      moustache: 'bristling',
      tusks: true,
    },
    dress: { gear: 'wild', bare: true, chest: 'beads', armour: leather, cloth: scarlet, cape: fur },
    stand: { weapon: 'maul', stance: 'shoulder', build: titan },
  },
  /** A black hound that eats fire and leaves fire behind. */
  huodou: {
    face: { gaze: 'fierce', brows: 'rising', nose: 'upturned', mouth: 'grin', jaw: 'long' },
    head: { skin: '#5a4a52', hair: flame, eyes: '#ff8a1e', beard: 'none', tusks: true, mark: 'paint' },
    dress: {
      gear: 'flames',
      harness: 'beast',
      pauldron: 'fur',
      armour: black,
      cloth: ember,
      cape: ember,
      cloak: 'torn',
    },
    stand: { weapon: 'ringblade', off: 'ringblade', stance: 'twin', build: titan },
  },
  /** A crane with one leg, who sets houses on fire. */
  bifang: {
    face: { gaze: 'proud', brows: 'rising', nose: 'hooked', jaw: 'fine' },
    head: { skin: '#e0906a', hair: scarlet, eyes: '#4ac8ff', beard: 'none', mark: 'tattoo' },
    dress: {
      gear: 'phoenix',
      back: 'wings',
      harness: 'chased',
      pauldron: 'jewelled',
      armour: gold,
      cloth: blue,
    },
    stand: { weapon: 'phoenixstaff', stance: 'raise', build: titan },
  },
  /** A demon who brings drought. */
  hanba: {
    face: { gaze: 'fierce', brows: 'thin', nose: 'straight', mouth: 'frown', jaw: 'gaunt' },
    head: { skin: '#8fa59a', hair: ebony, eyes: '#ff3a2a', beard: 'none', mark: 'scars' },
    dress: {
      gear: 'loose',
      robe: true,
      pattern: 'clouds',
      armour: black,
      cloth: jade,
      sash: gold,
      cape: jade,
      cloak: 'torn',
    },
    stand: { weapon: 'spellstaff', stance: 'command', build: titan },
  },
  /** A snake with nine heads that turns whatever it touches into a swamp. */
  xiangliu: {
    face: { strange: 'foureyed', gaze: 'fierce', brows: 'thin', nose: 'broad', mouth: 'roar', jaw: 'long' },
    head: { skin: '#6f9a5a', hair: jade, eyes: '#f0ff6a', beard: 'forked', tusks: true },
    dress: { gear: 'horns', back: 'arms', bare: true, chest: 'chain', armour: leather, cloth: purple },
    stand: { weapon: 'snakespear', stance: 'lunge', build: titan },
  },
  /** A dragon whose open eyes make the day, and whose closed eyes make the night. */
  zhulong: {
    face: { gaze: 'narrow', brows: 'bushy', nose: 'hooked', mouth: 'grin', jaw: 'long' },
    head: { skin: '#c2452e', hair: gold, eyes: '#ffffff', beard: 'forked', moustache: 'drooping' },
    dress: {
      gear: 'dragon',
      harness: 'beast',
      pauldron: 'spiked',
      armour: ember,
      cloth: gold,
      cape: scarlet,
    },
    stand: { weapon: 'dragonspear', stance: 'planted', build: titan },
  },
  /** A winged dragon who decided the first of all wars. */
  yinglong: {
    face: { gaze: 'bold', brows: 'rising', nose: 'straight', mouth: 'roar', jaw: 'square' },
    head: { skin: '#e0b45a', hair: indigo, eyes: '#3ae0ff', beard: 'full', moustache: 'drooping' },
    dress: {
      gear: 'dragon',
      back: 'wings',
      harness: 'beast',
      pauldron: 'spiked',
      armour: gold,
      cloth: purple,
      cape: purple,
    },
    stand: { weapon: 'skyhalberd', stance: 'raise', build: titan },
  },
};
