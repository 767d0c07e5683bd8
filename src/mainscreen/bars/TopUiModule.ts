import { SingleRoleData } from '../../arena/SingleRoleData';
import { Main } from '../../core/boot/Main';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { panel } from '../../core/panels';
import { closest, type Parts, type TouchInput } from '../../engine';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { UIComponent } from '../../ui/managers/UIComponent';
import { tapOnCurrency, watchCurrencies } from '../../ui/window/currency';
import { QuickFightPanel } from '../idle/QuickFightPanel';
import { TopUiModuleSkin } from './skins';

declare module '../../core/panels' {
  interface Panels {
    RoleTip3: { show(title: string, text: string, size: number, singleLine: boolean): void };
  }
}

const POWER_NOTE = 1001123;
/** The profile's page with titles and portraits. */
const PORTRAITS = 1;

export interface TopUiModule extends Parts<typeof TopUiModuleSkin> {}

/** The bar over the main screen: who the player is, how strong, how rich, and what idling brings. */
export class TopUiModule extends UIComponent {
  static override readonly skin = TopUiModuleSkin;

  override readonly holdsPopups = false;

  override childrenCreated(): void {
    super.childrenCreated();
    const role = RoleData.instance;
    const { bindProperty, bindSetter } = BindUtil;
    this.pic.img1.visible = false;
    this.pic.lvLb.visible = false;
    bindProperty(this.pic, 'sex', role, 'pictureId', true);
    bindProperty(this.pic, 'titleId', role, 'titleId', true);
    bindProperty(this.nameLb, 'text', role, 'nickName', true);
    bindProperty(this.lv, 'text', role, 'level', true);
    bindSetter(this.showPower, role, 'power', this, true);
    bindSetter(this.showExp, role, 'level', this);
    bindSetter(this.showExp, role, 'exp', this);
    bindSetter(this.showExp, role, 'rewardChange1', this, true);
    watchCurrencies(this);
    this.addBtn.visible = Main.showGold;
    this.addBtn0.visible = !Main.isVeskType();
    this.on('tap', this.onTap, this);
  }

  private showPower(power: number): void {
    this.zdl.text = RoleAllData.instance.getZdl(power);
  }

  private showExp(): void {
    const { level, exp } = RoleData.instance;
    const row = LordDefinition.instance.getVo(level);
    const share = row.exp > 0 ? Math.min(1, exp / row.exp) : 1;
    this.hp.width = this.hpbg.width * share;
    this.hp.visible = share > 0;
    const { rate0, rate1 } = QuickFightPanel;
    const perHour = row.incomeOfHour(rate0 + rate1)[0]?.num;
    this.num.text = perHour ? `EXP+${perHour}/h` : '';
  }

  private onTap({ target }: TouchInput): void {
    if (Common.scene.nowSceneId === Constants.SCENE_ID_WAR) return;
    if (closest(target, RoleHead1)) showProfile();
    else if (target === this.zdl || target === this.img)
      panel('RoleTip3')?.show(Common.language.getLanguage(POWER_NOTE), '', 90, true);
    else tapOnCurrency(this, target);
  }
}

function showProfile(): void {
  const profile = SingleRoleData.instance;
  profile.anNiu = PORTRAITS;
  profile.pid = Number(RoleData.instance.pid);
  panel('SingleRoleModule')?.show();
}
