/*
 * Asks the player about a point before anything happens there. `show` fills the popup from the
 * point, with the speaker, the rewards and the cost in turn, and keeps the point for `agree`.
 * Agreeing leads to the popup of a summoned boss, to a fight or to a walk, depending on the point
 * and on whether the player can pay.
 */
import { leaderOf } from '../../../core/tables/MonsterGroupDefinition';
import { kingdomName } from '../../../core/text/kingdomName';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { firstOf, iconOf, type Thing, thingsOf } from '../../../ui/cells/things';
import { canPay, haveAndNeed } from '../../../ui/holdings';
import { Popup } from '../../../ui/popups/Popup';
import { showCentredRewards } from '../../../ui/rewards';
import { setOff } from '../arrive';
import { figureOf } from '../figureOf';
import { MiJingData } from '../MiJingData';
import { type MiJingWfVo, PointKind, REWARDS } from '../MiJingWfDefinition';
import { fightHere } from '../realmBattle';
import { endsWithRun } from './endsWithRun';
import { MiJingTshPanel } from './MiJingTshPanel';
import { MEETING, MiJingTshPanel1Skin } from './skins';

const SHORT = 1007732;
const TO_GAIN = 1007756;
const MIDDLE = 320;
const LORD = 'zhugong';
/**
 * Agreeing at these points starts a fight; at other points the player sets off.
 */
const FIGHTS: readonly number[] = [PointKind.general, PointKind.city];
/**
 * The kinds that ask for a cost. A `cost_item` on any other kind is ignored.
 */
const COSTED: readonly number[] = [...FIGHTS, PointKind.cave, PointKind.village, PointKind.summons];

/** What a meeting costs. Undefined for points that are free. */
const costOf = ({ id, cost_item }: MiJingWfVo): Thing | undefined =>
  COSTED.includes(id) ? firstOf(cost_item) : undefined;

export interface MiJingTshPanel1 extends Parts<typeof MiJingTshPanel1Skin> {}

/** A meeting: shows a text, the cost and the rewards, and asks whether the player agrees. */
export class MiJingTshPanel1 extends Popup {
  static override readonly skin = MiJingTshPanel1Skin;

  static get instance(): MiJingTshPanel1 {
    return only(MiJingTshPanel1);
  }

  private point: MiJingWfVo | undefined;

  constructor() {
    super();
    endsWithRun(this);
    this.btn3.on('tap', this.agree, this);
    this.lb0.text = `${lang(TO_GAIN)}：`;
  }

  show(point: MiJingWfVo): void {
    this.point = point;
    this.showWho(point);
    this.showRewards(point);
    this.showCost(costOf(point));
    this.open();
  }

  private showWho(point: MiJingWfVo): void {
    const { id, monsterId, country = 1, talk } = point;
    // False for other points, and otherwise the leader who speaks. `||` lets an empty `monsterId`
    // fall back to the event's id as well.
    const general = id === PointKind.general && leaderOf(monsterId || MiJingData.instance.eventID);
    this.pic.show(`${general ? general.pic : LORD}_l`);
    this.scene.show(general ? '' : figureOf(point));
    // A general stands alone, in the middle.
    this.pic.x = general ? MIDDLE : 200;
    // The glow stays behind the main figure: the general, or else the scene.
    this.glow.x = general ? MIDDLE : this.scene.x;
    // Names are filled into the text of a general or a city. Other texts are shown as they are.
    if (general) this.lb.text = lang(talk, general.name, kingdomName(general.country));
    else this.lb.text = id === PointKind.city ? lang(talk, kingdomName(country)) : talk;
  }

  /**
   * The kind chooses a column of the chapter. A kind without a column has no rewards, which hides
   * the prize and shortens the box.
   */
  private showRewards({ id }: MiJingWfVo): void {
    const column = REWARDS[id];
    const rewards = thingsOf(column && MiJingData.instance.chapter[column]);
    this.prize.visible = rewards.length > 0;
    showCentredRewards(this.list, rewards, this.bar.width);
    this.box.height = this.prize.visible ? MEETING.full : MEETING.plain;
    // The foot follows the box: if the box is 100 shorter, the foot moves up by 100.
    this.foot.y = MEETING.y + this.box.height - 88;
  }

  private showCost(cost: Thing | undefined): void {
    this.img.visible = this.num.visible = !!cost;
    // Without a cost beside it, the button moves left from 340 to 225.
    this.btn3.x = cost ? 340 : 225;
    if (!cost) return;
    this.img.source = iconOf(cost);
    this.num.runs = haveAndNeed(cost);
  }

  /**
   * A summoned boss is checked before the payment, so its popup opens without asking for the cost
   * again. If the player cannot pay, this popup closes and nothing else starts.
   */
  private agree(): void {
    const { point } = this;
    this.close();
    if (!point) return;
    if (point.showBoss) MiJingTshPanel.instance.show(point);
    else if (this.pays(point)) (FIGHTS.includes(point.id) ? fightHere : setOff)();
  }

  /** Whether the player can pay. The server takes the cost, and a point that was paid for costs nothing more. */
  private pays(point: MiJingWfVo): boolean {
    if (!COSTED.includes(point.id)) return true;
    const cost = costOf(point);
    // A costed kind needs a cost to go on at all. With one, a set `sign` skips the check of the
    // player's holdings.
    return !!cost && (!!point.sign || canPay([cost], lang(SHORT, cost.name), { ways: false }));
  }
}
