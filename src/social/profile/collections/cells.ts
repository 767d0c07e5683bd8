/*
 * Draws single records of the collections: treasures, stars, weapons, equipment and lines of text.
 * Most of the cells look up a row or read a record, then pick the frame and the name's colour by
 * quality. Where a record may be null, `clear` draws the empty place, and it has to reset what
 * `draw` sets, or the previous record would show through.
 */
import type { EquipVo } from '../../../bag/equipment/EquipDefinition';
import { LifeStarDefinition } from '../../../bonds/stars/LifeStarDefinition';
import { Common } from '../../../core/Common';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { BaoWuDefinition } from '../../../gear/treasures/BaoWuDefinition';
import type { ShenBingVo } from '../../../gear/weapons/ShenBingDefinition';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import type { SingleHero } from '../SingleHero';
import {
  AttributeLineSkin,
  SingleBaoWuRenderSkin,
  SingleEquipRenderSkin,
  SingleShBRenderSkin,
  SingleStarRenderSkin,
} from './cellSkins';

const EMPTY = 'ui_json.ui_50';
/**
 * The quality is appended as a digit, so 3 gives `ui_json.ui_53`. Quality 0 gives the same picture
 * as `EMPTY`.
 */
const frame = (quality: number) => `ui_json.ui_5${quality}`;
const [TREASURE_LEVEL, EQUIP_STAGE] = [1005101, 1003280];

type Treasure = NonNullable<SingleHero['treasures']>[number];

export interface SingleBaoWuRender extends Parts<typeof SingleBaoWuRenderSkin> {}

/** A hero's treasure, or an empty place for one. */
export class SingleBaoWuRender extends ListRenderer<Treasure | null> {
  static override readonly skin = SingleBaoWuRenderSkin;

  protected override clear(): void {
    this.bg.source = EMPTY;
    this.pic.source = '';
    this.nameLb.text = this.lv.text = this.cast.text = '';
  }

  protected override draw({ id, enhanceLv, castLv }: Treasure): void {
    const { name, quality, pic } = BaoWuDefinition.instance.row(id);
    this.bg.source = frame(quality);
    this.pic.source = `${pic}_png`;
    this.nameLb.text = name;
    this.nameLb.color = Common.config.getColor(quality);
    // The level is split into tens and units for the text: 37 is passed as 3 and 7, and 5 as 0 and
    // 5. A treasure at level 0 has no text.
    this.lv.text = enhanceLv > 0 ? lang(TREASURE_LEVEL, Math.floor(enhanceLv / 10), enhanceLv % 10) : '';
    // The number is shortened by `AutoUtil`, and a level of 0 leaves the corner blank.
    this.cast.text = castLv > 0 ? `+${AutoUtil.getNumberStr(castLv)}` : '';
  }
}

type Star = NonNullable<SingleHero['stars']>[number];

export interface SingleStarRender extends Parts<typeof SingleStarRenderSkin> {}

/** A hero's life star, or an empty place for one. */
export class SingleStarRender extends ListRenderer<Star | null> {
  static override readonly skin = SingleStarRenderSkin;

  protected override clear(): void {
    // Called without a picture, for a place that has no star.
    this.star.show();
    this.nameLb.text = '';
  }

  protected override draw({ starId, starLv }: Star): void {
    const star = LifeStarDefinition.instance.rowOf(starId);
    if (!star) return;
    this.star.show(star.pic);
    // The level stands directly after the name, so level 5 ends in "Lv.5".
    this.nameLb.text = `${star.name} Lv.${starLv}`;
    this.nameLb.color = Common.config.getColor(star.quality);
  }
}

export interface SingleShBRender extends Parts<typeof SingleShBRenderSkin> {}

/** A famed weapon. The chosen one is marked. */
export class SingleShBRender extends ListRenderer<{ weapon: ShenBingVo; chosen: boolean }> {
  static override readonly skin = SingleShBRenderSkin;

  /**
   * The mark comes with the record and not from shared state, so moving it takes new records and
   * not just a refresh.
   */
  protected override draw({ weapon, chosen }: { weapon: ShenBingVo; chosen: boolean }): void {
    this.select.visible = chosen;
    this.bg.source = frame(weapon.quality);
    this.pic.source = `${weapon.pic}_png`;
    this.nameLb.text = weapon.name;
  }
}

export interface SingleEquipRender extends Parts<typeof SingleEquipRenderSkin> {}

/** A piece of equipment with its levels, or an empty place. */
export class SingleEquipRender extends ListRenderer<EquipVo | null> {
  static override readonly skin = SingleEquipRenderSkin;

  protected override clear(): void {
    this.bg.source = EMPTY;
    this.pic.source = '';
    this.suit.visible = this.starPic.visible = false;
    // These five labels are the ones that `draw` fills.
    for (const label of [this.grade, this.lv, this.refine, this.nameLb, this.star]) label.text = '';
  }

  protected override draw(piece: EquipVo): void {
    // Levels missing from the record count as 0, so a plain piece shows no level, star or
    // refinement.
    const { name, quality, pic, stage, suit_id, enhanceLv = 0, startLv = 0, refiningLv = 0 } = piece;
    this.bg.source = frame(quality);
    this.pic.source = `${pic}_png`;
    this.nameLb.text = name;
    this.nameLb.color = Common.config.getColor(quality);
    this.grade.text = lang(EQUIP_STAGE, stage);
    this.suit.visible = suit_id > 0;
    // 0 becomes an empty text here, while a level of 12 is shown as it is.
    this.lv.text = enhanceLv || '';
    // The star's picture follows the same level as its label below, so the two appear and vanish
    // together.
    this.starPic.visible = startLv > 0;
    this.star.text = startLv || '';
    // A refinement of 3 reads "+3".
    this.refine.text = refiningLv > 0 ? `+${refiningLv}` : '';
  }
}

export interface AttributeLine extends Parts<typeof AttributeLineSkin> {}

/** An effect, such as "攻击：+120". */
export class AttributeLine extends ListRenderer<string> {
  static override readonly skin = AttributeLineSkin;

  protected override draw(text: string): void {
    this.lb.text = text;
  }
}
