/*
 * Draws one piece of fodder in the list of a `FeedPopup`. The cell keeps no choice of its own but
 * asks the meal, so the list has to be refreshed after each change of the choice. Once the fodder
 * is used up, the popup fades the cell out, and the next draw brings it back for whatever it shows
 * then.
 */
import { image, type Parts, skin, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../AutoUtil';
import { ListRenderer } from '../cells/ListRenderer';
import { showMarks } from '../cells/marks';
import { jadeMarks } from '../cells/skins';
import { frameOf, iconOf, levelText, type Thing } from '../cells/things';
import { holdingOf } from '../holdings';
import { centred, outlined, tint } from '../kit';
import type { Meal } from './Meal';

/**
 * The centre, 45, is written out in `draw` and in `FeedPopup.celebrate`, so both must change along
 * with this.
 */
const SIDE = 90;
const hidden = { visible: false, touchEnabled: false };

const FodderCellSkin = skin(SIDE, SIDE, {
  bg: image('ui_json.ui_51', { width: SIDE, height: SIDE }),
  pic: image('', { width: SIDE, height: SIDE }),
  pic1: image('ui_json.ui_567', { width: SIDE, height: SIDE, ...hidden }),
  chip: image('ui_json.chip', { x: 3, y: 3, width: 30, height: 30, ...hidden }),
  plate: image('ui_json.label', { x: 5, y: 5, width: 26, height: 22, ...hidden }),
  lb: outlined({ x: 5, y: 5, width: 26, height: 22, size: 15, ...centred, ...hidden }),
  ...jadeMarks,
  lv: outlined({ x: 4, y: 62, width: 80, height: 24, size: 18, align: 'right', valign: 'middle' }),
  note: image('ui_json.select', { x: -6, y: -6, width: 102, height: 102, ...hidden }),
  note0: image('ui_json.check', { x: 54, y: -4, width: 36, height: 36, ...hidden }),
  countBg: image('ui_json.label', { x: 40, y: 4, width: 46, height: 24, ...hidden }),
  count: outlined({ x: 40, y: 4, width: 46, height: 24, size: 16, color: tint.gain, ...centred, ...hidden }),
});

// biome-ignore lint/correctness/noUnusedVariables: the same as the class's
export interface FodderCell<F extends Thing> extends Parts<typeof FodderCellSkin> {}

/** Something that can be fed, with a mark if it is chosen. */
export abstract class FodderCell<F extends Thing> extends ListRenderer<F> {
  static override readonly skin = FodderCellSkin;

  /**
   * Neither method takes a target, so with `never` a subclass can supply the meal of any target
   * type.
   */
  protected abstract readonly meal: Pick<Meal<never, F>, 'isChosen' | 'countOf'>;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /**
   * Read from the meal each time. `FeedPopup.celebrate` therefore collects the chosen cells before
   * it clears the meal.
   */
  get isChosen(): boolean {
    return !!this.vo && this.meal.isChosen(this.vo);
  }

  protected override draw(fodder: F): void {
    // A fade from `hidePic` may still be running, and its end would hide the cell that is drawn
    // now.
    stopTweens(this);
    this.alpha = 1;
    this.visible = this.pic.visible = true;
    this.bg.source = frameOf(fodder.quality);
    this.pic.source = iconOf(fodder);
    const { chip, lb, plate, pic1, jadeGrp, jName, starImg, starLv } = this;
    showMarks(
      {
        fragment: chip,
        stage: lb,
        stagePlate: plate,
        set: pic1,
        jade: jadeGrp,
        jadeHero: jName,
        star: starImg,
        stars: starLv,
      },
      fodder,
    );
    // Things without a kind are stacks. With 3 chosen of 12, `lv` tells the 12 held and `count`
    // the 3, and the check mark stays hidden. Anything else shows its level instead.
    const isItem = !fodder.kind;
    this.lv.text = isItem ? `x${AutoUtil.getNumberStr(holdingOf(fodder))}` : levelText(fodder);
    const count = this.meal.countOf(fodder);
    this.countBg.visible = this.count.visible = count > 0;
    this.count.text = count;
    this.note.visible = this.isChosen;
    this.note0.visible = this.isChosen && !isItem;
    AutoUtil.showQualityEff(fodder.quality, this, 45, 45, 3);
  }

  /** Fades the cell out, because its fodder has been used up. */
  hidePic(): void {
    // The picture goes at once, because a copy of it starts to fly from here. Only the rest of the
    // cell fades.
    this.pic.visible = false;
    tween(this).to({ alpha: 0 }, 300).set({ visible: false, alpha: 1 });
  }
}
