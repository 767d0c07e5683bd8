import { everySecond, hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { type CountryTeamVo, CountryWarData, FightState, type Id, WarStage } from './CountryWarData';
import { CountryWarGameEvent, CountryWarReportEvent } from './CountryWarEvents';
import { CountryWarHurtPanel, showSides } from './CountryWarHurtPanel';
import { nameInk } from './nameInk';
import { CountryWarGamePanelSkin, CountryWarGameRenderSkin } from './popupSkins';

const LIVE = 0xc0301c;
/** x of the winner's mark. It stands before the name. */
const WON = { atk: 50, def: 436 };
const [DAMAGE, WATCH] = [1006528, 1006512];
/** Distance between two fights in the list. */
const STEP = 66;

/** Plays a fight, and then those that follow it. */
function watchFight({ idx, reportId }: CountryTeamVo): void {
  CountryWarData.instance.set5Report(idx, reportId);
  dispatch(new CountryWarReportEvent());
}

export interface CountryWarGameRender extends Parts<typeof CountryWarGameRenderSkin> {}

/** A fight between two players, which is ahead, live or over. */
export class CountryWarGameRender extends ListRenderer<CountryTeamVo> {
  static override readonly skin = CountryWarGameRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => watchFight(this.vo!));
  }

  protected override draw(fight: CountryTeamVo): void {
    const war = CountryWarData.instance;
    const { idx, atk, def, winPid } = fight;
    const state = war.getWarState(fight);
    const isOver = state === FightState.over;
    this.idx.text = idx;
    for (const [label, side] of [
      [this.name0, atk],
      [this.name1, def],
    ] as const) {
      label.text = war.getRole(side?.pid)?.name ?? '';
      fitText(label, 20);
      label.color = nameInk(war.isOwn(side?.pid), state === FightState.live ? LIVE : undefined);
    }
    this.btn.visible = state !== FightState.ahead;
    this.live.visible = state === FightState.live;
    this.vs.visible = state !== FightState.live;
    this.win.visible = isOver;
    this.win.x = Number(winPid) === Number(atk?.pid) ? WON.atk : WON.def;
  }
}

export interface CountryWarGamePanel extends Parts<typeof CountryWarGamePanelSkin> {}

/**
 * The fights between the players of two servers. In the evening they show one after the other, as if they were live.
 */
export class CountryWarGamePanel extends Popup {
  static override readonly skin = CountryWarGamePanelSkin;

  static get instance(): CountryWarGamePanel {
    return only(CountryWarGamePanel);
  }

  private readonly war = CountryWarData.instance;

  constructor() {
    super();
    this.list.cellClass = CountryWarGameRender;
    this.btn.on('tap', this.act, this);
    hear(this, this.war, 'teamsGroupChange', () => {
      this.showFights();
      // Scrolls to the live fight, with the result of the last one above it.
      const live = this.war.isDecided ? undefined : this.war.getLive();
      this.bar.scrollV = STEP * Math.max(0, (live?.idx ?? 0) - 2);
    });
    hear(this, this.war, 'update', () => {
      // The match-up is gone when a new season has begun.
      if (this.war.getTeam(this.war.teamId)) this.showFights();
      else this.close();
    });
    everySecond(this, this.showStates);
  }

  show(teamId: Id): void {
    Object.assign(this.war, { teamId, fightTeamGroup: [], roleList: {} });
    this.open();
    this.showFights();
    this.none.visible = false;
    dispatch(new CountryWarGameEvent({ teamId }));
  }

  private showFights(): void {
    const { fightTeamGroup, teamId } = this.war;
    showSides(this, teamId);
    this.btn.visible = fightTeamGroup.length > 0;
    this.btn.label = lang(this.war.isDecided ? DAMAGE : WATCH);
    showRecords(this.list, fightTeamGroup, this.none);
  }

  private showStates(): void {
    if (this.war.stage !== WarStage.fighting) return;
    for (const row of this.list.cellsOf(CountryWarGameRender)) row.data = row.vo;
  }

  private act(): void {
    const live = this.war.getLive();
    if (this.war.isDecided) CountryWarHurtPanel.instance.show(this.war.teamId);
    else watchFight(live ?? this.war.fightTeamGroup[this.war.fightTeamGroup.length - 1]!);
  }
}
