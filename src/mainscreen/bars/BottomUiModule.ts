import { ActivityData } from '../../activity/ActivityData';
import { GemData } from '../../bag/GemData';
import { BagData } from '../../bag/inventory/BagData';
import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { FunVo } from '../../core/tables/FunVo';
import type { Parts, TouchInput } from '../../engine';
import { ShenChongData } from '../../gear/ShenChongData';
import { RoleData } from '../../heroes/RoleData';
import { VipShopData } from '../../shop/VipShopData';
import { TargetData } from '../../tasks/TargetData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { Module } from '../../ui/window/Module';
import { HongDianData } from '../HongDianData';
import { BottomUiModuleSkin } from './skins';

const CARDS = 19;
/** The bag's page for packs. */
const PACKS = 4;
/** Pieces of pets that count here. */
const PET_PIECES = [2, 7];

/** The functions behind the buttons. */
enum Fun {
  city = 1,
  tasks = 2,
  bag = 5,
  heroes = 8,
  shop = 195,
}

export interface BottomUiModule extends Parts<typeof BottomUiModuleSkin> {}

/** The bar under the main screen and the home city: the ways to what a player needs most. */
export class BottomUiModule extends UIComponent {
  static override readonly skin = BottomUiModuleSkin;

  override readonly holdsPopups = false;

  constructor() {
    super();
    this.y = isDacePfWidth() ? 850 : 1000;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    BindUtil.bindSetter(this.showNotes, HongDianData.instance, 'update', this, true);
    BindUtil.bindSetter(this.showNotes, TargetData.instance, 'noteChange', this);
    this.on('tap', this.onTap, this);
  }

  /** One of the two places is where the player is; the button leads to the other. */
  override create(): void {
    const isHere = Common.scene.nowSceneId === Constants.SCENE_ID_MAIN;
    this.fireBtn.visible = isHere;
    this.mainBtn.visible = !isHere;
  }

  private showNotes(): void {
    this.targetBtn.note.visible = TargetData.instance.setNoteDaily();
    this.shopBtn.note.visible = shopWaits();
    this.roleBtn.note.visible = RoleData.instance.setNote5();
    this.bagBtn.note.visible = bagWaits();
  }

  private onTap({ target }: TouchInput): void {
    if (target === this.roleBtn) {
      if (RoleData.instance.dungeonId >= 1) toggle(Constants.UI_ID_ROLE_ALL, Fun.heroes);
    } else if (target === this.bagBtn) toggle(Constants.UI_ID_BACKPACK, Fun.bag);
    else if (target === this.targetBtn) toggle(Constants.UI_ID_TARGET, Fun.tasks);
    else if (target === this.shopBtn) toggle(Constants.UI_ID_VIPSHOP, Fun.shop);
    else if (target === this.fireBtn) goTo(Constants.SCENE_ID_HOME);
    else if (target === this.mainBtn) goTo(Constants.SCENE_ID_MAIN);
  }
}

function shopWaits(): boolean {
  const shop = VipShopData.instance;
  return (
    [1, 2, 3].some((page) => shop.setNote1(page)) ||
    ActivityData.instance.setNote2(CARDS) ||
    [0, 1, 2].some((fund) => shop.setNote2(fund))
  );
}

function bagWaits(): boolean {
  const bag = BagData.instance;
  return (
    GemData.instance.setNote2() ||
    bag.getNote() ||
    bag.getitem2(PACKS).length > 0 ||
    PET_PIECES.some((type) => ShenChongData.instance.setNote2(type))
  );
}

/** Closes the window if it is open, else opens it alone on its first tab. */
function toggle(id: string, gate: Fun): void {
  if (!FunVo.checkCondition(gate)) return;
  const { ui } = Common;
  if (ui.hasModule(id)) {
    ui.hideUI(id);
    return;
  }
  ui.hideAll();
  Module.curIdx = 0;
  Module.curIdx1 = 0;
  ui.showUI(id);
}

function goTo(scene: string): void {
  if (!FunVo.checkCondition(Fun.city)) return;
  Common.ui.hideAll();
  if (scene === Constants.SCENE_ID_MAIN) RoleData.instance.autoFight = false;
  Common.scene.showScene(scene);
}
