/*
 * Places the parts of a window's head strip, binds its currencies, and sends taps on both buttons
 * through `leave`. There the nearest `UIComponent` around the strip may refuse. Otherwise the main
 * button clears all windows while back closes just the owner, and a one-time callback ends the
 * path.
 */
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../AutoUtil';
import { UIComponent } from '../managers/UIComponent';
import { showCurrencies } from './currency';
import { TopUi1ModuleSkin } from './skins';
import { toMainScreen } from './toMainScreen';

export interface TopUi1Module extends Parts<typeof TopUi1ModuleSkin> {}

/** The strip at the head of every feature window: back, main screen, gold and copper. */
export class TopUi1Module extends UIComponent {
  static override readonly skin = TopUi1ModuleSkin;

  /** Runs once, after the window was closed by one of the buttons. */
  callBack: (() => void) | null = null;
  callObj: unknown = null;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    showCurrencies(this);
    this.addBtn.visible = Channel.showGold;
    this.addBtn0.visible = !Channel.isVeskType();
    // With the skin's numbers this gives 36 + 240 - 90 = 186, and the title lands at (64 + 186 -
    // 160) / 2 = 45, midway between the buttons. The button must move first, because the title is
    // centred on its new x.
    this.mainBtn.x = this.img.x + this.img.width - 90;
    this.title.x = (this.backBtn.x + this.backBtn.width + this.mainBtn.x - this.title.width) / 2;
    for (const group of [this.goldGroup, this.goodGroup, this.copperGroup]) group.touchThrough = true;
    this.backBtn.on('tap', () => this.leave('back'));
    this.mainBtn.on('tap', () => this.leave('main'));
  }

  showBack(visible: boolean): void {
    this.backBtn.visible = visible;
  }

  leave(button: 'back' | 'main'): void {
    const role = RoleData.instance;
    role.powerChangeBol = false;
    Common.ui.stopAwaiting();
    // Only an explicit false keeps the window open. Without a `UIComponent` around the strip the
    // result is undefined, and leaving goes on.
    if (closest(this.parent, UIComponent)?.leaves(button) === false) return;

    if (button === 'main') toMainScreen();
    else {
      this.closeOwner();
      tutorial.did('window.back');
    }
    GuideData.instance.isTrueupdate++;
    role.isTrueupdate++;
    // Cleared before the call, so a callback may set a new one without losing it.
    const { callBack, callObj } = this;
    this.callBack = null;
    this.callObj = null;
    callBack?.call(callObj);
  }

  private closeOwner(): void {
    const owner = this.parent;
    if (owner && 'hide' in owner && typeof owner.hide === 'function') owner.hide();
    else AutoUtil.remove(owner ?? undefined);
  }
}
