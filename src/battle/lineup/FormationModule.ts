import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { panel, withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { closest, type Parts, type TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { type Coming, fetchClips, together } from '../../ui/anim/loadAll';
import { GoodRender3 } from '../../ui/cells/GoodRender3';
import { ask } from '../../ui/dialogs/ask';
import { centreRow } from '../../ui/placing';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { buyTries, triesLeft } from '../../ui/tries/tries';
import { Module } from '../../ui/window/Module';
import { battleKind, type Enemy, type Preview } from '../BattleKindVo';
import { FormationData } from '../FormationData';
import { fetchLand } from '../scene/MapBgPanel';
import { prepare } from '../scene/prepare';
import { startBattle } from '../startBattle';
import { WarData } from '../WarData';
import { SEATS, TEAMS } from '../WarType';
import { chooseHeroes } from './choose';
import { FormationController } from './FormationController';
import { FormationChangeTeamEvent, readLineUp, saveLineUp } from './FormationEvents';
import { FormationSetRender1 } from './FormationSetRender';
import { FormationTeamRender, hearTeams, showTeams } from './FormationTeamRender';
import { ENEMY_ORDER, PositionGrid } from './PositionGrid';
import { isShort } from './quota';
import { FormationModuleSkin } from './skins';

const POWER = 1003234;
const WITH_TROOPS = 1009354;
const NOBODY = 1457;
const TEAM_MISSING = 100342;
const WOUNDED = 100245;
const SWAP = 1005280;
/** The figure of the boss in its box. */
const BOSS = { scale: 1.4, tallest: 190, ground: 502 };
/** y of an option beside the team's power: alone, above or below another one, and above a rival's power. */
const LINE = { alone: 954, upper: 936, lower: 972, overRival: 894 };
/** How far a figure's feet are below its place, at scale 1. */
const FEET = 45;
const PLACES_LEFT = 1001206;

const FIGHT = 1001200;

export interface FormationModule extends Parts<typeof FormationModuleSkin> {}

/** The screen before a battle, with the enemy, the rewards and the player's line-up. */
export class FormationModule extends Module {
  static override readonly skin = FormationModuleSkin;

  protected override readonly hasTabs = false;
  private preview: Preview = { title: '' };
  /** Whether the last touch has dropped a team's tab on another one. */
  private isDropped = false;
  /** Whether the player has pressed "fight". The battle then begins as soon as the server has saved the team. */
  private isEager = false;
  private readonly grid = new PositionGrid(this.list, {
    moved: (from, to) => {
      // A fixed hero cannot be taken out.
      if (!to && FormationData.instance.rules.fixed) return;
      FormationData.instance.changePos(from, to);
      tutorial.did('lineUp.drag');
      saveLineUp();
    },
    tapped: chooseHeroes,
  });

  constructor() {
    super();
    FormationController.listen();
    this.topUi.title.source = 'wz_json.19';
  }

  /** Keeps notices above the title, where they don't hide the enemy. */
  override get hasHead(): boolean {
    return true;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list0.cellClass = GoodRender3;
    this.list2.cellClass = FormationSetRender1;
    hearTeams(this.teamList);
    this.teamList.on('begin', this.pickTeam, this);
    // Dropping a tab on another one must not also select it.
    this.teamList.on(
      'tap',
      (touch) => {
        touch.handled ||= this.isDropped;
      },
      undefined,
      { capture: true },
    );
    this.fireBtn.label = [...lang(FIGHT)].join(' ');
    this.fireBtn.on('tap', this.fight, this);
    this.fireBtn0.on('tap', () => {
      if (FormationData.instance.getRoleShangZh()) saveLineUp();
    });
    this.fireBtn1.on('tap', () => {
      FormationData.instance.getRoleXiaZh();
      saveLineUp();
    });
    this.addBtn.on('tap', () => withPanel('RoleCountryPanel', (popup) => popup.show()));
    this.btn.on('tap', this.switchRepeat, this);
    this.addBtn0.on('tap', () => buyTries(this.preview.attempts ?? 0));
    hear(this, BossData.instance, 'numChange', this.showTries);
    watch(this, FormationData.instance, 'update', this.showTeam);
    hear(this, RoleData.instance, 'update', this.showTeam);
    hear(this, FormationData.instance, 'update1', () => {
      this.isEager &&= Common.service.isWaiting(RmList.FORMATION_ON);
      this.showPreview();
      this.grid.settle();
    });
    hear(this, FormationData.instance, 'update2', () => {
      later(this, 100, () => this.grid.flash());
      if (this.isEager) this.fight();
    });
  }

  override furnish(tab?: number): Coming {
    return together(super.furnish(tab), fetchLand(battleKind(FormationData.instance.type).preview?.().map));
  }

  override create(): void {
    super.create();
    this.btn.selected = false;
  }

  override showPanel(): void {
    readLineUp();
    this.showPreview();
    this.showTeam();
    tutorial.did('lineUp.open');
  }

  private showPreview(): void {
    const kind = battleKind(FormationData.instance.type);
    this.preview = kind.preview?.() ?? { title: '' };
    const { title, heading = title, map, enemy, rewards, rewardsTitle, note = '', time } = this.preview;
    this.land.show(map);
    this.title.text = heading;
    this.note.text = note;
    this.timeGroup.visible = !!time;
    this.timeLb.text = TimeUtil.format(time ?? 0);
    this.lb3.text = rewardsTitle ?? lang(1001205);
    showTeams(this.teamList);
    this.btn.visible = !!kind.repeat;
    showRewards(this.list1, rewards);
    this.showEnemy(enemy);
    this.showTries();
    this.placeOptions();
  }

  private showTries(): void {
    const { attempts } = this.preview;
    this.tries.visible = !!attempts;
    if (attempts) this.num.text = `${lang(1001823)}${triesLeft(attempts)}`;
  }

  private showEnemy(enemy: Enemy | undefined): void {
    const isRival = !!enemy && 'rival' in enemy;
    this.group.visible = !isRival;
    this.group2.visible = isRival;
    const boss = enemy && 'boss' in enemy ? enemy.boss : undefined;
    this.group1.visible = !!boss;
    this.bossMc.show(boss?.pic);
    // Makes a giant small enough for the box.
    this.bossMc.scale = Math.min(BOSS.scale, BOSS.tallest / (boss?.pic_size ?? 1));
    this.bossMc.y = BOSS.ground - FEET * this.bossMc.scale;
    this.bossName.text = boss ? `${boss.name} Lv.${boss.level}` : '';
    const monsters = enemy && 'monsters' in enemy ? enemy.monsters : [];
    showRecords(this.list0, monsters);
    prepare(...monsters);
    if (!isRival) return;
    const { rival, heroes } = enemy;
    Object.assign(this.pic, { sex: rival.pictureId, lv: rival.level, titleId: rival.titleId });
    this.nameLb.text = rival.name;
    // Loads the rival's figure now, because it appears as soon as the battle begins.
    fetchClips(AutoUtil.getMovieClipLH(rival.pictureId));
    prepare(...heroes.filter((unit) => !!unit));
    this.zdl0.text = `${lang(POWER)} ${rival.fighting}`;
    showRecords(
      this.list2,
      ENEMY_ORDER.map((place) => ({ place, unit: heroes[place - 1] })),
    );
  }

  private showTeam(): void {
    const data = FormationData.instance;
    const { rules } = data;
    this.grid.show((place) => {
      const hero = data.heroAt(place);
      return { unit: data.unitAt(place), health: hero && rules.health?.(hero) };
    });
    this.lb0.text = lang(1001202, data.curCnt + data.curCnt1, data.most);
    this.zdl.text = `${lang(rules.troops ? WITH_TROOPS : POWER)} ${data.zdl}`;
    const isChosen = !rules.fixed && !rules.troops;
    this.fireBtn0.visible = isChosen && data.hasRoom;
    this.fireBtn1.visible = isChosen && !data.hasRoom && !SEATS.includes(data.type);
    centreRow([this.fireBtn0, this.fireBtn1, this.fireBtn], 14);
  }

  /** Places the switch for a series of battles, and the number of attempts left. */
  private placeOptions(): void {
    const [repeats, counts, isRival] = [this.btn.visible, this.tries.visible, this.group2.visible];
    this.optionsBg.visible = !isRival && (repeats || counts);
    this.btn.y = counts ? LINE.upper : LINE.alone;
    this.tries.y = isRival ? LINE.overRival : repeats ? LINE.lower : LINE.alone;
  }

  /** Lets the player drag a team's tab onto another one to swap their numbers. */
  private pickTeam({ target, stageX }: TouchInput): void {
    this.isDropped = false;
    const picked = closest(target, FormationTeamRender);
    const team = picked?.vo;
    if (!picked || !team) return;
    const { stage } = Common;
    const from = picked.x;
    const move = (touch: TouchInput) => {
      picked.x = from + touch.stageX - stageX;
    };
    const end = () => {
      stage.off('move', move, undefined, { capture: true });
      stage.off('end', end, undefined, { capture: true });
      const middle = picked.x + picked.width / 2;
      picked.x = from;
      const onto = this.teamList
        .cellsOf(FormationTeamRender)
        .find((cell) => cell !== picked && middle > cell.x && middle < cell.x + cell.width)?.vo;
      this.isDropped = !!onto;
      if (!onto) return;
      const swap = () => dispatch(new FormationChangeTeamEvent(onto, team));
      ask(lang(SWAP, onto, team), { ok: swap });
    };
    stage.on('move', move, undefined, { capture: true });
    stage.on('end', end, undefined, { capture: true });
  }

  private switchRepeat(): void {
    const { repeat } = battleKind(FormationData.instance.type);
    if (!(repeat?.mayChange?.() ?? true)) this.btn.selected = false;
  }

  private fight(): void {
    const data = FormationData.instance;
    // On a slow connection the line-up may not have come yet.
    if (!data.isKnown) return;
    // The server fights with the saved team, so the fight waits until the new one is saved. If it is refused, the
    // player has to check it first.
    this.isEager = Common.service.isWaiting(RmList.FORMATION_ON);
    if (this.isEager) return;
    tutorial.did('lineUp.fight');
    if (data.fallen.length > 0) {
      // The server refuses a fight with fallen heroes. All are taken out at once, so that the player does not return
      // for each one.
      panel('ErrorCode')?.addCode(WOUNDED);
      if (data.rules.revival?.left()) {
        chooseHeroes();
        return;
      }
      data.dropFallen();
      saveLineUp();
      return;
    }
    if (TEAMS.includes(data.type) && data.canTeamFight >= 0) panel('ErrorCode')?.addCode(TEAM_MISSING);
    else if (data.curCnt + data.curCnt1 === 0) panel('ErrorCode')?.addCode(NOBODY);
    else if (isShort()) return;
    else if (data.hasRoom) ask(lang(PLACES_LEFT), { ok: () => this.begin() });
    else this.begin();
  }

  private begin(): void {
    const { type } = FormationData.instance;
    const { warMode: mode, warPid: pid } = WarData.instance;
    const { repeat } = battleKind(type);
    // The switch counts only when the battle begins. Closing the screen does not start a series.
    if (repeat) repeat.on = this.btn.selected;
    startBattle(type, { mode, pid, ...this.preview });
  }
}
