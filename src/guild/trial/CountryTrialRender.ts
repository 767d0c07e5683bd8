/*
 * Shows a boss as alive, beaten with a chest waiting, or beaten with the chest taken, and turns a
 * tap into the action for that state. `draw` and `act` both ask the shared trial data by the
 * boss's id. The state is read anew at the tap, so `act` doesn't depend on what was last drawn.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import type { Parts, TouchInput } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { ShowRwPanel1 } from '../../ui/popups/ShowRwPanel1';
import { CountryTrialData } from './CountryTrialData';
import type { CountryTrialVo } from './CountryTrialDefinition';
import { CountryTrial5531Event } from './CountryTrialEvents';
import { CountryTrialRenderSkin, HEALTH } from './cellSkins';
import { fightBoss } from './trialBattles';

export interface CountryTrialRender extends Parts<typeof CountryTrialRenderSkin> {}

/** One of the player's own bosses: its health, or the chest that it has left. */
export class CountryTrialRender extends ListRenderer<CountryTrialVo> {
  static override readonly skin = CountryTrialRenderSkin;

  protected override childrenCreated(): void {
    this.on('tap', this.act, this);
  }

  protected override draw({ id, monster_level, monster_group }: CountryTrialVo): void {
    const trial = CountryTrialData.instance;
    const { name, pic } = leaderOf(monster_group);
    const left = trial.ownLeft(id);
    const waits = trial.chestWaits(id);
    this.lb.text = `Lv.${monster_level}`;
    this.nameLb.text = name;
    fitText(this.nameLb, 20);
    this.boss.show(pic);
    this.boss.grey = this.beaten.visible = left <= 0;
    this.health.visible = this.btn.visible = left > 0;
    // With 40 percent left, the mask shows 150 * 40 / 100 = 60 pixels of the bar.
    this.hpMask.width = (HEALTH.own * left) / 100;
    this.hpLb.text = `${left}%`;
    this.box.visible = left > 0;
    // `done` lies where the two buttons are, so it has to stay hidden while a chest waits.
    this.opened.visible = this.done.visible = left <= 0 && !waits;
    this.waiting.visible = this.btn0.visible = waits;
  }

  private act({ target }: TouchInput): void {
    const { vo } = this;
    if (!vo) return;
    const trial = CountryTrialData.instance;
    // The waiting chest comes first, so a tap anywhere on the cell opens it. Otherwise the box
    // shows its contents, even for a living boss, and other taps start a fight if health is left.
    if (trial.chestWaits(vo.id)) dispatch(new CountryTrial5531Event({ id: vo.id }));
    else if (target === this.box || target === this.opened) ShowRwPanel1.instance.show(vo.reward_box);
    else if (trial.ownLeft(vo.id) > 0) fightBoss(vo);
  }
}
