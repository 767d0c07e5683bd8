import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import type { Attribute } from '../../core/tables/attributes';
import { green, lang } from '../../core/text/lang';
import { escapeMarkup, type Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { AutoUtil } from '../AutoUtil';
import { ListRenderer } from '../cells/ListRenderer';
import { showMarks } from '../cells/marks';
import { frameOf, iconOf, levelText, type Thing } from '../cells/things';
import { fitText } from '../placing';
import { WearRowSkin } from './wearRowSkin';

/** Something that a hero wears or could wear, as a row shows it. */
export interface WearOption {
  thing: Thing;
  power: number;
  /** How many are in the bag, for things that lie in stacks. */
  count?: number;
  /** The first four show. An arrow marks those that are higher than on the thing that the hero wears now. */
  attributes: readonly Attribute[];
  /** The other hero who wears it, if there is one. */
  wearer?: HeroVo | null;
  /** Missing if the thing cannot be locked. */
  isLocked?(): boolean;
  wear(): void;
  lock?(): void;
  explain(): void;
}

export interface WearRow extends Parts<typeof WearRowSkin> {}

/** Shows one thing to wear: what it is, what it gives, and who has it now. */
export class WearRow extends ListRenderer<WearOption> {
  static override readonly skin = WearRowSkin;

  /** The thing that the hero wears now, to compare the others with. */
  static current: WearOption | undefined;

  constructor() {
    super();
    this.btn.on('tap', () => this.vo?.wear());
    this.suo.on('tap', () => this.vo?.lock?.());
    this.face.on('tap', () => this.vo?.explain());
  }

  protected override draw(option: WearOption): void {
    const { thing, power, attributes, wearer, isLocked } = option;
    const isCurrent = option === WearRow.current;
    this.bg.source = frameOf(thing.quality);
    this.pic.source = iconOf(thing);
    showMarks(
      {
        fragment: this.chip,
        stage: this.lb,
        stagePlate: this.plate,
        set: this.pic1,
        gemLevel: this.gemLv,
        jade: this.jadeGrp,
        jadeHero: this.jName,
        star: this.starImg,
        stars: this.starLv,
      },
      thing,
    );
    AutoUtil.showQualityEff(thing.quality, this.face, 45, 45, 2);
    this.lv.text = option.count ? `x${option.count}` : levelText(thing);
    this.nameLb.text = thing.name;
    fitText(this.nameLb, 22, 14);
    this.suo.visible = !!isLocked;
    this.suo.source = isLocked?.() ? '203_json.203_2_14' : '203_json.203_2_15';

    const compared = new Map(WearRow.current?.attributes);
    const arrows = [this.up0, this.up1, this.up2, this.up3];
    [this.lb0, this.lb1, this.lb2, this.lb3].forEach((label, i) => {
      const [code = '', value = 0] = attributes[i] ?? [];
      label.text = AttributeDefinition.instance.getNameAtt1(code, value);
      const isHigher = value > (compared.get(code) ?? Infinity);
      arrows[i]!.visible = isHigher;
      arrows[i]!.x = label.x + label.textWidth + 6;
    });

    // Without a second line of attributes the parts above and below move closer together.
    const room = attributes.length > 2 ? 0 : 8;
    this.upper.y = room;
    this.lower.y = -room;

    this.note0.visible = isCurrent;
    this.btn.visible = !isCurrent;
    this.note1.visible = !isCurrent && !!wearer;
    if (wearer) {
      const who = green(`Lv.${wearer.level} ${escapeMarkup(wearer.name)}`);
      this.note1.html = lang(1001162, who);
    }
    this.img.visible = this.zdl.visible = !this.note1.visible;
    this.zdl.text = AutoUtil.getNumberStr(power);
  }
}
