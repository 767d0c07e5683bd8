import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { TargetData } from '../../tasks/TargetData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { openWindow } from '../../ui/window/openWindow';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { waitsAt, whenDotsMayChange } from '../dots';
import { BottomUiModuleSkin } from './skins';

export interface BottomUiModule extends Parts<typeof BottomUiModuleSkin> {}

/** The bar at the foot of the main screen and the home city. It leads to what a player needs most. */
export class BottomUiModule extends UIComponent {
  static override readonly skin = BottomUiModuleSkin;

  override readonly holdsPopups = false;

  constructor() {
    super();
    this.y = isDacePfWidth() ? 824 : 1000;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const soon = whenDotsMayChange(this, this.showNotes);
    hear(this, TargetData.instance, 'noteChange', soon);
    this.roleBtn.on('tap', () => {
      if (RoleData.instance.dungeonId >= 1) toggle(Constants.UI_ID_ROLE_ALL, Fun.heroes);
    });
    this.bagBtn.on('tap', () => toggle(Constants.UI_ID_BACKPACK, Fun.bag));
    this.targetBtn.on('tap', () => toggle(Constants.UI_ID_TARGET, Fun.tasks));
    this.shopBtn.on('tap', () => toggle(Constants.UI_ID_VIPSHOP, Fun.vipShop));
    this.fireBtn.on('tap', () => goTo(Constants.SCENE_ID_HOME));
    this.mainBtn.on('tap', () => goTo(Constants.SCENE_ID_MAIN));
  }

  /** Shows the button that leads to the other of the two places. */
  override create(): void {
    const isHere = Common.scene.nowSceneId === Constants.SCENE_ID_MAIN;
    this.fireBtn.visible = isHere;
    this.mainBtn.visible = !isHere;
  }

  private showNotes(): void {
    this.targetBtn.note.visible = waitsAt('bar.tasks');
    this.shopBtn.note.visible = waitsAt('bar.shop');
    this.roleBtn.note.visible = waitsAt('bar.heroes');
    this.bagBtn.note.visible = waitsAt('bar.bag');
  }
}

/** Closes a window if it is open. Otherwise it closes all others and opens this one on its first tab. */
function toggle(id: string, gate: number): void {
  if (!FunVo.checkCondition(gate)) return;
  const { ui } = Common;
  if (ui.hasModule(id)) {
    ui.hideUI(id);
    return;
  }
  ui.hideAll();
  openWindow(id);
}

function goTo(scene: string): void {
  if (!FunVo.checkCondition(Fun.city)) return;
  if (scene === Constants.SCENE_ID_MAIN) toMainScreen();
  else Common.scene.showScene(scene);
}
