/*
 * Serves three pages of one popup: the levels of a building, its opening or next level, and
 * another place for a service. `show()` makes one group of the skin visible and fills it from
 * `BackyardData` and the tables. The raise and place pages leave their cost in `price`, which
 * `pay()` reads when a button is tapped. It then either dispatches the event that the button has
 * built or offers keys for sale. The building comes from `grpCurrentId` in the shared data, except
 * on the place page, where it follows from the service.
 */
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning, tuningList } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { chooseHowMany } from '../../../shop/buying';
import { frameOf, iconOf, type Thing, thingsOf } from '../../../ui/cells/things';
import { haveAndNeed, isHeld } from '../../../ui/holdings';
import { Popup } from '../../../ui/popups/Popup';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../../ui/records';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { Backyard6509Event, Backyard6510Event } from '../BackyardEvents';
import { groupOf, SlotState } from '../bydRoleVo';
import { LevelRow } from './LevelRow';
import { BackyardPopPanel2Skin } from './skins';

/**
 * The numbers match the groups `grp1` to `grp3` of the skin.
 */
export enum BuildingPage {
  levels = 1,
  /** Opens the building, or raises its level. */
  raise = 2,
  /** Opens a place of a service. */
  place = 3,
}

const LEVELS = 1009714;
const MORE_GUESTS = '接待次数上限+1';
/** The item that is the courtyard's key; `KEY_GOODS`: the goods by which it is sold. */
export const KEY = 119;
const KEY_GOODS = 141;
/**
 * Tuning values: how many guests each further place needs, how many places need none, and how many guests one key
 * stands for.
 */
const [NEEDED, FREE, PER_KEY] = [452, 450, 453];

export interface bydPopPanel2 extends Parts<typeof BackyardPopPanel2Skin> {}

/** A building of the courtyard: its levels, the price of the next one, or the price of another place for guests. */
export class bydPopPanel2 extends Popup {
  static override readonly skin = BackyardPopPanel2Skin;

  static get instance(): bydPopPanel2 {
    return only(bydPopPanel2);
  }

  private readonly yard = BackyardData.instance;
  /**
   * The service of the place page. It is 0 when `show()` gets none, as the other pages do not read
   * it.
   */
  private type = 0;
  /**
   * The cost on the page that was drawn last. If undefined, `pay()` dispatches without asking for
   * anything.
   */
  private price: Thing | undefined;

  constructor() {
    super();
    this.levels.cellClass = LevelRow;
    // The handlers are bound once but read `price`, `type` and the current building at the tap, so
    // they fit whichever page is showing.
    this.g2pic.on('tap', () => ShowRewardPanel.instance.show(this.price));
    this.g2aBtn.on('tap', () => this.pay(new Backyard6509Event({ group: this.yard.grpCurrentId })));
    this.g3aBtn.on('tap', () =>
      this.pay(new Backyard6510Event({ group: groupOf(this.type), type: this.type })),
    );
  }

  /**
   * Sets `type` before it fills the page, because `showPlace()` and the handler of `g3aBtn` read
   * it from the field.
   */
  show(page: BuildingPage, type = 0): void {
    this.type = type;
    this.grp1.visible = page === BuildingPage.levels;
    this.grp2.visible = page === BuildingPage.raise;
    this.grp3.visible = page === BuildingPage.place;
    if (page === BuildingPage.levels) this.showLevels();
    else if (page === BuildingPage.raise) this.showNext();
    else this.showPlace();
    this.open();
  }

  private showLevels(): void {
    const { grpCurrentId: group, grpCurrentLv: level } = this.yard;
    const rows = BackyardDefinition.instance;
    this.title.text = lang(LEVELS);
    this.grp1Pic.source = `271_json.271_grp${group}`;
    this.grp1Info.text = `${rows.getNameByGroup(group)} ${level > 0 ? `Lv.${level}` : '未开放'}`;
    showRecords(this.levels, rows.by('group', group));
  }

  /**
   * Serves both opening and raising, told apart by the level: 0 means that the building is not
   * open yet.
   */
  private showNext(): void {
    const { grpCurrentId: group, grpCurrentLv: level } = this.yard;
    const isOpen = level > 0;
    const rows = BackyardDefinition.instance;
    const name = rows.getNameByGroup(group);
    this.title.text = isOpen ? '建筑升级' : '建筑营业';
    this.g2aBtn.label = isOpen ? '升级' : '营业';
    this.grp2Info2.visible = this.grp2rimg.visible = isOpen;
    // The label is 210 wide, so x = 215 centres it on the 640 wide screen when it stands alone. At
    // 90 it leaves room for the arrow and the next level.
    this.grp2Info1.x = isOpen ? 90 : 215;
    // A closed building shows Lv.1, the level it opens with. One at level 3 shows Lv.3 here and
    // Lv.4 in the second label.
    this.grp2Info1.text = `${name}：Lv.${Math.max(1, level)}`;
    this.grp2Info2.text = `${name}：Lv.${level + 1}`;
    this.grp2Pic.source = `271_json.271_grp${group}`;
    // There may be no row for the next level. The text is then undefined instead of the call
    // failing.
    this.grp2_e1.text = rows.getBuffInfo2(group, level + 1)?.client_intro;
    this.grp2_e2.text = MORE_GUESTS;
    this.price = this.yard.priceOf(group);
    // A step without a price hides the frame, the icon and the amount, which could otherwise still
    // show an earlier building's price.
    for (const part of [this.g2bg, this.g2pic, this.g2num]) part.visible = !!this.price;
    if (!this.price) return;
    this.g2bg.source = frameOf(this.price.quality);
    this.g2pic.source = iconOf(this.price);
    this.g2num.runs = haveAndNeed(this.price);
  }

  private showPlace(): void {
    const { type, yard } = this;
    // Places that need no guests are subtracted, which leaves the index of the next place in the
    // list of needed guests.
    const places = yard.getTypeNum1(type, SlotState.ready) - tuning(FREE);
    // An index outside the list gives 0, so no guests are needed and no keys either.
    const target = tuningList(NEEDED)[places] || 0;
    // The count is read from the first slot of the service. A service without slots has served
    // nobody.
    const served = yard.slotsOf(type)[0]?.num ?? 0;
    // Rounds up, as a key cannot be split. With 20 guests needed, 8 served and 5 guests to a key,
    // 12 are missing and 12 / 5 = 2.4 makes 3 keys. Extra guests would make the number negative,
    // so it stops at 0.
    const keys = Math.max(0, Math.ceil((target - served) / tuning(PER_KEY)));
    this.title.text = '服务栏位解锁';
    this.grp3Pic.source = `271_json.service${type}`;
    this.grp3Name.text = BackyardDefinition.instance.getNameByType(type);
    this.grp3lb1.text = `接待满${target}人后开放新的位置`;
    this.grp3lb2.text = `${served}/${target}`;
    this.grp3g1.visible = keys > 0;
    this.grp3g2.visible = keys === 0;
    // Written as item text so that `thingsOf` gives the same kind of price as on the raise page.
    // Three keys make `[item:119:3]`.
    this.price = thingsOf(`[item:${KEY}:${keys}]`)[0];
    if (!this.price || keys === 0) return;
    this.grp3lb3.text = `或用${this.price.name}代替尚未到来的客人`;
    this.grp3useBg1.source = frameOf(this.price.quality);
    this.grp3useBg2.source = iconOf(this.price);
    this.grp3lb4.runs = haveAndNeed(this.price);
  }

  /** Sends the request if the player can pay. Otherwise offers keys for sale. */
  private pay(event: MvcEvent): void {
    // Closes first in both cases, so the popup is gone before the request or the purchase begins.
    this.close();
    if (!this.price || isHeld(this.price)) dispatch(event);
    else chooseHowMany(KEY_GOODS);
  }
}
