import { later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { type Parts, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { handTurn } from '../../mainscreen/guide/handTurn';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { isHeld } from '../../ui/holdings';
import { BattleData } from '../BattleData';
import { BattleDefinition } from '../BattleDefinition';
import { Hold } from '../HoldVo';
import type { StrongholdVo } from '../StrongholdDefinition';
import { StrongHoldRenderSkin } from './skins';

const RUINS = 1008707;
const STAGES_WON = 1008708;
const PLOT = 1008736;
const BEING_BUILT = 1008737;
/** ms in which the bubble over a stronghold moves up or down. */
const BOB = 420;
/** Up to this stage a hand shows where to fight next. */
const HAND_UP_TO = 30;
/** ms until a new building is celebrated. */
const CELEBRATION = 1200;

/** Whether the hand may show where to fight next. */
export const needsHand = (): boolean =>
  RoleData.instance.dungeonId <= HAND_UP_TO && !GuideData.instance.isTrue;

/**
 * Whether the next level can be built now. With `plots`, an empty plot counts even if materials are missing, so that
 * the player takes a look at it.
 */
export function canBuild({ status, level, max, upTime, consume }: StrongholdVo, plots = true): boolean {
  if (status < Hold.held || max || upTime || !BattleData.instance.getJianzhLv()) return false;
  return (plots && level === 0) || thingsOf(consume).every((thing) => isHeld(thing));
}

/** The clip that fits the state of a stronghold. */
export function lookOf({ status, level, upTime, pic, pic1 }: StrongholdVo): string {
  if (status === Hold.enemy) return pic1;
  if (status === Hold.ruins) return 'feixu';
  if (upTime) return 'jianzhao';
  return level > 0 ? pic : 'kongdi';
}

export interface StrongHoldRender extends Parts<typeof StrongHoldRenderSkin> {}

/** A stronghold on its chapter's map: held by the enemy, in ruins, or with the player's building. */
export class StrongHoldRender extends ListRenderer<StrongholdVo> {
  static override readonly skin = StrongHoldRenderSkin;

  /** The reward for taking the stronghold, shown in the bubble. */
  prize: Thing | undefined;
  private bubbleY: number | undefined;

  /** Places the bubble, which bobs there. */
  hang(x: number, y: number): void {
    this.bubble.x = x;
    if (y === this.bubbleY) return;
    this.bubbleY = y;
    this.bubble.y = y;
    stopTweens(this.bubble);
    tween(this.bubble)
      .to({ y: y - 6 }, BOB)
      .to({ y }, BOB)
      .loop();
  }

  protected override clear(): void {
    this.prize = undefined;
    for (const part of [this.bubble, this.output, this.timeBg, this.state, this.lv]) part.visible = false;
    for (const part of [this.smoke, this.fight, this.up, this.gift, this.hand]) part.show();
  }

  protected override draw(vo: StrongholdVo): void {
    this.house.show(lookOf(vo));
    if (vo.status === Hold.enemy) this.drawEnemy(vo);
    else if (vo.status === Hold.ruins) {
      this.smoke.show('qingli');
      this.label(lang(RUINS), 'ruins');
    } else this.drawOwn(vo);
    if (canBuild(vo)) this.up.show('shengjitb');
  }

  private drawEnemy(vo: StrongholdVo): void {
    this.showPrize(vo);
    const role = RoleData.instance;
    if (vo.id !== role.nowStrongHold) {
      this.label(vo.name1, 'enemy');
      return;
    }
    const stages = BattleDefinition.instance.getStrongHoldGks(vo.id);
    this.label(lang(STAGES_WON, stages.indexOf(role.dungeonId) + 1, stages.length), 'fight');
    this.fight.show('zhandouzhong');
    this.showHand();
  }

  /** Shows the hand if this is the stronghold that the player attacks now. */
  showHand(): void {
    const isNow = this.vo?.status === Hold.enemy && this.vo.id === RoleData.instance.nowStrongHold;
    this.hand.show(isNow && needsHand() ? 'yindaoshou' : '');
    // Waits until the stronghold has been placed on the map.
    later(this, 0, () => Object.assign(this.hand, handTurn(this.hand.toStage(0, 0))));
  }

  private showPrize({ id }: StrongholdVo): void {
    const stages = BattleDefinition.instance.by('stronghold_id', id);
    const [last] = stages.filter((one) => one.show_reward && one.stronghold_reward).slice(-1);
    this.prize = thingsOf(last?.stronghold_reward)[0];
    if (!this.prize) return;
    this.bubble.visible = true;
    this.pic.source = `${this.prize.pic}_png`;
    this.count.text = `x${AutoUtil.getNumberStr(amountOf(this.prize))}`;
  }

  private drawOwn({ level, status, upTime, name, reward }: StrongholdVo): void {
    if (level > 0) {
      this.label(name);
      this.lv.visible = this.state.visible = true;
      this.state.source = '269_json.level';
      this.lv.text = level;
    } else this.label(lang(upTime ? BEING_BUILT : PLOT), 'plot');
    if (status === Hold.reward) this.gift.show('lingqutishi');
    this.timeBg.visible = upTime > 0;
    if (upTime) {
      this.hourglass.show('hourglass2');
      countdown(this.timeLb, upTime * 1000);
    }
    // The output goes on while the next level is being built.
    const [thing] = thingsOf(reward);
    if (!thing) return;
    this.resize(true);
    this.img.source = `${thing.pic}_png`;
    this.num.text = `+${AutoUtil.getNumberStr(amountOf(thing))}`;
  }

  /** Writes the name on the plate, beside an icon for the state. The plate grows if the building has an output. */
  private label(name: string, sign?: string): void {
    this.nameLb.text = name;
    this.resize(false);
    if (!sign) return;
    this.state.visible = true;
    this.state.source = `269_json.${sign}`;
  }

  private resize(hasOutput: boolean): void {
    this.output.visible = hasOutput;
    this.plate.y = this.nameLb.y = hasOutput ? 118 : 134;
    this.plate.height = hasOutput ? 48 : 30;
  }

  /** Flashes if something was built here since the player last looked. */
  showEff(): void {
    later(this, CELEBRATION, () => {
      const data = BattleData.instance;
      if (!this.vo || !data.effList.includes(this.vo.id)) return;
      data.effList = data.effList.filter((id) => id !== this.vo?.id);
      this.glow.flash('sanguang01');
    });
  }
}
