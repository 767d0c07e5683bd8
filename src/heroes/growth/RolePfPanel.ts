/*
 * Lists the skins of one hero and shows the chosen one in full, with its attributes, remaining
 * time and a button to put it on. Both ways of opening go through `openFor`, and `update` then
 * derives the whole screen from `vo`, `isPreview` and `chosen`. Tapping a skin, a change in
 * `RoleData` and the end of a countdown lead back to `update`. Putting on a skin only sends a
 * request; the screen changes when `RoleData` reports the update.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { HeroPfDefinition, type HeroPfVo } from '../../core/tables/HeroPfDefinition';
import { lang } from '../../core/text/lang';
import { SECOND } from '../../core/time/units';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { countdown } from '../../ui/countdown';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { RolePfEvent } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { LookPopup } from './LookPopup';
import { type Look, SkinSlot } from './SkinSlot';
import { RolePfPanelSkin } from './skinSkins';

const RULES = 1005075;
const WEAR = 1008502;
const NOT_OWNED = 1008503;
const WORN = 1008517;

export interface RolePfPanel extends Parts<typeof RolePfPanelSkin> {}

/** The skins of a hero. The player can put on the owned ones; a preview only shows them. */
export class RolePfPanel extends LookPopup {
  static override readonly skin = RolePfPanelSkin;

  static get instance(): RolePfPanel {
    return only(RolePfPanel);
  }

  private vo!: HeroVo;
  private isPreview = false;
  /** Id of the skin that is shown. 0 stands for the first one. */
  private chosen = 0;

  constructor() {
    super();
    this.list.cellClass = SkinSlot;
    onRecordTap(this.list, ({ skin }: Look) => {
      this.chosen = skin.id;
      this.update();
    });
    this.note.on('tap', () => RulePanel.instance.show(RULES, 3));
    this.btn.on('tap', this.wear, this);
    hear(this, RoleData.instance, 'update', this.update);
  }

  show(hero: HeroVo): void {
    this.openFor(hero, false);
    this.openStill();
  }

  showTujian(hero: HeroVo): void {
    this.openFor(hero, true);
    this.open();
  }

  private openFor(hero: HeroVo, isPreview: boolean): void {
    this.vo = hero;
    this.isPreview = isPreview;
    this.chosen = 0;
    this.update();
  }

  private update(): void {
    const { isPreview } = this;
    // A preview keeps the hero it was given; otherwise the present state is fetched, so that newly
    // gained or worn skins show.
    if (!isPreview) this.vo = RoleData.instance.asNow(this.vo);
    const { vo } = this;
    const skins = skinsOf(vo);
    const skin = skins.find(({ id }) => id === this.chosen) ?? skins[0];
    if (!skin) return;
    this.chosen = skin.id;
    // When `model` matches none of the listed skins, the first one counts as worn.
    const worn = skins.find(({ id }) => id === vo.model) ?? skins[0];
    showRecords(
      this.list,
      skins.map(
        (one): Look => ({
          skin: one,
          isWorn: one === (isPreview ? skin : worn),
          isOwned: isPreview || owns(vo, one),
          isChosen: one === skin,
        }),
      ),
    );
    this.lb7.visible = this.showLook(skin).length === 0;
    this.lb5.visible = !this.lb7.visible;
    this.tj1.visible = isPreview;
    this.btn.visible = !isPreview;
    const canWear = owns(vo, skin) && skin !== worn;
    AutoUtil.setBtnEabled(this.btn, canWear);
    this.btn.label = lang(skin === worn ? WORN : canWear ? WEAR : NOT_OWNED);
    // For a skin that the hero does not own, 0 is passed in place of its id, so that its time is
    // not looked up.
    this.showTime(canWear || skin === worn ? skin.id : 0);
  }

  /** Counts down to the moment at which a timed skin runs out, and then updates the button. */
  private showTime(skin: number): void {
    // A positive result means a timed skin. The times in `skinTimeMap` are multiplied by `SECOND`
    // to get the unit that the countdown takes.
    const isTimed = this.vo.isHeroPf(skin) > 0;
    this.timebg.visible = this.lb.visible = isTimed;
    countdown(this.lb, isTimed ? SECOND * (this.vo.skinTimeMap[skin] ?? 0) : 0, {
      before: 1008504,
      days: 1008505,
      color: 0xffffff,
      onEnd: () => this.update(),
    });
  }

  private wear(): void {
    dispatch(new RolePfEvent({ heroPid: this.vo.id, skinId: this.chosen }));
  }
}

const owns = (hero: HeroVo, { id }: HeroPfVo): boolean => hero.hasSkin(id);

/** The hero's first skin, then the owned ones, then the others. */
function skinsOf(hero: HeroVo): HeroPfVo[] {
  // Equal ranks are ordered by id. With 3 not owned, 5 owned and 9 initial, the order is 9, 5, 3.
  const rank = (skin: HeroPfVo) => (skin.initial === 1 ? 0 : owns(hero, skin) ? 1 : 2);
  // Sorts a copy, because `sort` works in place and would reorder the array that `getAll`
  // returned.
  return [...HeroPfDefinition.instance.getAll(hero.heroId)].sort((a, b) => rank(a) - rank(b) || a.id - b.id);
}
