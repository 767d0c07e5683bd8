/*
 * Draws one hole of a hero's weapon: a stone for its grade, up to four summed attributes, or a
 * text when there are none. It keeps no state of the weapon itself; each call of `show` reads the
 * hero again and sets every part, so the owner has to call it after a change. The hero and hole
 * are remembered only for the button, which opens the panel for them.
 */
import { withPanel } from '../../core/panels';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { lang } from '../../core/text/lang';
import { Component, image, type Parts, skin } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { attributeSign } from '../../ui/cells/AttributeTile';
import { mainButton, redDot, still, text, tint } from '../../ui/kit';
import { gradeArt, gradeOf, holeWaits, isHoleOpen, linesIn, sumOf } from './ShenBingData';
import { ShenBingDefinition } from './ShenBingDefinition';

const CLOSED = '203_json.203_87';
const MOST = 4;
/** The y of the stone, and how much lower it is when it stands alone. */
const [TOP, LOWER] = [6, 36];

/**
 * Four rows of 24 from y 76 end at 172, just above the button at 176.
 */
const attribute = (i: number) =>
  text({ x: 48, y: 76 + 24 * i, width: 146, height: 24, size: 18, bold: true, valign: 'middle' });
const sign = (i: number) => image('', { x: 20, y: 76 + 24 * i, width: 24, height: 24, ...still });

const HoleCellSkin = skin(198, 236, {
  img: image('203_json.203_95', { x: 67, y: TOP, width: 64, height: 64 }),
  sign0: sign(0),
  sign1: sign(1),
  sign2: sign(2),
  sign3: sign(3),
  att: attribute(0),
  def: attribute(1),
  hp: attribute(2),
  m_def: attribute(3),
  lb: text({
    x: 6,
    y: 88,
    width: 186,
    height: 60,
    size: 18,
    color: tint.inkSoft,
    align: 'center',
    valign: 'middle',
  }),
  btn: mainButton({ lang: 1003130, x: 29, y: 176, width: 140, height: 54 }, { note: redDot(120, -6) }),
});

export interface HoleCell extends Parts<typeof HoleCellSkin> {}

/** A hole of a famed weapon, with the grade of its lines and the sum of their attributes. */
export class HoleCell extends Component {
  static override readonly skin = HoleCellSkin;

  private hero: HeroVo | undefined;
  private hole = 0;

  constructor() {
    super();
    this.touchThrough = true;
    this.btn.on('tap', () => {
      const { hero, hole } = this;
      // Until the first `show` there is no hero, and a tap does nothing.
      if (hero) withPanel('ShenBingJNPanel', (panel) => panel.show(hero, hole));
    });
  }

  show(hero: HeroVo, hole: number, isOwn: boolean): void {
    Object.assign(this, { hero, hole });
    const isOpen = isHoleOpen(hero, hole);
    const lines = linesIn(hero, hole);
    // There are labels for four attributes, so further sums are not shown.
    const sums = sumOf(lines).slice(0, MOST);
    this.img.source = isOpen ? gradeArt(gradeOf(lines)) : CLOSED;
    this.btn.visible = isOwn && isOpen;
    // With neither attributes nor a button below it, the stone stands in the middle.
    this.img.y = sums.length > 0 || this.btn.visible ? TOP : TOP + LOWER;
    // The text keeps its distance of 82 from the stone: y 88 with the stone at 6, and 124 when it
    // stands at 42.
    this.lb.y = this.img.y + 82;
    // The labels are filled in the order of the sums, whatever their names say. Places without a
    // sum are emptied, because the cell may have shown another hole before.
    [this.att, this.def, this.hp, this.m_def].forEach((label, i) => {
      const [code, value] = sums[i] ?? [];
      label.text = code ? AttributeDefinition.instance.getNameAtt2(code, value ?? 0) : '';
    });
    [this.sign0, this.sign1, this.sign2, this.sign3].forEach((sign, i) => {
      const [code] = sums[i] ?? [];
      sign.source = code ? attributeSign(code) : '';
    });
    this.lb.visible = sums.length === 0;
    // An open hole without attributes gets one text, a closed one the weapon level at which it
    // opens.
    this.lb.text = isOpen
      ? lang(1003136)
      : lang(1003135, ShenBingDefinition.instance.getStart(hole, hero.mq_type));
    // The dot needs an own hero who is chosen for red dots, and a hole that is open, empty and
    // affordable.
    this.btn.note.visible = isOwn && RoleAllData.instance.getBol1(hero) && holeWaits(hero, hole);
  }
}
