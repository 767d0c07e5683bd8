import { LoginData, PAGE_SIZE } from '../core/net/LoginData';
import { lang } from '../core/text/lang';
import { only } from '../core/util/only';
import type { Parts } from '../engine';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { Popup } from '../ui/popups/Popup';
import { onRecordTap, showRecords } from '../ui/records';
import { ChooseServerListSkin, ChooseServerRender1Skin, ChooseServerRenderSkin } from './skins';
import { stateIcon } from './stateIcon';

const RECENT = 1001310;
const RANGE = 1001311;
const CHOSEN = 0xffe7bc;
const OTHERS = 0x704c3d;

export interface ChooseServerList extends Parts<typeof ChooseServerListSkin> {}

/** The server picker: eight servers a page, and a page of those where the player was last. */
export class ChooseServerList extends Popup {
  static override readonly skin = ChooseServerListSkin;

  static get instance(): ChooseServerList {
    return only(ChooseServerList);
  }

  constructor() {
    super();
    this.list.cellClass = ChooseServerRender;
    this.list1.cellClass = ChooseServerRender1;
    onRecordTap(this.list, this.turnTo, this);
    onRecordTap(this.list1, this.choose, this);
  }

  /** Opens the picker. A player who has not played anywhere yet sees the newest servers first. */
  show(): void {
    const { areaArray, lastList, nowIdx } = LoginData.instance;
    const isEmpty = nowIdx === 0 && lastList.length === 0;
    this.turnTo(isEmpty ? (areaArray[1] ?? 0) : nowIdx);
    this.open();
  }

  private turnTo(page: number): void {
    const login = LoginData.instance;
    login.nowIdx = page;
    login.setServiceList();
    showRecords(this.list, login.areaArray);
    showRecords(this.list1, login.list, this.none);
    this.bar1.scrollV = 0;
  }

  private choose(id: number | string): void {
    const login = LoginData.instance;
    login.curVo = login.getServer(id);
    login.update++;
    this.close();
  }
}

export interface ChooseServerRender extends Parts<typeof ChooseServerRenderSkin> {}

/** The tab of one page in the picker. Page 0 is for recent servers. */
export class ChooseServerRender extends ListRenderer<number> {
  static override readonly skin = ChooseServerRenderSkin;

  protected override draw(page: number): void {
    const last = page * PAGE_SIZE;
    this.nameLb.text = page === 0 ? lang(RECENT) : lang(RANGE, last - PAGE_SIZE + 1, last);
    this.select.visible = page === LoginData.instance.nowIdx;
    this.nameLb.color = this.select.visible ? CHOSEN : OTHERS;
  }
}

export interface ChooseServerRender1 extends Parts<typeof ChooseServerRender1Skin> {}

/**
 * A server: its name, how busy it is, and a tick if it is the chosen one. A server that no longer exists leaves its
 * place empty.
 */
export class ChooseServerRender1 extends ListRenderer<number | string> {
  static override readonly skin = ChooseServerRender1Skin;

  protected override draw(id: number | string): void {
    const server = LoginData.instance.getServer(id);
    this.visible = server !== null;
    if (!server) return;
    this.nameLb.text = `S${server.id}.${server.name}`;
    this.state.source = stateIcon(server);
    this.img.source = `server_json.s${server.id % PAGE_SIZE || PAGE_SIZE}`;
    this.select.visible = server === LoginData.instance.curVo;
  }
}
