/*
 * Holds the looks drawn up by hand as plain data: colours and builds first, then the tables made
 * from them. `lookOf` rolls a look from the name, lays `unadorned` over it, then the face, head,
 * dress and stand of the sketch, and last the skin from `finery`, so the later value wins. A key
 * left out keeps the earlier value, while a key set to undefined clears it. The tables are filled
 * when the module loads, so a colour or build must stand above the table that uses it. Looks share
 * these objects and must not alter them.
 */
import { blue, cyan, gold, jade, orange, purple, scarlet, type Tone } from '../draw/pen';
import { black, fur, hairs, leather, silver, skins, steel, white } from './brush';
import type { Look } from './looks';

/**
 * The four colours go by place, from the lightest to the darkest. All are strings, so the compiler
 * does not notice when two are swapped, and the mistake shows only in the picture. As a constant
 * it is not hoisted, so it must stay above its first call.
 */
const tone = (light: string, plain: string, dark: string, deep: string): Tone => ({
  light,
  plain,
  dark,
  deep,
});
/**
 * Cloth for caocao, dianwei, xiahoudun and caoren, and for the skin guanyu3. They all hold the
 * same object, so a new shade here changes them together. To change one of them alone, give that
 * entry another tone.
 */
const navy = tone('#7f9bd6', '#2f4a8c', '#1a2c5a', '#0d1734');
/**
 * The robe of xunyu and the cape of guanyu3. A tone is not tied to one part of the dress, so look
 * for both uses before changing it.
 */
const teal = tone('#b7ece6', '#4fa9a8', '#22676c', '#0e3a40');
/**
 * Worn in three ways: as a cape by xiahoudun and zhangfei, as cloth by weiyan, huanggai and
 * caocao2, and as armour by yanliang. A shade that suits cloth therefore has to work on metal
 * plates too.
 */
const wine = tone('#d98a92', '#8e2436', '#561220', '#2e0810');
/**
 * The robe of xiaoqiao in her usual look, and the sash of diaochan2. Her skin xiaoqiao2 has
 * `peach` instead, so a change here does not reach it.
 */
const pink = tone('#ffd9ec', '#ef7fb2', '#a93f74', '#5c1c3c');
/**
 * Cloth for zhangfei, huangzhong and pangtong. It is duller than the other greens here can be told
 * from, say, `jade` only by eye, so compare these three with liubei and guanyu after a change.
 */
const moss = tone('#c3d29a', '#7a8f4c', '#46582a', '#252f14');
/**
 * Besides the cloth of simayi, dongzhuo and huaxiong, this is the hair of sunquan. Hair takes a
 * whole tone, as cloth does, so any of these colours can serve for it. A change made for the robes
 * also dyes his hair. The value 'plum' of `sign` is a mark between the brows and has nothing to do
 * with this.
 */
const plum = tone('#c9a2d8', '#6b3a86', '#3e1e54', '#21102f');
/**
 * Only huatuo wears this, so it can change without an effect on anyone else in these tables.
 */
const sand = tone('#f6e3bd', '#cda76c', '#87653a', '#4a351b');
/**
 * The armour of lvmeng and the cloth of chengong.
 */
const smoke = tone('#d9dce6', '#8d93a8', '#545a70', '#2b3040');
/**
 * The first two colours are the same pure white, so there is no step between `light` and `plain`,
 * and only `dark` and `deep` can give the cloth its shape. Zhaoyun and lvmeng have it as a cape.
 * The skin zhaoyun2 replaces it with `white`.
 */
const snow = tone('#ffffff', '#ffffff', '#dde6ee', '#a3b3c4');
/**
 * The skin in a `Look` is one string, so this is a bare colour and not a tone. Dianwei, ganning,
 * zhoutai and huaxiong have it. The first three also have `bare: true`, so a change shows on far
 * more than their faces.
 */
const bronzed = '#c98d62';
/**
 * Shared by simayi, guojia, machao, lvbu and diaochan. The skin lvbu2 names a colour of its own
 * and does not follow a change here, while diaochan2 names none and does.
 */
const pale = '#fff0e2';

/**
 * The names go by place, so the order of `hairs` matters, and `lookOf` relies on it as well: the
 * first is the lord's and the fifth is for the old. The cast is only a promise to the compiler.
 * With four hairs, `grey` would be undefined without an error. `unadorned` lays `ebony` over
 * whatever hair was rolled, so an old hero must name `grey` in the sketch, as huangzhong does,
 * even if `lookOf` had already chosen it.
 */
const [ebony, brown, indigo, russet, grey] = hairs as [Tone, Tone, Tone, Tone, Tone];

/**
 * The build of dianwei, zhangfei, yanliang and huaxiong. It is 42 percent wider than usual, while
 * the factor for the head is below 1, which makes the body look larger still. The four share one
 * object, so an exception for one of them needs a spread, as with `broad`.
 */
const giant = { wide: 1.42, legs: 0.95, head: 0.94, size: 1.07 };
/**
 * Seven heroes take this as it is, and three spread it to set one number. For guanyu, `{ ...broad,
 * size: 1.06 }` keeps the width of 1.2 and replaces 1.03. For caoren, `legs: 0.86` adds a factor
 * that is missing here. The new number has to follow the spread, or the old one would win.
 */
const broad = { wide: 1.2, size: 1.03 };
/**
 * The only build here with legs longer than usual. Guojia, zhugeliang, zhouyu and luxun take it as
 * it is. Diaochan adds a size of 0.96, which leaves her proportions alone.
 */
const slim = { wide: 0.9, legs: 1.05 };
/**
 * Nobody takes this unchanged. Xuchu raises the legs from 0.8 to 0.9, and dongzhuo raises the
 * width from 1.34 to 1.5 and keeps the short legs. Both keep the belly at 1, which is already the
 * end of its range.
 */
const fat = { wide: 1.34, belly: 1, legs: 0.8 };
/**
 * For pangtong alone. The legs, at 0.6, are the shortest of these builds, while the width is close
 * to the usual, so he looks short rather than huge.
 */
const dumpy = { wide: 1.06, belly: 0.75, legs: 0.6, size: 0.97 };
/**
 * The numbers are of two kinds: `stoop` is 7 degrees, while the others are factors around 1. Being
 * old does not bring this build with it. Liaohua and huatuo name it, but huanggai, who is just as
 * old, spreads `broad`.
 */
const bent = { wide: 0.96, legs: 0.82, stoop: 7, size: 0.97 };
/**
 * The type is needed here. Without it both values would widen to `string`, and the spread into
 * zhaoyun2 would not compile. Horse and stance belong together because nothing in `Look` ties
 * them: the horse alone would leave zhaoyun in his usual 'lunge'.
 */
const onWhite: Partial<Look> = { mount: 'whitehorse', stance: 'ride' };
/**
 * The build of xiaoqiao. Width, legs and size shrink alike, but the head gets no factor of its
 * own, unlike that of `giant`.
 */
const small = { wide: 0.94, legs: 0.94, size: 0.94 };

/** Describes a person in four lines: features, skin and hair, clothes, and how they stand with what they carry. */
export interface Sketch {
  /**
   * An omitted gaze, brow or jaw is cleared by `unadorned`, but an omitted nose is not: xiahoudun
   * names none and keeps the one that `lookOf` rolled. The mouth is never rolled, so without a
   * name it stays undefined. Together with `woman`, the beard and the moustache, these features
   * must differ from those of every other hero, or the test of the faces fails.
   */
  face: Partial<Look>;
  /**
   * May be left out, because spreading undefined adds nothing. The person then has the second of
   * the `skins`, ebony hair, brown eyes and no beard, all from `unadorned`.
   */
  head?: Partial<Look>;
  /**
   * A cape must be named to be worn, since `unadorned` removes the rolled one. The armour is not
   * reset: guojia names none, so his look still carries a rolled colour, or gold from quality 4
   * upwards.
   */
  dress: Partial<Look>;
  /**
   * Spread last of the four, so it wins if a key stands in two groups. The compiler does not
   * object to that, as each group accepts any key of `Look`. A weapon is rolled for everyone and
   * never reset, so empty hands have to be written as 'none', as for diaochan. `build` is replaced
   * as a whole and not merged.
   */
  stand: Partial<Look>;
}

/** The values for everything that a sketch does not name. */
export const unadorned: Partial<Look> = {
  woman: false,
  skin: skins[1],
  hair: ebony,
  eyes: '#4a2a18',
  beard: 'none',
  cape: undefined,
  robe: false,
  gaze: undefined,
  brows: undefined,
  jaw: undefined,
  pattern: undefined,
};

/**
 * The forty heroes whom the player collects, by the names of their pictures. From afar the outline tells them apart:
 * weapon, headgear, build, stance, and for some a mount. From close up, each has a face of their own. The looks
 * follow the old stories, and the comments name the trait that matters.
 */
export const heroes: Record<string, Sketch> = {
  // Wei

  /** Small eyes, a long beard and a cunning smile. */
  caocao: {
    face: { gaze: 'wolf', brows: 'rising', cocked: true, nose: 'hooked', mouth: 'smirk', jaw: 'long' },
    head: { beard: 'wisps', age: 'ripe' },
    dress: {
      gear: 'crown',
      chest: 'mantle',
      harness: 'chased',
      pauldron: 'jewelled',
      armour: black,
      cloth: navy,
      cape: scarlet,
    },
    stand: { weapon: 'longsword', stance: 'planted', build: broad },
  },
  /** The eyes of an eagle, and the sidelong glance of a wolf. */
  simayi: {
    face: { gaze: 'wolf', brows: 'thin', nose: 'hooked', jaw: 'gaunt' },
    head: { skin: pale, hair: grey, eyes: '#7a8a2e', beard: 'goatee', moustache: 'drooping', age: 'old' },
    dress: {
      gear: 'minister',
      robe: true,
      pattern: 'clouds',
      chest: 'mantle',
      armour: black,
      cloth: plum,
      cape: black,
    },
    stand: { weapon: 'darkfan', stance: 'screen' },
  },
  zhangliao: {
    face: { gaze: 'bold', brows: 'rising', nose: 'straight', jaw: 'square' },
    head: { beard: 'goatee', moustache: 'thin' },
    dress: { gear: 'wings', back: 'flags', harness: 'beast', pauldron: 'spiked', armour: steel, cloth: blue },
    stand: { weapon: 'halberd', stance: 'lunge' },
  },
  dianwei: {
    face: { gaze: 'fierce', brows: 'knitted', nose: 'broad', mouth: 'grin', jaw: 'square' },
    head: { skin: bronzed, hair: russet, beard: 'curly', mark: 'scar', age: 'ripe' },
    dress: { gear: 'wild', bare: true, chest: 'scars', armour: black, cloth: navy },
    stand: { weapon: 'hook', off: 'hook', stance: 'twin', build: giant },
  },
  /** As strong as an ox, and as simple. */
  xuchu: {
    face: { gaze: 'round', brows: 'short', nose: 'broad', mouth: 'grin', jaw: 'heavy' },
    head: { skin: skins[2], beard: 'stubble' },
    dress: { gear: 'tiger', bare: true, chest: 'chain', armour: steel, cloth: blue },
    stand: { weapon: 'maul', stance: 'shoulder', build: { ...fat, legs: 0.9, size: 1.05 } },
  },
  xiahoudun: {
    face: { gaze: 'fierce', brows: 'knitted', mouth: 'frown', jaw: 'square' },
    head: { skin: skins[2], beard: 'short', moustache: 'bristling', mark: 'patch', age: 'ripe' },
    dress: {
      gear: 'plume',
      harness: 'beast',
      pauldron: 'spiked',
      armour: steel,
      cloth: navy,
      cape: wine,
      cloak: 'torn',
    },
    stand: { weapon: 'ringblade', stance: 'shoulder', build: broad },
  },
  /** A heavy drinker who died young. */
  guojia: {
    face: { gaze: 'dreamy', brows: 'thin', nose: 'fine', mouth: 'smile', jaw: 'wan' },
    head: { skin: pale, hair: indigo, eyes: '#3a6a9a', fringe: 'veil', locks: true, age: 'young' },
    dress: { gear: 'hightail', robe: true, pattern: 'waves', cloth: cyan },
    stand: { weapon: 'gourd', off: 'fan', stance: 'toast', build: slim },
  },
  xuhuang: {
    face: { gaze: 'usual', brows: 'bushy', nose: 'broad', jaw: 'square' },
    head: { hair: brown, beard: 'full', age: 'ripe' },
    dress: { gear: 'helmet', harness: 'mirrors', pauldron: 'lames', armour: blue, cloth: white, cape: blue },
    stand: { weapon: 'greataxe', stance: 'upright', build: broad },
  },
  /** Known for his incense, so he carries a censer. */
  xunyu: {
    face: { gaze: 'soft', brows: 'gentle', nose: 'straight', mouth: 'smile', jaw: 'long' },
    head: { skin: skins[0], beard: 'wisps', locks: true },
    dress: { gear: 'scholar', robe: true, pattern: 'bamboo', cloth: teal },
    stand: { weapon: 'slips', off: 'censer', stance: 'read' },
  },
  caoren: {
    face: { gaze: 'fierce', brows: 'knitted', jaw: 'square' },
    head: { beard: 'stubble' },
    dress: { gear: 'visor', harness: 'laced', pauldron: 'lames', armour: steel, cloth: navy },
    stand: { weapon: 'spear', shield: 'tower', stance: 'wall', build: { ...broad, legs: 0.86 } },
  },

  // Shu

  /** Kind eyes and remarkably large ears. */
  liubei: {
    face: { gaze: 'soft', brows: 'gentle', nose: 'straight', mouth: 'smile', jaw: 'round' },
    head: { beard: 'goatee', moustache: 'thin', ears: 'large' },
    dress: { gear: 'ridged', harness: 'chased', pauldron: 'jewelled', armour: gold, cloth: jade, cape: jade },
    stand: { weapon: 'sword', off: 'sword', stance: 'twin' },
  },
  zhugeliang: {
    face: { gaze: 'phoenix', brows: 'thin', nose: 'straight', mouth: 'smile', jaw: 'fine' },
    head: { skin: skins[0], beard: 'wisps', locks: true },
    dress: { gear: 'sage', robe: true, pattern: 'stars', cloak: 'crane', cloth: white, cape: white },
    stand: { weapon: 'cranefan', stance: 'command', build: slim },
  },
  /** A dark red face, eyes like a phoenix, brows like silkworms, and a beard two feet long. */
  guanyu: {
    face: { gaze: 'phoenix', brows: 'silkworm', nose: 'straight', mouth: 'frown', jaw: 'long' },
    head: { skin: '#c8533a', beard: 'majestic', moustache: 'drooping', age: 'ripe' },
    dress: {
      gear: 'warrior',
      draped: true,
      harness: 'beast',
      pauldron: 'lames',
      armour: gold,
      cloth: jade,
      cape: jade,
    },
    stand: { weapon: 'crescent', stance: 'beard', build: { ...broad, size: 1.06 } },
  },
  zhaoyun: {
    face: { gaze: 'clear', brows: 'level', nose: 'straight', jaw: 'firm' },
    head: { skin: skins[0], eyes: '#2f6a9a', locks: true, age: 'young' },
    dress: {
      gear: 'helmet',
      chest: 'baby',
      harness: 'mirrors',
      pauldron: 'lames',
      armour: silver,
      cloth: cyan,
      cape: snow,
      cloak: 'torn',
    },
    stand: { weapon: 'dragonspear', stance: 'lunge' },
  },
  /** Round eyes, a tiger's whiskers and a voice like thunder. */
  zhangfei: {
    face: { gaze: 'fierce', brows: 'knitted', nose: 'broad', mouth: 'roar', jaw: 'heavy' },
    head: { skin: '#a4683f', beard: 'spiky', moustache: 'bristling' },
    dress: { gear: 'band', harness: 'beast', pauldron: 'spiked', armour: black, cloth: moss, cape: wine },
    stand: { weapon: 'snakespear', stance: 'raise', build: giant },
  },
  /** Handsome and grim, because he has a father to avenge. */
  machao: {
    face: { gaze: 'hawk', brows: 'rising', nose: 'fine', mouth: 'frown', jaw: 'keen' },
    head: { skin: pale, hair: brown, eyes: '#3c7a4a', locks: true, age: 'young' },
    dress: { gear: 'lion', harness: 'chased', pauldron: 'fur', armour: silver, cloth: jade },
    stand: { weapon: 'spear', stance: 'ride', mount: 'whitehorse' },
  },
  /** An old archer who closes one eye to aim. */
  huangzhong: {
    face: { gaze: 'narrow', winks: true, brows: 'bushy', nose: 'hooked', mouth: 'smirk', jaw: 'square' },
    head: { skin: skins[2], hair: grey, beard: 'long', moustache: 'bushy', age: 'old' },
    dress: { gear: 'helmet', back: 'quiver', harness: 'laced', pauldron: 'curl', armour: gold, cloth: moss },
    stand: { weapon: 'longbow', stance: 'aim' },
  },
  /** So ugly that nobody asked for his advice. */
  pangtong: {
    face: { gaze: 'round', brows: 'bushy', cocked: true, nose: 'upturned', mouth: 'grin', jaw: 'heavy' },
    head: { skin: '#bf8555', hair: russet, beard: 'short', moustache: 'thin' },
    dress: { gear: 'straw', robe: true, pattern: 'flames', chest: 'chain', cloth: moss },
    stand: { weapon: 'phoenixstaff', stance: 'upright', build: dumpy },
  },
  weiyan: {
    face: { gaze: 'bold', brows: 'rising', nose: 'hooked', mouth: 'smirk', jaw: 'gaunt' },
    head: { skin: '#b8573f', eyes: '#b5861c', beard: 'forked' },
    dress: {
      gear: 'demon',
      harness: 'beast',
      pauldron: 'spiked',
      armour: black,
      cloth: wine,
      cape: black,
      cloak: 'torn',
    },
    stand: { weapon: 'saber', off: 'saber', stance: 'prowl', build: broad },
  },
  liaohua: {
    face: { gaze: 'tired', brows: 'gentle', nose: 'broad', jaw: 'long' },
    head: { skin: skins[3], hair: grey, beard: 'full', age: 'old' },
    dress: { gear: 'kerchief', harness: 'hide', pauldron: 'curl', armour: leather, cloth: jade },
    stand: { weapon: 'banner', stance: 'upright', build: bent },
  },

  // Wu

  /** Green eyes and a purple beard. */
  sunquan: {
    face: { gaze: 'round', brows: 'bushy', nose: 'straight', jaw: 'square' },
    head: { hair: plum, eyes: '#1fae74', beard: 'curly', moustache: 'curled' },
    dress: { gear: 'emperor', harness: 'chased', pauldron: 'jewelled', armour: gold, cloth: scarlet },
    stand: { weapon: 'longsword', stance: 'ride', mount: 'tiger' },
  },
  /** A musician, with a zither on his back. */
  zhouyu: {
    face: { gaze: 'smiling', brows: 'moon', nose: 'fine', mouth: 'smirk', jaw: 'noble' },
    head: { skin: skins[1], hair: brown, eyes: '#8a4a1c', fringe: 'curtain', locks: true, age: 'young' },
    dress: {
      draped: true,
      gear: 'loose',
      back: 'zither',
      harness: 'chased',
      pauldron: 'curl',
      armour: white,
      cloth: scarlet,
      cape: scarlet,
    },
    stand: { weapon: 'sword', stance: 'lunge', build: slim },
  },
  /** A daredevil who laughs at any enemy. */
  sunce: {
    face: { gaze: 'bold', brows: 'bushy', nose: 'straight', mouth: 'grin', jaw: 'square' },
    head: { hair: russet, eyes: '#b5651c', fringe: 'swept', age: 'young' },
    dress: {
      gear: 'hightail',
      chest: 'mantle',
      harness: 'beast',
      pauldron: 'fur',
      armour: gold,
      cloth: scarlet,
    },
    stand: { weapon: 'trident', stance: 'raise', build: broad },
  },
  luxun: {
    face: { gaze: 'eager', brows: 'gentle', nose: 'small', mouth: 'smile', jaw: 'boyish' },
    head: { skin: skins[1], hair: indigo, fringe: 'tufts', age: 'young' },
    dress: { gear: 'flames', robe: true, pattern: 'flames', cloth: orange },
    stand: { weapon: 'firesword', off: 'slips', stance: 'command', build: slim },
  },
  taishici: {
    face: { gaze: 'phoenix', brows: 'bushy', nose: 'straight', jaw: 'square' },
    head: { skin: skins[2], beard: 'long', moustache: 'thin' },
    dress: {
      gear: 'band',
      back: 'hooks',
      harness: 'hide',
      pauldron: 'lames',
      armour: leather,
      cloth: orange,
    },
    stand: { weapon: 'bow', stance: 'aim' },
  },
  /** A former pirate, with tattoos and bells. */
  ganning: {
    face: { gaze: 'wolf', brows: 'rising', cocked: true, nose: 'hooked', mouth: 'grin', jaw: 'long' },
    head: { skin: bronzed, eyes: '#2f7a8a', beard: 'stubble', mark: 'tattoo', earring: gold },
    dress: { gear: 'pirate', back: 'sail', bare: true, chest: 'tattoo', armour: black, cloth: blue },
    stand: { weapon: 'anchor', stance: 'shoulder' },
  },
  huanggai: {
    face: { gaze: 'narrow', brows: 'elder', nose: 'broad', mouth: 'frown', jaw: 'square' },
    head: { skin: skins[3], hair: grey, beard: 'forked', moustache: 'bushy', mark: 'scar', age: 'old' },
    dress: {
      gear: 'shaven',
      back: 'barrel',
      harness: 'laced',
      pauldron: 'lames',
      armour: steel,
      cloth: wine,
    },
    stand: { weapon: 'ironrod', stance: 'raise', build: { ...broad, legs: 0.88 } },
  },
  xiaoqiao: {
    face: { gaze: 'doe', mouth: 'laugh', makeup: '#ff9ac0', sign: 'plum' },
    head: { woman: true, skin: skins[0], hair: indigo, eyes: '#3f6ac0', fringe: 'straight', age: 'young' },
    dress: { gear: 'maiden', robe: true, pattern: 'petals', cloth: pink },
    stand: { weapon: 'moonfan', off: 'moonfan', stance: 'dance', build: small },
  },
  /** Disguised as a boatman, as in his most famous attack. */
  lvmeng: {
    face: { gaze: 'wolf', brows: 'rising', nose: 'straight', mouth: 'smirk', jaw: 'long' },
    head: { beard: 'goatee', moustache: 'thin' },
    dress: { gear: 'hood', harness: 'laced', pauldron: 'lames', armour: smoke, cloth: scarlet, cape: snow },
    stand: { weapon: 'oar', stance: 'upright' },
  },
  /** Covered in scars and bandages. */
  zhoutai: {
    face: { gaze: 'narrow', brows: 'knitted', nose: 'broad', mouth: 'frown', jaw: 'square' },
    head: { skin: bronzed, beard: 'stubble', mark: 'scars' },
    dress: { gear: 'kerchief', bare: true, chest: 'bandage', armour: steel, cloth: scarlet },
    stand: { weapon: 'saber', shield: 'round', stance: 'wall', build: broad },
  },

  // The others

  /** The strongest of all, and proud of it. */
  lvbu: {
    face: { gaze: 'phoenix', brows: 'rising', nose: 'straight', mouth: 'smirk', jaw: 'fine' },
    head: { skin: pale, eyes: '#c2261e', locks: true },
    dress: { gear: 'overlord', harness: 'beast', pauldron: 'spiked', armour: black, cloth: purple },
    stand: { weapon: 'skyhalberd', stance: 'ride', mount: 'redhorse' },
  },
  /** The most beautiful woman of her time. */
  diaochan: {
    face: { gaze: 'fox', jaw: 'oval', mouth: 'lips', lips: '#d0183c', makeup: '#e0527a', sign: 'flame' },
    head: { woman: true, skin: pale, eyes: '#7a3fa8', locks: true },
    dress: { gear: 'fairy', robe: true, pattern: 'petals', back: 'ribbons', cloth: purple },
    stand: { weapon: 'none', stance: 'dance', build: { ...slim, size: 0.96 } },
  },
  dongzhuo: {
    face: { gaze: 'narrow', brows: 'short', nose: 'broad', mouth: 'laugh', jaw: 'heavy' },
    head: { skin: '#d6a07a', beard: 'full', moustache: 'curled', earring: gold, age: 'ripe' },
    dress: {
      gear: 'furcap',
      chest: 'beads',
      harness: 'chased',
      pauldron: 'jewelled',
      armour: gold,
      cloth: plum,
      cape: fur,
    },
    stand: { weapon: 'ringblade', off: 'cup', stance: 'feast', build: { ...fat, wide: 1.5, size: 1.04 } },
  },
  zhangjiao: {
    face: { gaze: 'fierce', brows: 'elder', nose: 'hooked', jaw: 'gaunt' },
    head: { skin: skins[2], hair: grey, eyes: '#e0a514', beard: 'long', moustache: 'drooping', age: 'old' },
    dress: { gear: 'prophet', robe: true, pattern: 'signs', cloth: gold },
    stand: { weapon: 'spellstaff', stance: 'upright' },
  },
  /** A very old physician with the rosy cheeks of a child. */
  huatuo: {
    face: { gaze: 'merry', brows: 'elder', nose: 'broad', mouth: 'smile', jaw: 'round' },
    head: { skin: '#ffd0ae', hair: grey, beard: 'long', moustache: 'drooping', age: 'old' },
    dress: { gear: 'scholar', robe: true, pattern: 'bamboo', back: 'chest', cloth: sand },
    stand: { weapon: 'healstaff', stance: 'upright', build: bent },
  },
  yanliang: {
    face: { gaze: 'fierce', brows: 'rising', nose: 'broad', mouth: 'frown', jaw: 'square' },
    head: { skin: skins[3], hair: russet, beard: 'plaited', moustache: 'drooping' },
    dress: { gear: 'bull', harness: 'mirrors', pauldron: 'spiked', armour: wine, cloth: gold, cape: purple },
    stand: { weapon: 'blade', stance: 'upright', build: giant },
  },
  wenchou: {
    face: { gaze: 'bold', brows: 'knitted', nose: 'hooked', mouth: 'roar', jaw: 'long' },
    head: { skin: skins[2], hair: brown, beard: 'short', mark: 'paint' },
    dress: { gear: 'crest', harness: 'laced', pauldron: 'spiked', armour: steel, cloth: purple },
    stand: { weapon: 'trident', stance: 'lunge', build: broad },
  },
  /** A haughty nobleman. */
  yuanshao: {
    face: { gaze: 'dreamy', brows: 'thin', cocked: true, nose: 'hooked', mouth: 'frown', jaw: 'long' },
    head: { hair: brown, beard: 'goatee', moustache: 'curled', age: 'ripe' },
    dress: {
      gear: 'rays',
      back: 'standard',
      harness: 'chased',
      pauldron: 'jewelled',
      armour: gold,
      cloth: purple,
    },
    stand: { weapon: 'sword', stance: 'command' },
  },
  chengong: {
    face: { gaze: 'narrow', brows: 'knitted', nose: 'straight', mouth: 'frown', jaw: 'gaunt' },
    head: { hair: brown, beard: 'goatee', moustache: 'drooping', age: 'ripe' },
    dress: { gear: 'square', robe: true, pattern: 'clouds', back: 'scrolls', cloth: smoke },
    stand: { weapon: 'brush', stance: 'upright' },
  },
  huaxiong: {
    face: { gaze: 'fierce', brows: 'bushy', nose: 'broad', mouth: 'grin', jaw: 'heavy' },
    head: { skin: bronzed, eyes: '#c98a1c', beard: 'plaited', earring: gold },
    dress: {
      gear: 'leopard',
      chest: 'mantle',
      harness: 'hide',
      pauldron: 'fur',
      armour: leather,
      cloth: plum,
    },
    stand: { weapon: 'fangclub', stance: 'shoulder', build: giant },
  },
};

/**
 * The robe of zhugeliang2. The skin names no pattern, so the stars on it come from the sketch of
 * zhugeliang, and a change of his pattern changes this robe too.
 */
const night: Tone = { light: '#8ea2e8', plain: '#2c3a86', dark: '#161e52', deep: '#0a0e2c' };
/**
 * The armour of lvbu2, whose cloth turns black in exchange. The shapes of the armour, 'beast' and
 * 'spiked', still come from lvbu, as does the stance 'ride' that his new horse needs.
 */
const blood: Tone = { light: '#ff8a78', plain: '#a3161c', dark: '#5a0a12', deep: '#2c0408' };
/**
 * The robe of xiaoqiao2, in place of `pink`. Its `deep` is the same colour as the `dark` of her
 * hair in that skin, so change the two together to keep them matched.
 */
const peach: Tone = { light: '#fff0f6', plain: '#ffb3cf', dark: '#d9789f', deep: '#7c2f54' };
/**
 * The hue changes along with the brightness: from white through a pale blue-green to pink and then
 * violet. This is how one tone gives the robe of diaochan2 several colours, so evening out the
 * hues would leave it plain.
 */
const dawn: Tone = { light: '#ffffff', plain: '#bff0ea', dark: '#ef9ac6', deep: '#7a3f7c' };

/** The skins of heroes. Each names only what differs from the hero's usual look. */
export const finery: Record<string, Partial<Look>> = {
  /** A lord in black iron. */
  caocao2: {
    gear: 'emperor',
    harness: 'beast',
    pauldron: 'spiked',
    armour: black,
    cloth: wine,
    cape: black,
    back: 'flags',
  },
  /** A god of war in flames. */
  guanyu2: {
    gear: 'flames',
    harness: 'mirrors',
    pauldron: 'spiked',
    armour: scarlet,
    cloth: orange,
    cape: orange,
    cloak: 'torn',
    back: 'flags',
  },
  /** A lonely traveller by a cold river. */
  guanyu3: {
    gear: 'straw',
    harness: 'hide',
    pauldron: 'fur',
    armour: steel,
    cloth: navy,
    cape: teal,
    cloak: 'torn',
  },
  /** A night-blue robe with stars. */
  zhugeliang2: { gear: 'prophet', cloth: night, cape: purple, sash: silver, cloak: 'plain', weapon: 'staff' },
  /** A white dragon with silver scales. */
  zhaoyun2: {
    gear: 'dragon',
    harness: 'chased',
    armour: white,
    cloth: gold,
    cape: white,
    ...onWhite,
    chest: undefined,
  },
  /** A demon with six arms. */
  lvbu2: { gear: 'demon', back: 'arms', armour: blood, cloth: black, mount: 'blackhorse', skin: '#f3d4c8' },
  /** A dress of feathers in the colours of the rainbow. */
  diaochan2: {
    gear: 'phoenix',
    cloth: dawn,
    sash: pink,
    cape: white,
    cloak: 'crane',
    weapon: 'moonfan',
    makeup: '#3fb5c0',
  },
  zhouyu2: {
    gear: 'flames',
    harness: 'beast',
    pauldron: 'spiked',
    armour: scarlet,
    cloth: gold,
    weapon: 'firesword',
  },
  /** A fairy among peach blossoms. */
  xiaoqiao2: {
    gear: 'flower',
    cloth: peach,
    hair: tone('#ffc9dc', '#b9587f', '#7c2f54', '#451a30'),
    back: 'ribbons',
  },
};
