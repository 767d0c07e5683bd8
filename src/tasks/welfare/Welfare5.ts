import { BagData } from '../../bag/inventory/BagData';
import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { tuningText } from '../../core/tables/ConfigDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { lang } from '../../core/text/lang';
import { after, type Label, type Parts, type Picture } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { fillBar } from '../../ui/anim/fillBar';
import { amountOf, iconOf, type Thing, thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { openWindow } from '../../ui/window/openWindow';
import { barWidth, ChestCell } from '../ChestCell';
import { CAT_BAR, Welfare5Skin } from './skins';
import { FREE_DRAWS, WelfareData } from './WelfareData';
import { Welfare5Event4364, Welfare5Event4365, Welfare5Event4366 } from './WelfareEvents';

const TOKEN = 12122;
const RULES = 1009601;
const [ONE, TEN, LEAST] = [570, 571, 572];
const [AT_LEAST, TODAY, TIMES, FREE, TOO_LITTLE] = [
  '至少获得{1}{2}',
  '今日招财：{1}次',
  '{1}次',
  '免费{1}次',
  1004830,
];

/**
 * For one and for ten draws: the cat's animation, the delay in ms before the request is sent, and the tuning value
 * with the price.
 */
const DRAWS = {
  1: { animation: 'daiji1', ms: 1200, price: ONE },
  10: { animation: 'daiji2', ms: 3800, price: TEN },
} as const;
type Draws = keyof typeof DRAWS;

const tuned = (id: number) => thingsOf(tuningText(id))[0];
const freeDraws = () => BossData.instance.getWanjNum(FREE_DRAWS);
const tokens = () => BagData.instance.getCount(TOKEN);

/** The current price of a number of draws: undefined if free, otherwise tokens or gold. */
function costOf(times: Draws): Thing | undefined {
  if (times === 1 && freeDraws() > 0) return undefined;
  if (tokens() < times) return tuned(DRAWS[times].price);
  return Object.assign(ItemDefinition.instance.getVo(TOKEN), { num: times });
}

export interface Welfare5 extends Parts<typeof Welfare5Skin> {}

/** The fortune cat, which gives random rewards. A few draws a day are free. */
export class Welfare5 extends UIComponent {
  static override readonly skin = Welfare5Skin;

  private waves = false;

  override childrenCreated(): void {
    super.childrenCreated();
    this.chests.cellClass = Welfare5Render;
    onRecordTap(this.chests, openChest);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES));
    this.btn0.on('tap', () => this.draw(1));
    this.btn1.on('tap', () => this.draw(10));
    const least = tuned(LEAST);
    for (const [label, times] of [
      [this.conLb0, 1],
      [this.conLb1, 10],
    ] as const)
      label.text = least ? lang(AT_LEAST, AutoUtil.getNumberStr(amountOf(least) * times), least.name) : '';
    watch(this, WelfareData.instance, 'welfare5Update', this.show);
    hear(this, BagData.instance, 'update', this.show);
  }

  override create(): void {
    dispatch(new Welfare5Event4366());
    tutorial.did('cat.open');
  }

  private show(): void {
    const { welfare5Num, welfare5Rew } = WelfareData.instance;
    const chests = welfare5Rew.flatMap((id) => TaskBoxDefinition.instance.getVo1(id) ?? []);
    showRecords(this.chests, chests);
    const marks = chests.map(({ value }) => value);
    fillBar(this.rate, marks.length > 0 ? barWidth(welfare5Num, marks, CAT_BAR / marks.length) : 0);
    this.totalNum.text = lang(TODAY, welfare5Num);
    showCost(this.img0, this.cost0, 1);
    showCost(this.img1, this.cost1, 10);
  }

  private draw(num: Draws): void {
    // The cost of the next draw is known only after the reply to the last one.
    if (this.waves || Common.service.isWaiting(RmList.WELFARE5P4364)) return;
    const price = costOf(num);
    if (price && 'coding' in price && RoleData.instance.gold < amountOf(price)) {
      ask(lang(TOO_LITTLE), { ok: () => openWindow(Constants.UI_ID_VIPSHOP) });
      return;
    }
    const { animation, ms } = DRAWS[num];
    tutorial.did('cat.draw');
    this.waves = true;
    this.cat.play(animation);
    // The request is sent even if the player leaves the page in the meantime.
    after(ms, () => {
      this.waves = false;
      dispatch(new Welfare5Event4364({ num }));
    });
  }
}

/** Shows the free draws left, the player's tokens, or the price in gold. */
function showCost(img: Picture, label: Label, times: Draws): void {
  const price = costOf(times);
  img.visible = !!price;
  label.color = price ? 0xffffff : 0x5cff77;
  label.text = lang(FREE, freeDraws());
  if (!price) return;
  img.source = iconOf(price);
  label.text = `x${tokens() >= times ? tokens() : amountOf(price)}`;
}

function openChest({ id, reward }: TaskBoxVo): void {
  const [thing] = thingsOf(reward);
  if (WelfareData.instance.getRecBol(id)) dispatch(new Welfare5Event4365({ id }));
  else if (thing) ShowRewardPanel.instance.show(thing);
}

/** A chest that opens after a number of draws in a day. */
export class Welfare5Render extends ChestCell<TaskBoxVo> {
  protected override draw({ id, value, reward }: TaskBoxVo): void {
    const welfare = WelfareData.instance;
    this.show(reward, lang(TIMES, value), {
      isOpened: welfare.welfare5Lt1.includes(id),
      waits: welfare.getRecBol(id),
    });
  }
}
