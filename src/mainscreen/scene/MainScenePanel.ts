import { Channel } from '../../core/boot/Channel';
import { Main } from '../../core/boot/Main';
import { isDacePfWidth, page } from '../../core/boot/page';
import { Constants } from '../../core/Constants';
import { watch } from '../../core/mvc/life';
import { offerPanel, panel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { Component, type DisplayObject, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { openChat } from '../../social/chat/openChat';
import { GongGaoData } from '../../social/notice/GongGaoData';
import { AutoUtil } from '../../ui/AutoUtil';
import { getDelAll } from '../../ui/window/HubPageVo';
import { openWindow } from '../../ui/window/openWindow';
import { TopIconData } from '../bars/TopIconData';
import { waitsAt, whenDotsMayChange } from '../dots';
import { QuickFightPanel } from '../idle/QuickFightPanel';
import { MainScenePanelSkin } from './skins';

const NO_EVENTS = 100225;
/** Position of the chat's newest line. It stands above the chat's sign, and ends before the chest. */
const TICKER = { x: 8, above: 50, width: 316 };
/** How much of the sky a low screen cuts off: by the position of the scene, and by that of this panel. */
const LOW = { scene: 50, panel: 126 };

declare module '../../core/panels' {
  interface LazyPanels {
    /** One line with the newest message of the chat. */
    LiaoTianWordPanel: DisplayObject & { show(): void; narrow(width: number): void };
  }
}

export interface MainScenePanel extends Parts<typeof MainScenePanelSkin> {}

/** The main screen: the road, the way into the campaign, the events, and signs with red dots. */
export class MainScenePanel extends Component {
  static override readonly skin = MainScenePanelSkin;

  protected override childrenCreated(): void {
    if (isDacePfWidth()) this.moveIn();
    this.btn9.visible = Channel.showChat();
    // These stay hidden from players: quick fights, and two tools for testers.
    for (const sign of [this.btn3, this.ssBtn, this.zhdBtn]) sign.visible = false;
    offerPanel('LiaoTianWordPanel', (lines) => {
      AutoUtil.add(lines, this, TICKER.x, this.btn9.y - TICKER.above);
      lines.narrow(TICKER.width);
      lines.show();
    });
    this.bindTaps();
    whenDotsMayChange(this, this.showNotes);
    this.showPay();
  }

  /** Shows less of the sky on a low screen. The parts that hang there move down again. */
  private moveIn(): void {
    this.y = -LOW.panel;
    for (const part of [this.btn0, this.btn4, this.payBtn, this.events]) part.y += LOW.scene + LOW.panel;
  }

  private bindTaps(): void {
    const actions: [DisplayObject, () => void][] = [
      [this.btn0, openEvents],
      [this.btn1, () => open(Constants.UI_ID_FRIEND, Fun.friends)],
      [this.btn2, () => open(Constants.UI_ID_EMAIL, Fun.mail)],
      [this.btn3, openQuickFight],
      [this.btn4, openNews],
      [this.btn9, () => FunVo.checkCondition(Fun.chat) && openChat()],
      [this.payBtn, topUp],
      [this.ssBtn, () => panel('Consoles')?.show()],
      [this.zhdBtn, () => open(Constants.UI_ID_MONIZHD)],
      [this.dashboard, () => Channel.startFun('getNativeFun', 'dashboard')],
    ];
    for (const [part, act] of actions) part.on('tap', act);
  }

  private showNotes(): void {
    TopIconData.instance.refresh('main');
    const news = GongGaoData.instance;
    this.btn4.visible = news.bol && FunVo.isOpen(Fun.notices);
    this.btn4.note.visible = waitsAt('main.news');
    this.btn9.note.visible = waitsAt('main.chat');
    this.btn2.note.visible = waitsAt('main.mail');
    this.btn1.note.visible = waitsAt('main.friends');
  }

  private showPay(): void {
    this.dashboard.visible = Channel.is_YN && !page.isH5;
    this.payBtn.visible = Channel.is_YN;
    this.age.visible = Channel.is_YN;
    if (Channel.is_YN)
      watch(this, RoleData.instance, 'recharge_amount', (amount) => {
        this.payBtn.label = amount;
      });
  }
}

function openQuickFight(): void {
  if (FunVo.checkCondition(Fun.speedUp)) QuickFightPanel.instance.show();
}

/** Opens a window on its first tab, if its function is open. */
function open(id: string, gate = 0): void {
  if (FunVo.checkCondition(gate)) openWindow(id);
}

function openEvents(): void {
  if (getDelAll()) panel('ErrorCode')?.addCode(NO_EVENTS);
  else open(Constants.UI_ID_TIMEHUODONG);
}

function openNews(): void {
  GongGaoData.instance.rewardbol = false;
  open(Constants.UI_ID_GONGGAO);
}

function topUp(): void {
  ShopData.instance.buyId = 0;
  Main.pay();
}
