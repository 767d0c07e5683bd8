import { Common } from '../core/Common';
import { AutoUtil } from '../core/util/AutoUtil';
import { only } from '../core/util/only';
import type { DisplayObject, Parts, TouchInput } from '../engine';
import { ListRenderer } from '../ui/cells/ListRenderer';
import { Popup } from '../ui/popups/Popup';
import { LoginData, PAGE_SIZE } from './LoginData';
import type { ChooseServerListSkin, ChooseServerRender1Skin, ChooseServerRenderSkin } from './skins';
import { stateIcon } from './stateIcon';

const TITLE = 1001306;
const RECENT = 1001310;
const RANGE = 1001311;

declare module '../core/panels' {
  interface Panels {
    ChooseServerList: ChooseServerList;
  }
}

export interface ChooseServerList extends Parts<typeof ChooseServerListSkin> {}

/** The servers to choose from, eight a page, and those where the player was last. */
export class ChooseServerList extends Popup {
  static get instance(): ChooseServerList {
    return only(ChooseServerList);
  }

  constructor() {
    super('ChooseServerListSkin');
    this.title.text = Common.language.getLanguage(TITLE);
    this.list.cellClass = ChooseServerRender;
    this.list1.cellClass = ChooseServerRender1;
  }

  protected override get closers(): DisplayObject[] {
    return [this.btn, this.bg1];
  }

  show(): void {
    const { areaArray } = LoginData.instance;
    AutoUtil.setList(this.list, { type: 1, vgap: -2 }, areaArray, this.bar);
    this.refresh();
    this.open();
  }

  private refresh(): void {
    const login = LoginData.instance;
    login.setServiceList();
    this.list.refresh();
    AutoUtil.setList(this.list1, { type: 2, hgap: 0, vgap: 8, cnum: 2 }, login.list, this.bar1);
    this.bar1.scrollV = 0;
  }

  protected override onTap(event: TouchInput): void {
    super.onTap(event);
    const login = LoginData.instance;
    const { target } = event;
    if (target instanceof ChooseServerRender) {
      login.nowIdx = target.idx;
      this.refresh();
    } else if (target instanceof ChooseServerRender1) {
      login.curVo = login.getServer(target.idx);
      this.list1.refresh();
      login.update++;
      this.close();
    }
  }
}

export interface ChooseServerRender extends Parts<typeof ChooseServerRenderSkin> {}

/** A page of the picker. */
export class ChooseServerRender extends ListRenderer<number> {
  idx = 0;

  constructor() {
    super();
    this.skinName = 'ChooseServerRenderSkin';
    this.touchChildren = false;
  }

  override set data(page: number | undefined) {
    this.idx = page ?? 0;
    const last = this.idx * PAGE_SIZE;
    this.nameLb.text = this.idx
      ? Common.language.getLanguage(RANGE, last - PAGE_SIZE + 1, last)
      : Common.language.getLanguage(RECENT);
    this.select.visible = this.idx === LoginData.instance.nowIdx;
    this.nameLb.color = this.select.visible ? 0xffe7bc : 0x704c3d;
  }
}

export interface ChooseServerRender1 extends Parts<typeof ChooseServerRender1Skin> {}

/** A server: its name, how busy it is, and a tick on the chosen one. */
export class ChooseServerRender1 extends ListRenderer<number | string> {
  idx: number | string = 0;

  constructor() {
    super();
    this.skinName = 'ChooseServerRender1Skin';
    this.touchChildren = false;
  }

  override set data(id: number | string | undefined) {
    this.idx = id ?? 0;
    const server = LoginData.instance.getServer(this.idx);
    this.visible = server !== null;
    if (!server) return;
    this.nameLb.text = `S${server.id}.${server.name}`;
    this.state.source = stateIcon(server);
    this.img.source = `server_json.s${server.id % PAGE_SIZE || PAGE_SIZE}`;
    this.select.visible = server === LoginData.instance.curVo;
  }
}
