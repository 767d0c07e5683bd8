import { ConfigManager } from '../../core/boot/ConfigManager';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { Button, closest, type Parts, type TouchInput } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { GuideManager } from '../../ui/managers/GuideManager';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import type { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { ChooseRolePanelSkin, ChooseRoleRenderSkin } from './tipSkins';

/** What a hero is chosen for. */
export enum Choice {
  /** For a place in the line-up. */
  place = 1,
  /** To be used up as material. Only heroes on which nothing has been spent. */
  material = 2,
  /** To be stationed in a city. */
  station = 3,
}

/** Link to the shop that sells more heroes. */
const SHOP = '1,216,2';

const byRank = (a: HeroVo, b: HeroVo) =>
  b.quality - a.quality || b.awakenLv - a.awakenLv || b.stages - a.stages || b.level - a.level;

export interface ChooseRoleRender extends Parts<typeof ChooseRoleRenderSkin> {}

/** A hero that can be chosen. */
export class ChooseRoleRender extends ListRenderer<HeroVo> {
  static override readonly skin = ChooseRoleRenderSkin;

  protected override draw(hero: HeroVo): void {
    const isStation = ChooseRolePanel.type === Choice.station;
    this.pic.data = hero;
    AutoUtil.setHero(this.nameLb, undefined, hero);
    this.title.text = hero.title;
    this.title.x = this.nameLb.x + this.nameLb.textWidth + 12;
    this.note0.text = lang(1001135) + ConfigManager.getHeroJobTypeRange(hero);
    this.note1.runs = [{ text: `${lang(1003234)} ` }, { text: String(hero.fighting), color: 0xffcc00 }];
    this.btn.label = lang(isStation ? 1002623 : 1001134);
    this.station.visible = isStation && hero.defCity > 0;
  }
}

export interface ChooseRolePanel extends Parts<typeof ChooseRolePanelSkin> {}

/** Lists heroes to choose one from. If there are none, it opens the shop that sells heroes. Dormant. */
export class ChooseRolePanel extends Popup {
  static override readonly skin = ChooseRolePanelSkin;

  static get instance(): ChooseRolePanel {
    return only(ChooseRolePanel);
  }

  static type = Choice.place;

  constructor() {
    super();
    this.list.cellClass = ChooseRoleRender;
  }

  show(quality: number, pos = -1, heroId = 0, type = Choice.place): void {
    ChooseRolePanel.type = type;
    const role = RoleData.instance;
    const heroes = {
      [Choice.place]: () => role.getChooseHeros(pos, heroId),
      [Choice.material]: () => role.getQualityHeros(quality),
      [Choice.station]: () => role.getNotStationHeros(),
    }[type]();
    if (heroes.length === 0) {
      if (FunVo.checkCondition(Fun.shop)) GuideManager.show(SHOP);
      return;
    }
    showRecords(this.list, [...heroes].sort(byRank));
    this.bar.scrollV = 0;
    this.open();
  }

  protected override onTap(touch: TouchInput): void {
    super.onTap(touch);
    if (closest(touch.target, ChooseRoleRender) && closest(touch.target, Button)) this.close();
  }
}
