/*
 * Keeps the bar in step with `RoleData`. `childrenCreated` ties groups of fields to three methods,
 * and each of these redraws its part of the bar when one of its fields changes. The methods read
 * the current values themselves, apart from `showPower`, which gets the new one as its argument.
 */
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { watch } from '../../core/mvc/life';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { ignoreTapsWhile } from '../../ui/hold';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showCurrencies } from '../../ui/window/currency';
import { openProfile } from '../../ui/window/openProfile';
import { QuickFightPanel } from '../idle/QuickFightPanel';
import { TopUiModuleSkin } from './skins';

/**
 * Adds the panel to the names that `withPanel` knows, so that `tip.show` is typed without
 * importing the panel here.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    RoleTip3: { show(title: string, text: string, size: number, singleLine: boolean): void };
  }
}

const POWER_NOTE = 1001123;

export interface TopUiModule extends Parts<typeof TopUiModuleSkin> {}

/** The bar at the top of the main screen: the player's name, power and currencies, and what idling brings. */
export class TopUiModule extends UIComponent {
  static override readonly skin = TopUiModuleSkin;

  override readonly holdsPopups = false;

  override childrenCreated(): void {
    super.childrenCreated();
    const role = RoleData.instance;
    watch(this, role, ['pictureId', 'titleId', 'nickName', 'level'], this.showPlayer);
    watch(this, role, 'power', this.showPower);
    // `level` is watched here too because the experience needed and the income both come from the
    // row of the level.
    watch(this, role, ['level', 'exp', 'rewardChange1'], this.showExp);
    showCurrencies(this);
    this.addBtn.visible = Channel.showGold;
    this.addBtn0.visible = !Channel.isVeskType();
    this.pic.on('tap', () => openProfile());
    for (const part of [this.zdl, this.img]) part.on('tap', explainPower);
    // The condition is a function because the bar outlives a change of scene, so it has to be
    // asked at the time of the tap.
    ignoreTapsWhile(this, () => Common.scene.nowSceneId === Constants.SCENE_ID_WAR);
  }

  private showPlayer(): void {
    const { pictureId, titleId, nickName, level } = RoleData.instance;
    Object.assign(this.pic, { sex: pictureId, titleId, lv: level });
    this.nameLb.text = nickName;
  }

  private showPower(power: number): void {
    this.zdl.text = RoleAllData.instance.getZdl(power);
  }

  private showExp(): void {
    const { level, exp } = RoleData.instance;
    const row = LordDefinition.instance.getVo(level);
    // With 100 of 200 points the share is 0.5, and 900 of 200 is capped at 1. A level that needs
    // nothing shows a full bar instead of dividing by zero.
    const share = row.needed > 0 ? Math.min(1, exp / row.needed) : 1;
    this.hp.width = this.hpbg.width * share;
    this.hp.visible = share > 0;
    const { rate0, rate1 } = QuickFightPanel;
    // The first reward of the hour is taken as the experience. Without one, or with 0, the text
    // stays empty.
    const perHour = row.incomeOfHour(rate0 + rate1)[0]?.num;
    this.num.text = perHour ? `EXP+${perHour}/h` : '';
  }
}

function explainPower(): void {
  withPanel('RoleTip3', (tip) => tip.show(lang(POWER_NOTE), '', 90, true));
}
