/*
 * Draws the halls with their gifts, a row of chests and the player's own totals, and turns taps
 * into events or popups. The page keeps no state of its own: its cells read `CountryData`,
 * `CountryJxData` and `BagData` while they draw. Whatever changes one of these therefore has to
 * lead to `showHalls` or `showOwn`. `create` dispatches the event for the gifts, and the handlers
 * set in `childrenCreated` bring later changes to the screen.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ChestCell } from '../../tasks/ChestCell';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { fillBar } from '../../ui/anim/fillBar';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { CountryData, HALLS, type Hall } from '../CountryData';
import { CountryJxData, chestOf, commonProgress, giftsOf, HIGHEST } from './CountryJxData';
import { CountryJxEvent, CountryLingQEvent } from './CountryJxEvents';
import { CountryUsePanl } from './CountryUsePanl';
import { give } from './giving';
import { HALL_LOOKS } from './halls';
import { CountryGXPanelSkin, CountryGXRenderSkin, RATE } from './skins';

const guild = () => CountryData.instance;
const own = () => CountryJxData.instance;

export interface CountryGXPanel extends Parts<typeof CountryGXPanelSkin> {}

/** The halls that all members raise with gifts. There is a chest for each level that all three halls have reached. */
export class CountryGXPanel extends UIComponent {
  static override readonly skin = CountryGXPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryGXRender;
    this.chests.cellClass = CountryRender;
    onRecordTap(this.chests, openChest);
    watch(this, guild(), ['devote', 'totalHonour'], this.showOwn);
    // This and the next two lines lead to the same redraw, because a cell mixes all three sources:
    // the state of the chests, the levels of the halls and the number of gifts in the bag.
    watch(this, own(), 'jxianUpdate', this.showHalls);
    hear(this, guild(), 'ziyunUpdate', this.showHalls);
    hear(this, BagData.instance, 'update', this.showHalls);
    // `thank` compares the cells with `given`, so that field has to hold the hall by the time
    // `gifts` calls it.
    hear(this, own(), 'gifts', this.thank);
  }

  override create(): void {
    dispatch(new CountryJxEvent());
  }

  private showOwn(): void {
    this.lb1.text = `${lang(1006412)}${AutoUtil.getNumberStr(guild().devote)}`;
    this.lb0.text = `${lang(1006411)}${AutoUtil.getNumberStr(guild().totalHonour)}`;
  }

  private showHalls(): void {
    showRecords(this.list, HALLS);
    // The record of a chest is its level itself, counted from 1 to `HIGHEST`, hence the `i + 1`.
    const levels = Array.from({ length: HIGHEST }, (_, i) => i + 1);
    showRecords(this.chests, levels);
    fillBar(this.rate, RATE * commonProgress());
  }

  private thank(): void {
    // Only the cell of the hall that got the gift celebrates; a gift for hall 2 leaves halls 1 and
    // 3 still.
    for (const cell of this.list.cellsOf(CountryGXRender)) if (cell.vo === own().given) cell.thank();
  }
}

/**
 * A tap has three outcomes. A chest that can be opened is requested from the server, one already
 * taken does nothing, and one still out of reach previews its reward.
 */
function openChest(level: number): void {
  if (own().canOpen(level)) dispatch(new CountryLingQEvent({ contributeLv: level }));
  else if (!own().getJuanXReward(level)) {
    // The preview shows just the first thing of the reward, even if there are several, and nothing
    // opens when the list is empty.
    const [thing] = thingsOf(chestOf(level)?.reward);
    if (thing) ShowRewardPanel.instance.show(thing);
  }
}

export interface CountryGXRender extends Parts<typeof CountryGXRenderSkin> {}

/** A hall with its progress and the gifts for it. */
export class CountryGXRender extends ListRenderer<Hall> {
  static override readonly skin = CountryGXRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryGXRender1;
    onRecordTap(this.list, (gift: Thing) => CountryUsePanl.instance.show(gift));
    // The test of `vo` skips a cell without a hall; it works because the halls are numbered from
    // 1. The gifts are looked up at the time of the tap, not when the cell was drawn.
    this.btn.on('tap', () => this.vo && give(this.vo, own().getAllItem(this.vo)));
  }

  protected override draw(hall: Hall): void {
    const { name, scene } = HALL_LOOKS[hall];
    this.bg.source = scene;
    this.nameLb.runs = [
      { text: lang(name) },
      { text: `  Lv.${guild().hall(hall).level}`, size: 20, color: tint.cream },
    ];
    this.hp.showHall(hall);
    this.btn.note.visible = own().hasGifts(hall);
    // Kinds with a count of 0 aren't filtered out, so they stay in the list and `CountryGXRender1`
    // can grey them.
    const gifts = giftsOf(hall).map((id) =>
      Object.assign(ItemDefinition.instance.getVo(id), { num: BagData.instance.getCount(id) }),
    );
    showRecords(this.list, gifts);
  }

  /** Celebrates a gift that the player has given. */
  thank(): void {
    this.hp.flash();
    EffectUtil.playMc('juanxian', 300, 60, this);
  }
}

/** A kind of gift. Grey when the player has none. */
class CountryGXRender1 extends BossRWRender {
  protected override draw(gift: Thing): void {
    super.draw(gift);
    // Sets the grey in both directions on each draw, so a cell that was grey at 0 gets its colour
    // back once the player owns the gift.
    this.bg.grey = this.pic.grey = amountOf(gift) === 0;
  }
}

/** The chest for a level that all three halls have reached. */
class CountryRender extends ChestCell<number> {
  protected override draw(level: number): void {
    // These are the same two checks as in `openChest`, so the look of a chest agrees with what a
    // tap does. When both are false, the level hasn't been reached yet. A level without a chest is
    // drawn with an empty reward.
    this.show(chestOf(level)?.reward ?? '', lang(1008423, level), {
      isOpened: own().getJuanXReward(level),
      waits: own().canOpen(level),
    });
  }
}
