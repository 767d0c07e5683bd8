/*
 * Lets the player pick several heroes from a grid and sends the whole selection as one request. A
 * tap adds or removes a hero id in `chosen`, and the cells read the same set through the panel's
 * `instance` to draw their marks, so a change to the set needs a grid refresh. Whether a hero is
 * free, seated or has attended comes from `BanquetData`, and its `yhupdate` signal makes the panel
 * compare the selection with that data again.
 */
import { BossData } from '../../campaign/BossData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HeroGrid } from '../../heroes/cards/HeroGrid';
import { drawHeroCard } from '../../heroes/cards/heroCard';
import type { HeroVo } from '../../heroes/HeroVo';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { BanquetData, INVITATIONS, Invited, SEATS } from './BanquetData';
import { JiBanYhEvent1 } from './BanquetEvents';
import { JiBanRolePanelSkin, JiBanRoleRenderSkin } from './skins';

const CHOSEN = 1008234;
const TODAY = 1008283;
const Refusal = { attended: 100344, seated: 100310, noInvitation: 100343, full: 100311 };

export interface JiBanRoleRender extends Parts<typeof JiBanRoleRenderSkin> {}

/** A hero who can be invited. Heroes who were guests today are grey. */
export class JiBanRoleRender extends ListRenderer<HeroVo> {
  static override readonly skin = JiBanRoleRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    const state = BanquetData.instance.getBanquetHeroIdNumMap(hero.heroId);
    drawHeroCard(this, hero, state === Invited.attended);
    // Both marks cover seated heroes, today's guests and the current selection alike. Only
    // `attended` also turns the card grey.
    this.fight.visible = this.dim.visible =
      state !== Invited.free || JiBanRolePanel.instance.chosen.has(hero.heroId);
  }
}

export interface JiBanRolePanel extends Parts<typeof JiBanRolePanelSkin> {}

/**
 * The popup where the player selects guests for the free seats. They are invited when the popup is closed with its
 * button.
 */
export class JiBanRolePanel extends Popup {
  static override readonly skin = JiBanRolePanelSkin;

  static get instance(): JiBanRolePanel {
    return only(JiBanRolePanel);
  }

  readonly chosen = new Set<number>();
  private readonly grid = new HeroGrid(this, {
    cell: JiBanRoleRender,
    tap: (hero) => this.choose(hero.heroId),
    last: ({ heroId }) => BanquetData.instance.getBanquetHeroIdNumMap(heroId) === Invited.attended,
  });

  constructor() {
    super();
    this.backBtn.on('tap', this.invite, this);
    sellTries(this.addBtn, INVITATIONS);
    watchTries(this, INVITATIONS, this.showNumbers);
    hear(this, BanquetData.instance, 'yhupdate', this.seated);
  }

  show(): void {
    // Cleared before the grid opens, because its cells read `chosen` while they draw.
    this.chosen.clear();
    this.open();
    this.grid.open();
    this.showNumbers();
    // The next tutorial step points into this popup, so the popup must be open first.
    tutorial.did('banquet.invite');
  }

  /**
   * Removes heroes from the selection who have a seat by now. The reply to an invitation may arrive after the player
   * has selected the same heroes again.
   */
  private seated(): void {
    const { instance } = BanquetData;
    // Deleting the current entry while iterating over a `Set` is well defined, so no copy is
    // needed.
    for (const id of this.chosen)
      if (instance.getBanquetHeroIdNumMap(id) !== Invited.free) this.chosen.delete(id);
    this.grid.refresh();
    this.showNumbers();
  }

  /**
   * Seats in use plus those the selection would fill: 2 guests and 1 chosen hero give 3. A hero in
   * both places would count twice, so `seated` has to prune the selection first.
   */
  private get taken(): number {
    return BanquetData.instance.yhList.filter(({ skinId }) => skinId).length + this.chosen.size;
  }

  private choose(heroId: number): void {
    // A hero who is already chosen skips the checks, so deselecting works even when no seat or
    // invitation is left.
    const why = this.chosen.has(heroId) ? undefined : this.whyNot(heroId);
    if (why) ErrorCode.addCode(why);
    else if (!this.chosen.delete(heroId)) {
      this.chosen.add(heroId);
      tutorial.did('banquet.choose');
    }
    this.grid.refresh();
    this.showNumbers();
  }

  /**
   * Gives the text id of the first reason that applies, or undefined if the hero can be chosen.
   * The hero is not in `chosen` yet, hence `>=`: with 2 invitations and 2 chosen heroes, a third
   * is refused.
   */
  private whyNot(heroId: number): number | undefined {
    const state = BanquetData.instance.getBanquetHeroIdNumMap(heroId);
    if (state === Invited.attended) return Refusal.attended;
    if (state === Invited.seated) return Refusal.seated;
    if (this.chosen.size >= BossData.instance.getWanjNum(INVITATIONS)) return Refusal.noInvitation;
    return this.taken >= SEATS ? Refusal.full : undefined;
  }

  private showNumbers(): void {
    this.num.text = lang(CHOSEN, this.taken, SEATS);
    this.num1.text = `${lang(TODAY)}${triesLeft(INVITATIONS)}`;
  }

  private invite(): void {
    tutorial.did('banquet.invited');
    const heroPids = [...this.chosen];
    // An empty selection sends nothing, but the popup still closes.
    if (heroPids.length > 0) dispatch(new JiBanYhEvent1({ heroPids }));
    this.close();
  }
}
