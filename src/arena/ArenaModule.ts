/*
 * Shows the ladder window and turns taps into requests, fights and popups. Opening the window or
 * tapping refresh dispatches an `ArenaEvent`; the reply goes through `ArenaController` into
 * `ArenaData`, whose `update` counter then makes `showArena` fill the cells and replay the
 * entrance. The window keeps no copy of the ladder and reads `ArenaData` each time it draws. A tap
 * on an opponent ends in a fight or in an offer to take the reward without one, depending on the
 * two places.
 */
import { editTeam, startWar } from '../battle/startBattle';
import { WarData } from '../battle/WarData';
import { WarType } from '../battle/WarType';
import { hear, later } from '../core/mvc/life';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { lang } from '../core/text/lang';
import { serverNow } from '../core/time/serverNow';
import { cancel, type Parts, stopTweens, tween } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { tutorial } from '../mainscreen/guide/tutorial';
import { askRanking } from '../social/rankings/askRanking';
import { Ranking } from '../social/rankings/PaiHangData';
import { AutoUtil } from '../ui/AutoUtil';
import { countdown } from '../ui/countdown';
import { ask } from '../ui/dialogs/ask';
import { RecordPanel } from '../ui/log/RecordPanel';
import { RulePanel } from '../ui/popups/RulePanel';
import { BandPopup } from '../ui/rankings/BandPopup';
import { RankingPopup } from '../ui/rankings/RankingPopup';
import { needTry, sellTries, triesLeft, watchTries } from '../ui/tries/tries';
import { Module } from '../ui/window/Module';
import { ArenaController } from './ArenaController';
import { ArenaData, type ArenaRankVo, LAST_PLACE } from './ArenaData';
import { ArenaEvent, ArenaSaoDEvent } from './ArenaEvents';
import { ArenaRewardDefinition } from './ArenaRewardDefinition';
import { FIGHTS, TEAM } from './fights';
import { placeOf } from './places';
import { ArenaModuleSkin } from './skins';

const RULES = 1005011;
const LOG = 25;
/**
 * Handed to `needTry`, and the code that is reported when the player taps an opponent with no
 * attempts left.
 */
const NO_TRIES = 100125;
/** ms until the player can ask for other opponents again. */
const PAUSE = 3000;
/** ms until the fighters appear. The light rises before them. */
const ENTRANCE = 600;

/**
 * Merges with the class of the same name, so the parts of the skin are typed as its members
 * without being declared one by one.
 */
export interface ArenaModule extends Parts<typeof ArenaModuleSkin> {}

/** The ladder, with four opponents and the player. */
export class ArenaModule extends Module {
  static override readonly skin = ArenaModuleSkin;
  protected override readonly hasTabs = false;
  protected override readonly background = '211_ring_jpg';
  protected override readonly isOutside = true;

  /**
   * In the order of `gladiators`, the best first. `role4` is left out because it shows the player
   * and takes no challenge.
   */
  private readonly rivals = [this.role0, this.role1, this.role2, this.role3];
  private entrance = 0;

  constructor() {
    super();
    // The controller must be listening before `showPanel` dispatches the first `ArenaEvent`.
    ArenaController.listen();
    this.topUi.title.source = 'wz_json.67';
    this.timeLb.text = lang(1002304) + lang(1002314);
  }

  override childrenCreated(): void {
    super.childrenCreated();
    // `cell.vo` is read at the moment of the tap, so the challenge goes to whoever stands in the
    // cell then.
    for (const cell of this.rivals) cell.on('tap', () => cell.vo && this.challenge(cell.vo));
    this.refreshBtn.on('tap', this.refresh, this);
    this.gmPic.on('tap', () => editTeam(WarType.TYPE30));
    sellTries(this.addBtn, FIGHTS);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 5));
    this.recordBtn.on('tap', () => RecordPanel.instance.show(LOG, 1002316));
    this.rewardBtn.on('tap', this.showRewards, this);
    this.note.on('tap', this.showRanking, this);
    hear(this, ArenaData.instance, 'update', this.showArena);
    hear(this, ArenaData.instance, 'fighting', this.showOwn);
    watchTries(this, FIGHTS, () => {
      this.count.text = lang(1002309, triesLeft(FIGHTS));
    });
  }

  override showPanel(): void {
    // Ends a pause that is left from an earlier opening, so the button works at once.
    this.rest(0);
    dispatch(new ArenaEvent());
    tutorial.did('arena.open');
  }

  private showArena(): void {
    const { curRank, gladiators } = ArenaData.instance;
    // With fewer than four opponents the remaining cells get `undefined`, which empties them.
    for (const [i, cell] of this.rivals.entries()) cell.data = gladiators[i];
    this.showOwn();
    this.myRank.text = placeOf(curRank);
    this.enter();
  }

  private enter(): void {
    const { fighters } = this;
    // A second reply may come during an entrance. Without these two steps the old timer or tween
    // would show the fighters too early.
    stopTweens(fighters);
    cancel(this.entrance);
    fighters.visible = false;
    fighters.alpha = 0;
    this.mc1.play('daiji1');
    this.entrance = later(this, ENTRANCE, () => {
      fighters.visible = true;
      tween(fighters).to({ alpha: 1 }, 200);
    });
  }

  /**
   * Also runs when only `fighting` changes. `setArena` writes `curRank` before `fighting`, so the
   * place read here is already the new one.
   */
  private showOwn(): void {
    const { pid = 0, nickName: name } = RoleData.instance;
    const { curRank: rank, fighting } = ArenaData.instance;
    this.role4.data = { pid, name, rank, fighting };
  }

  private refresh(): void {
    dispatch(new ArenaEvent());
    this.rest(PAUSE);
  }

  private rest(ms: number): void {
    this.refreshBtn.enabled = ms === 0;
    this.cdLb.visible = ms > 0;
    // `ms &&` keeps 0 as 0 instead of making it the current time. For 3000 the countdown runs to
    // three seconds from now, and its end calls `rest(0)`, which enables the button again.
    countdown(this.cdLb, ms && serverNow() + ms, { onEnd: () => this.rest(0) });
  }

  private challenge(rival: ArenaRankVo): void {
    const { pid, rank, lable } = rival;
    // The server may list the player among the opponents.
    if (Number(pid) === Number(RoleData.instance.pid)) return;
    if (!needTry(FIGHTS, NO_TRIES)) return;
    // A smaller number is a better place. At place 37, an opponent at 40 gives 37 <= 40 and only
    // the reward is offered, while one at 30 leads to a fight unless `lable` is set.
    if (ArenaData.instance.curRank <= rank || lable) {
      ask(lang(1002323), { ok: () => dispatch(new ArenaSaoDEvent()) });
      return;
    }
    startWar(WarType.TYPE6, TEAM, rank, () => {
      WarData.instance.warPid = Number(pid);
      ArenaData.instance.rival = rival;
    });
  }

  private showRewards(): void {
    BandPopup.instance.show({
      title: 1002306,
      note: 1002319,
      bands: ArenaRewardDefinition.instance.rows,
      // A function, so the place is read when the popup asks for it.
      own: () => ({ rank: ArenaData.instance.curRank }),
      most: LAST_PLACE,
    });
  }

  private showRanking(): void {
    RankingPopup.instance.show({
      title: 1002300,
      heads: [1002349, 1002350],
      ...askRanking(Ranking.arena),
      value: ({ value }) => AutoUtil.getNumberStr(value),
      icon: 'ui_json.power',
      most: LAST_PLACE,
    });
  }
}
