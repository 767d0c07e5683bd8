import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { GoodRender } from '../../ui/cells/GoodRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf, iconOf } from '../../ui/cells/things';
import { GemItemRender2Skin } from './cellSkins';
import type { EquipjewelVo } from './EquipjewelDefinition';
import { GemData } from './GemData';

const wearerOf = ({ s_heroId }: EquipjewelVo): string =>
  s_heroId ? lang(1009724, RoleData.instance.getHero(s_heroId)?.name) : '';

/** A kind of gem: how many the player has, and how many of them heroes wear. */
export class GemItemRender extends GoodRender<EquipjewelVo> {
  constructor() {
    super();
    this.touchChildren = false;
    this.gemLv.visible = true;
  }

  protected override draw(gem: EquipjewelVo): void {
    this.bg.source = frameOf(gem.quality);
    this.pic.source = iconOf(gem);
    this.gemLv.text = `Lv.${gem.level}`;
    this.count.text = this.countOf(gem);
    this.nameLb.text = this.noteOf(gem);
    AutoUtil.showQualityEff(gem.quality, this, 45, 45, 2);
  }

  protected countOf({ id }: EquipjewelVo): string {
    return `x${AutoUtil.getNumberStr(GemData.instance.getGemNum(id))}`;
  }

  protected noteOf({ id }: EquipjewelVo): string {
    const worn = GemData.instance.getGemNum(id, 1);
    return worn > 0 ? lang(1009723, worn) : '';
  }
}

/** Gems that can be added for merging: a stack in the bag, or the gem of a hero, with the hero's name. */
export class GemCandidate extends GemItemRender {
  protected override countOf({ num }: EquipjewelVo): string {
    return `x${num}`;
  }

  protected override noteOf(gem: EquipjewelVo): string {
    return wearerOf(gem);
  }
}

/** A gem with the number that merging uses up or makes. */
export class GemItemRender3 extends GemItemRender {
  protected override countOf({ num }: EquipjewelVo): string {
    return AutoUtil.getNumberStr(num);
  }

  protected override noteOf(): string {
    return '';
  }
}

export interface GemItemRender2 extends Parts<typeof GemItemRender2Skin> {}

/** One of the three places for merging, or the place of the result. */
export class GemItemRender2 extends ListRenderer<EquipjewelVo | null> {
  static override readonly skin = GemItemRender2Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override clear(): void {
    this.gem.visible = this.wearer.visible = false;
    this.gem.alpha = 1;
    this.offer(false);
    AutoUtil.showQualityEff(0, this.gem, 45, 45);
  }

  protected override draw(gem: EquipjewelVo): void {
    this.gem.visible = true;
    this.bg.source = frameOf(gem.quality);
    this.pic.source = iconOf(gem);
    this.lv.text = `Lv.${gem.level}`;
    this.wearer.text = wearerOf(gem);
    this.wearer.visible = gem.s_heroId > 0;
    AutoUtil.showQualityEff(gem.quality, this.gem, 45, 45, 2);
  }

  /** Offers to make the missing gem from lower ones. */
  offer(can: boolean): void {
    this.tip.show(can ? 'hechengts' : '');
    this.tipLb.visible = can;
  }
}
