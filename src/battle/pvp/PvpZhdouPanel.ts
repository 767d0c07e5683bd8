import { TimeHdData } from '../../activity/TimeHdData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { later } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition, FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { serverTime } from '../../core/time/serverDay';
import { Component, type Parts } from '../../engine';
import { waitsAt, whenDotsMayChange } from '../../mainscreen/dots';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { openWindow } from '../../ui/window/openWindow';
import { TopUi1Module } from '../../ui/window/TopUi1Module';
import { pvpZhdouPanelSkin } from './skins';

/** Kind of the timed activity that is a season of the peak contest. */
const SEASON = 83;
const SATURDAY = 6;
/** ms until the notes show. The player sees the buildings first. */
const TO_NOTES = 1200;

const noteOf = (fun: number): string => FunDefinition.instance.list[fun]?.note ?? '';

export interface PvpZhdouPanel extends Parts<typeof pvpZhdouPanelSkin> {}

/** Three buildings with fights against other players: the arena, the contest between servers, the peak contest. */
export class PvpZhdouPanel extends Component {
  static override readonly skin = pvpZhdouPanelSkin;

  constructor() {
    super();
    const head = this.addChild(new TopUi1Module());
    head.title.source = 'wz_json.32';
    head.goldGroup.visible = false;
    head.showBack(false);
    this.arenaBtn.on('tap', () => {
      if (FunVo.checkCondition(Fun.arena)) openWindow(Constants.UI_ID_ARENA);
    });
    this.crossBtn.on('tap', () => {
      if (!FunVo.checkCondition(Fun.crossContest)) return;
      const isFinal = serverTime().weekday === SATURDAY;
      openWindow(Constants.UI_ID_CROSSSERVICE, isFinal ? 1 : 0);
    });
    this.fristBtn.on('tap', () => {
      if (!FunVo.checkCondition(Fun.peakContest)) return;
      if (TimeHdData.instance.isOn({ kind: SEASON })) openWindow(Constants.UI_ID_FRISTZHD);
      else panel('ErrorCode')?.addLanguage(1003529);
    });
    this.backBtn.on('tap', () => Common.scene.showScene(Constants.SCENE_ID_HOME));
    whenDotsMayChange(this, this.showNotes);
  }

  /** Runs at each visit. */
  show(): void {
    for (const building of [this.arenaBtn, this.crossBtn, this.fristBtn]) building.repeat('daiji1');
    this.group.visible = false;
    later(this, TO_NOTES, () => {
      this.group.visible = true;
    });
  }

  /** Shows which buildings are closed and why, whether a season runs, and the red dots. */
  private showNotes(): void {
    this.arenaLb.text = FunVo.isOpen(Fun.arena) ? '' : noteOf(Fun.arena);
    this.crossLb.text = FunVo.isOpen(Fun.crossContest) ? '' : noteOf(Fun.crossContest);
    const season = lang(TimeHdData.instance.isOn({ kind: SEASON }) ? 1007962 : 1007961);
    this.fristLb.text = FunVo.isOpen(Fun.peakContest) ? season : noteOf(Fun.peakContest);
    // The player has followed the server's red dot to this place, so it can go.
    HongDianData.instance.delHongdian(RedDot.arena);
    this.arenaPic.visible = waitsAt('pvp.arena');
    this.crossPic.visible = waitsAt('pvp.cross');
  }
}
