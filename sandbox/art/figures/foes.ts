/*
 * Holds a table of fixed drawing recipes, keyed by picture name, that is built once when the
 * module loads. An entry describes its figure in four parts: face, head, dress and stand, and
 * colours come either as shared tones or as single hex strings. Each commented group has a colour
 * that runs through its entries: gold for the first, blue for the last and purple for those
 * between. It is the cloth in most of them, and otherwise the cape or sash, as in zhangbao's gold
 * sash or caimao's blue cape. Figures that aim also carry a quiver, and figures that ride also
 * name a mount.
 */
import { blue, gold, jade, purple, scarlet, type Tone } from '../draw/pen';
import { black, hairs, leather, silver, skins, steel, white } from './brush';
import type { Sketch } from './heroes';

/**
 * Hair tones are picked by position, so the order of the list in brush matters: reordering it
 * would recolour these figures without a type error. The empty slot skips index 2, which giants.ts
 * takes as indigo, and keeps russet at index 3 and grey at index 4. Without that extra comma
 * russet would receive the tone at index 2 and grey the one at index 3. The cast to a tuple of
 * five is a promise to the compiler and is not checked at run time, so a shorter list would leave
 * the last names undefined.
 */
const [ebony, brown, , russet, grey] = hairs as [Tone, Tone, Tone, Tone, Tone];
/**
 * The four shades run from the brightest to the darkest, and a new tone should keep that order,
 * because painting code picks shades by name: hairPaint, for example, blends light, plain and
 * dark, while tress draws its strand lines with deep. This tone serves as huangjingong's armour
 * and as zhangbao's cloth. Both entries point to the same object, as they do with the imported
 * tones, so changing a shade here recolours both figures, and code that altered it in place for
 * one would alter it for the other.
 */
const hemp: Tone = { light: '#f2dfae', plain: '#c9a45c', dark: '#866430', deep: '#463113' };
/**
 * A single colour string and not a tone, because head.skin takes one flat colour while hair,
 * armour and cloth take a whole tone with four shades. Five soldiers and leaders share it, from
 * huangjinbing to danyangbing, so a change here shows in all of them. The other figures take an
 * entry of skins by its index or, like guimoushi and chunyuqiong, write a colour of their own in
 * place.
 */
const tan = '#c98d62';

/** Soldiers, and generals who are only enemies, by the names of their pictures. */
export const foes: Record<string, Sketch> = {
  // Peasants with yellow scarves, and their leaders

  huangjinbing: {
    face: { gaze: 'bold', brows: 'knitted', jaw: 'gaunt', nose: 'broad' },
    head: { skin: tan, hair: ebony, beard: 'stubble' },
    dress: { gear: 'band', harness: 'hide', armour: leather, cloth: gold },
    stand: { weapon: 'trident', stance: 'lunge' },
  },
  huangjingong: {
    face: { gaze: 'narrow', brows: 'usual', jaw: 'long', nose: 'straight' },
    head: { skin: skins[3], hair: russet, beard: 'moustache', moustache: 'thin' },
    dress: { gear: 'straw', harness: 'hide', back: 'quiver', armour: hemp, cloth: gold },
    stand: { weapon: 'bow', stance: 'aim' },
  },
  huangjinshushi: {
    face: { gaze: 'fierce', brows: 'thin', jaw: 'gaunt', nose: 'hooked' },
    head: { skin: skins[2], hair: ebony, eyes: '#c98a1c', beard: 'goatee', moustache: 'drooping' },
    dress: { gear: 'square', robe: true, pattern: 'signs', cloth: gold, sash: scarlet },
    stand: { weapon: 'spellstaff', stance: 'command' },
  },
  huangjinlishi: {
    face: { gaze: 'fierce', brows: 'bushy', jaw: 'heavy', nose: 'broad', mouth: 'roar' },
    head: { skin: tan, hair: ebony, beard: 'none' },
    dress: { gear: 'band', bare: true, chest: 'chain', armour: leather, cloth: gold },
    stand: { weapon: 'fangclub', stance: 'shoulder', build: { wide: 1.4, head: 0.92, size: 1.06 } },
  },
  zhangbao: {
    face: { gaze: 'wolf', brows: 'rising', jaw: 'long', nose: 'hooked', mouth: 'frown' },
    head: {
      skin: skins[2],
      hair: ebony,
      eyes: '#c98a1c',
      beard: 'forked',
      moustache: 'drooping',
      age: 'ripe',
    },
    dress: {
      gear: 'prophet',
      robe: true,
      pattern: 'signs',
      cape: black,
      cloak: 'torn',
      cloth: hemp,
      sash: gold,
    },
    stand: { weapon: 'darkfan', stance: 'command' },
  },
  zhangliang: {
    face: { gaze: 'fierce', brows: 'knitted', jaw: 'square', nose: 'broad', mouth: 'roar' },
    head: { skin: tan, hair: russet, beard: 'curly', age: 'ripe' },
    dress: {
      gear: 'band',
      harness: 'mirrors',
      pauldron: 'spiked',
      armour: leather,
      cloth: gold,
      cape: gold,
      cloak: 'torn',
    },
    stand: { weapon: 'ringblade', stance: 'raise', build: { wide: 1.24, size: 1.03 } },
  },

  // Riders and archers of the west

  xiliangqi: {
    face: { gaze: 'narrow', brows: 'bushy', jaw: 'square', nose: 'hooked' },
    head: { skin: tan, hair: ebony, beard: 'short', moustache: 'drooping' },
    dress: { gear: 'furcap', harness: 'laced', pauldron: 'fur', armour: black, cloth: purple },
    stand: { weapon: 'spear', stance: 'ride', mount: 'blackhorse' },
  },
  xiliangnu: {
    face: { gaze: 'wolf', brows: 'usual', jaw: 'long', nose: 'hooked' },
    head: { skin: skins[3], hair: brown, beard: 'goatee', moustache: 'drooping' },
    dress: {
      gear: 'furcap',
      harness: 'hide',
      pauldron: 'fur',
      back: 'quiver',
      armour: leather,
      cloth: purple,
    },
    stand: { weapon: 'crossbow', stance: 'aim' },
  },

  // Soldiers of the south, and the emperor who crowned himself

  danyangbing: {
    face: { gaze: 'bold', brows: 'bushy', jaw: 'square', nose: 'broad' },
    head: { skin: tan, hair: ebony, beard: 'stubble', mark: 'scar' },
    dress: { gear: 'kerchief', harness: 'hide', armour: leather, cloth: purple },
    stand: { weapon: 'saber', shield: 'round', stance: 'wall' },
  },
  huainangong: {
    face: { gaze: 'round', brows: 'gentle', jaw: 'fine', nose: 'small' },
    head: { skin: skins[2], hair: brown, age: 'young' },
    dress: { gear: 'soldier', harness: 'laced', back: 'quiver', armour: steel, cloth: purple },
    stand: { weapon: 'bow', stance: 'aim' },
  },
  fangshi: {
    face: { gaze: 'dreamy', brows: 'elder', jaw: 'long', nose: 'broad', mouth: 'smile' },
    head: { skin: skins[1], hair: grey, beard: 'wisps', age: 'old' },
    dress: { gear: 'minister', robe: true, pattern: 'clouds', cloth: purple },
    stand: { weapon: 'gourd', stance: 'toast', off: 'fan' },
  },
  jiling: {
    face: { gaze: 'fierce', brows: 'rising', jaw: 'square', nose: 'straight', mouth: 'frown' },
    head: { skin: skins[3], hair: ebony, beard: 'full', moustache: 'bristling' },
    dress: { gear: 'plume', harness: 'beast', pauldron: 'lames', armour: steel, cloth: purple, cape: purple },
    stand: { weapon: 'trident', stance: 'raise', build: { wide: 1.2 } },
  },
  /** Calls himself emperor, since he found the seal of the emperors. */
  yuanshu: {
    face: { gaze: 'dreamy', brows: 'short', jaw: 'heavy', nose: 'broad', mouth: 'smirk' },
    head: { skin: skins[0], hair: brown, beard: 'goatee', moustache: 'curled', age: 'ripe' },
    dress: {
      gear: 'emperor',
      robe: true,
      pattern: 'clouds',
      chest: 'beads',
      cloth: gold,
      sash: scarlet,
      cape: purple,
    },
    stand: { weapon: 'longsword', off: 'cup', stance: 'feast', build: { wide: 1.3, belly: 1, legs: 0.86 } },
  },

  // Soldiers from the north of the river

  xiandeng: {
    face: { gaze: 'fierce', brows: 'knitted', jaw: 'square', nose: 'straight' },
    head: { skin: skins[2], hair: ebony, beard: 'stubble' },
    dress: { gear: 'visor', harness: 'laced', pauldron: 'lames', armour: steel, cloth: purple },
    stand: { weapon: 'blade', shield: 'tower', stance: 'wall' },
  },
  hebeinu: {
    face: { gaze: 'usual', brows: 'usual', jaw: 'round', nose: 'small' },
    head: { skin: skins[1], hair: brown, beard: 'moustache', moustache: 'plain' },
    dress: { gear: 'soldier', harness: 'laced', back: 'quiver', armour: steel, cloth: purple },
    stand: { weapon: 'crossbow', stance: 'aim' },
  },
  guimoushi: {
    face: { gaze: 'wolf', brows: 'thin', jaw: 'gaunt', nose: 'hooked', mouth: 'smirk' },
    head: { skin: '#d9d3c6', hair: ebony, eyes: '#3fae5a', beard: 'goatee', moustache: 'thin' },
    dress: { gear: 'hood', robe: true, pattern: 'flames', cape: black, cloth: black, sash: purple },
    stand: { weapon: 'darkfan', stance: 'screen' },
  },
  /** The drunken guard of the grain stores. */
  chunyuqiong: {
    face: { gaze: 'tired', brows: 'bushy', jaw: 'heavy', nose: 'upturned', mouth: 'laugh' },
    head: { skin: '#f0a584', hair: russet, beard: 'full', age: 'ripe' },
    dress: {
      gear: 'helmet',
      harness: 'mirrors',
      pauldron: 'lames',
      armour: leather,
      cloth: purple,
      cape: scarlet,
    },
    stand: { weapon: 'axe', off: 'gourd', stance: 'feast', build: { wide: 1.3, belly: 0.9, legs: 0.86 } },
  },
  yuantan: {
    face: { gaze: 'phoenix', brows: 'rising', cocked: true, jaw: 'long', nose: 'hooked', mouth: 'frown' },
    head: { skin: skins[0], hair: brown, beard: 'moustache', moustache: 'thin', locks: true, age: 'young' },
    dress: {
      gear: 'feathers',
      harness: 'chased',
      pauldron: 'jewelled',
      armour: gold,
      cloth: purple,
      cape: purple,
    },
    stand: { weapon: 'sword', stance: 'command' },
  },

  // Wei

  hubaoqi: {
    face: { gaze: 'bold', brows: 'rising', jaw: 'square', nose: 'straight' },
    head: { skin: skins[2], hair: ebony, beard: 'short' },
    dress: { gear: 'leopard', harness: 'laced', pauldron: 'lames', armour: black, cloth: blue },
    stand: { weapon: 'halberd', stance: 'ride', mount: 'blackhorse' },
  },
  qingzhougong: {
    face: { gaze: 'narrow', brows: 'bushy', jaw: 'long', nose: 'broad' },
    head: { skin: skins[3], hair: ebony, beard: 'stubble' },
    dress: { gear: 'kerchief', harness: 'hide', back: 'quiver', armour: leather, cloth: blue },
    stand: { weapon: 'bow', stance: 'aim' },
  },
  junshijijiu: {
    face: { gaze: 'phoenix', brows: 'gentle', jaw: 'fine', nose: 'straight', mouth: 'smile' },
    head: { skin: skins[0], hair: ebony, beard: 'goatee', moustache: 'thin', locks: true },
    dress: { gear: 'scholar', robe: true, pattern: 'waves', cloth: blue, sash: white },
    stand: { weapon: 'fan', off: 'slips', stance: 'command' },
  },
  caimao: {
    face: { gaze: 'wolf', brows: 'thin', jaw: 'long', nose: 'hooked', mouth: 'smirk' },
    head: { skin: skins[2], hair: brown, beard: 'goatee', moustache: 'curled', age: 'ripe' },
    dress: { gear: 'wings', harness: 'laced', pauldron: 'curl', armour: steel, cloth: jade, cape: blue },
    stand: { weapon: 'oar', off: 'saber', stance: 'twin' },
  },
  caochun: {
    face: { gaze: 'bold', brows: 'rising', jaw: 'fine', nose: 'straight', mouth: 'frown' },
    head: { skin: skins[1], hair: ebony, beard: 'moustache', moustache: 'thin', locks: true },
    dress: {
      gear: 'tiger',
      harness: 'beast',
      pauldron: 'fur',
      armour: black,
      cloth: blue,
      cape: silver,
      cloak: 'torn',
    },
    stand: { weapon: 'halberd', stance: 'ride', mount: 'blackhorse' },
  },
};
