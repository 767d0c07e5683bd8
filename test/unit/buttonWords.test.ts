/*
 * Makes the buttons of all skins without a page and checks where they lie and which colour they
 * have. The skins are gathered once from the modules, while the buttons are made anew on each
 * call, because their words and colours depend on what `texts.byId` answers at that moment.
 */
import { expect, test } from 'vitest';
import { readRows } from '../../sandbox/tables/pack';
import { make, type PartList, type Skin } from '../../src/engine';
import { texts } from '../../src/engine/text/texts';
import { WordButton } from '../../src/ui/WordButton';

const modules = import.meta.glob('../../src/**/*{s,S}kins.ts', { eager: true }) as Record<string, object>;

/** The buttons of a skin that carry words, each with its place in the skin: "MailRow.claimBtn". */
function buttonsOf(parts: PartList, at: string): [place: string, button: WordButton][] {
  // Goes down into the parts of each part, so a nested button gets a place such as
  // "MailRow.foot.claimBtn".
  return Object.entries(parts).flatMap(([name, part]) => {
    const place = `${at}.${name}`;
    const isOne = (part.type as unknown) === WordButton;
    const own: [string, WordButton][] = isOne ? [[place, make(part) as unknown as WordButton]] : [];
    return [...own, ...buttonsOf(part.parts ?? {}, place)];
  });
}

/**
 * A module may export other things too. Only objects with `parts` count as skins.
 */
const skins = Object.values(modules).flatMap((module) =>
  Object.entries(module).filter(
    (entry): entry is [string, Skin] => !!entry[1] && typeof entry[1] === 'object' && 'parts' in entry[1],
  ),
);

/** How broad the frame of a popup is, with its inner line. */
const FRAME = 19;

test('no button lies on the frame of its popup', () => {
  // A skin with a part named `box` counts as a popup. The count below guards against a search that
  // finds nothing and so passes.
  const popups = skins.filter(([, { parts }]) => 'box' in parts);
  expect(popups.length).toBeGreaterThan(100);
  const lying = popups.flatMap(([name, { parts }]) => {
    const box = make(parts.box!);
    const foot = box.y + box.height;
    return Object.entries(parts).flatMap(([part, made]) => {
      if ((made.type as unknown) !== WordButton) return [];
      const { y, height } = make(made);
      // With a box that ends at 800, the frame begins at 781. A button from 740 to 790 is reported
      // "by 9". One that begins at 800 or lower hangs below the box and may stay.
      return y < foot && y + height > foot - FRAME ? `${name}.${part} by ${y + height - foot + FRAME}` : [];
    });
  });
  expect(lying).toEqual([]);
});

test('buttons with the same word have the same colour, even in other languages', () => {
  const buttons = () => skins.flatMap(([name, { parts }]) => buttonsOf(parts, name.replace(/Skin$/, '')));
  // With no words to go by, each button shows the colour that its skin gives it. This must be read
  // before the real words are put in.
  texts.byId = () => '';
  const own = buttons().map(([, { icon }]) => icon);
  const words = new Map(readRows('client_language').map(({ id, value = '' }) => [Number(id), value]));
  texts.byId = (id) => (typeof id === 'string' ? id : (words.get(id) ?? ''));
  const worded = buttons();
  // Both lists come from the same skins in the same order, so index `i` means the same button in
  // each.
  const changed = worded.flatMap(([place, { label, icon }], i) =>
    icon === own[i] ? [] : [`${place} "${label}" is ${icon}, and ${own[i]} in other languages`],
  );
  expect(changed).toEqual([]);

  // The first button with a word sets the colour for it. Buttons without a word get theirs later.
  const first = new Map<string, [place: string, icon: string]>();
  const odd = worded.flatMap(([place, { label, icon }]) => {
    if (label && !first.has(label)) first.set(label, [place, icon]);
    const [other, colour] = first.get(label) ?? ['', icon];
    return icon === colour ? [] : [`${place} "${label}" is ${icon}, but ${other} is ${colour}`];
  });
  expect(first.size).toBeGreaterThan(100);
  expect(odd).toEqual([]);
});
