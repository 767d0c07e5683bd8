import { Main } from '../../core/boot/Main';
import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import { closest, type DisplayObject, type Parts, type TouchInput } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/GuideData';
import { GuideManager } from '../managers/GuideManager';
import { UIComponent } from '../managers/UIComponent';
import { GetFromPanel } from '../popups/GetFromPanel';
import { showTappedCurrency, watchCurrencies } from './currency';
import { Module } from './Module';
import type { TopUi1ModuleSkin } from './skins';

export interface TopUi1Module extends Parts<typeof TopUi1ModuleSkin> {}

/** The strip at the head of every feature window: back, main screen, gold and copper. */
export class TopUi1Module extends UIComponent {
  /** Runs once, after the window was closed by one of the buttons. */
  callBack: (() => void) | null = null;
  callObj: unknown = null;

  constructor() {
    super();
    this.skinName = 'TopUi1ModuleSkin';
    this.touchEnabled = false;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    watchCurrencies(this);
    this.addBtn.visible = Main.showGold;
    this.addBtn0.visible = !Main.isVeskType();
    this.mainBtn.x = this.img.x + this.img.width - 90;
    for (const group of [this.goldGroup, this.goodGroup, this.copperGroup]) group.touchThrough = true;
    if (isDacePfWidth()) this.backBtn.y -= 10;
    this.on('tap', this.onTap, this);
  }

  hideCurrencies(): void {
    this.goldGroup.visible = false;
  }

  showBack(visible: boolean): void {
    this.backBtn.visible = visible;
  }

  private onTap(event: TouchInput): void {
    const { target } = event;
    if (target === this.backBtn || target === this.mainBtn)
      this.leave(target === this.backBtn ? 'back' : 'main');
    else if (target === this.addBtn) showWayToGet('gold');
    else if (target === this.addBtn0) showWayToGet('copper');
    else showTappedCurrency(this, target);
  }

  private leave(button: 'back' | 'main'): void {
    const role = RoleData.instance;
    role.powerChangeBol = false;
    const window = closest(this.parent, Module);
    if (window && !window.leaves(button)) return;

    RoleAllData.instance.delUpdate++;
    role.fromFlag = false;
    role.displayType = 1;
    this.closeOwner(window ?? this.parent);
    Common.scene.showNowScene();
    const guide = GuideData.instance;
    if (button === 'back') {
      if (guide.guideId === 123) guide.isGuideStart(123, 3, 1);
    } else {
      if (guide.guideId === 103) guide.isGuideStart(103, 7, 1);
      else if (guide.guideId === 124) guide.isGuideStart(124, 5, 1);
      Common.ui.hideAll();
      role.autoFight = false;
      Common.scene.showScene(Constants.SCENE_ID_MAIN);
    }
    guide.isTrueupdate++;
    role.isTrueupdate++;
    const { callBack, callObj } = this;
    this.callBack = null;
    this.callObj = null;
    callBack?.call(callObj);
  }

  private closeOwner(owner: DisplayObject | null): void {
    if (owner instanceof UIComponent) owner.hide();
    else owner?.parent?.removeChild(owner);
  }
}

/** Leads the player to where a currency can be had. */
export function showWayToGet(code: 'gold' | 'copper'): void {
  const goods = GoodsDefinition.instance.getVo(code);
  if (!goods) return;
  if (isLink(goods.guide)) GuideManager.show(goods.guide);
  else if (isLink(goods.guide_2)) GetFromPanel.instance.show(goods.guide_2, goods.name);
}

function isLink(text: string | undefined): text is string {
  return !!text && text !== '0';
}
