/*
 * Builds a row of plates, one for each building material, with the stock the player holds. A plate
 * listens both to its own material in RoleData and to the update of BattleData, because the count
 * comes from the first and the limit from the second. Both lead to the same draw, which reads all
 * values afresh.
 */
import { watch } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { type Thing, thingsOf } from '../../ui/cells/things';
import { showWaysTo } from '../../ui/holdings';
import { TipManager } from '../../ui/popups/TipManager';
import { BattleData } from '../BattleData';
import { StorePlateSkin } from './skins';

/** The materials for buildings. */
const MATERIALS = ['stones', 'woods', 'clothes'] as const;
/**
 * Each name is used both as a key of RoleData and inside the text given to thingsOf, so a new
 * material must work as both.
 */
type Material = (typeof MATERIALS)[number];

const UP_TO = '每种材料最多存放这么多，建造仓库可以提高上限';
const FULL = 0xff6767;
const STEP = 208;

export interface StorePlate extends Parts<typeof StorePlateSkin> {}

/** The stock of one building material, in red when the store is full. A tap shows how much fits in. */
export class StorePlate extends Component {
  static override readonly skin = StorePlateSkin;

  private readonly thing: Thing;

  constructor(private readonly material: Material) {
    super();
    this.thing = thingsOf(`[${material}:0:1]`)[0]!;
    this.pic.source = `${this.thing.pic}_png`;
    this.addBtn.on('tap', () => showWaysTo(this.thing));
    watch(this, RoleData.instance, material, this.draw);
    watch(this, BattleData.instance, 'update', this.draw);
  }

  private draw(): void {
    const held = RoleData.instance[this.material];
    const { isKnown } = BattleData.instance;
    const most = BattleData.instance.getziyuanMaxNum();
    this.count.text = AutoUtil.getNumberStr(held);
    // Until isKnown is set the count stays white, whatever the limit says. A stock exactly at the
    // limit already counts as full.
    this.count.color = isKnown && held >= most ? FULL : 0xffffff;
    const share = `${AutoUtil.getNumberStr(held)}/${AutoUtil.getNumberStr(most)}`;
    TipManager.instance.addTip(this.plate, this.thing.name, share, '', lang(UP_TO));
  }
}

/** The player's building materials, for the top of a screen. */
export class StoreBar extends Component {
  constructor() {
    super();
    MATERIALS.forEach((material, i) => {
      // A plate is 200 wide, so a step of 208 leaves 8 between plates: they start at 0, 208 and
      // 416.
      this.addChild(Object.assign(new StorePlate(material), { x: i * STEP }));
    });
  }
}
