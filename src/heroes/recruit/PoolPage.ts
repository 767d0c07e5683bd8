/*
 * Fills one page for whichever pool is passed to `show`, and starts draws of one or ten from it.
 * The wish pool shows up to four heroes and the chosen wish; other pools show one large portrait
 * and a countdown. The page keeps only the current pool, and everything else is read again on each
 * `show`.
 */
import { ActivityData } from '../../activity/ActivityData';
import { withPanel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { Component, type Parts } from '../../engine';
import { countdown, eventTime } from '../../ui/countdown';
import { draw } from './drawing';
import { PoolPageSkin } from './pageSkins';
import { patience } from './patience';
import { RecruitData, WISHES } from './RecruitData';
import { RecruitBoxDefinition, type RecruitVo } from './RecruitDefinition';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Lets the player choose a wished hero. */
    RecruitXzPanel: { show(): void };
  }
}

export interface PoolPage extends Parts<typeof PoolPageSkin> {}

/** The page of a pool whose heroes join at once, drawn singly or ten at a time. */
export class PoolPage extends Component {
  static override readonly skin = PoolPageSkin;

  private pool: RecruitVo | undefined;

  constructor() {
    super();
    this.touchThrough = true;
    // The pool is read at the moment of the tap, so switching pools needs no new listeners, and a
    // tap before the first `show` does nothing.
    this.one.btn.on('tap', () => this.pool && draw(this.pool, 1));
    this.ten.btn.on('tap', () => this.pool && draw(this.pool, 10));
    this.wish.touchChildren = false;
    this.wish.on('tap', () => withPanel('RecruitXzPanel', (panel) => panel.show()));
  }

  show(pool: RecruitVo): void {
    this.pool = pool;
    const id = pool.shop_hall_id;
    const { actList } = ActivityData.instance;
    const heroes = RecruitBoxDefinition.instance
      .getAllVo(id)
      .map(({ hero_id }) => UnitDefinition.instance.getHero(hero_id));
    this.group1.visible = id === WISHES;
    this.group0.visible = id !== WISHES && heroes.length > 0;
    if (id === WISHES) {
      // Places beyond the end of the list get undefined, which removes a hero left from an earlier
      // call.
      [this.hero0, this.hero1, this.hero2, this.hero3].forEach((place, i) => {
        place.data = heroes[i];
      });
      // A missing id becomes NaN and an unset one 0; both leave the wish place empty.
      const wish = Number(actList[WISHES]?.paramMap?.heroid);
      this.wish.data = wish ? UnitDefinition.instance.getHero(wish) : undefined;
    } else {
      // The last entry of the pool is the one featured.
      const hero = heroes[heroes.length - 1];
      this.rolePic.show(hero && `${hero.pic}_l`);
      if (hero) this.heading.show(hero);
    }
    this.remaining.visible = id !== WISHES;
    countdown(this.time, ActivityData.instance.endOf(id), {
      ...eventTime,
      before: 1002901,
    });
    this.note6.runs = patience(RecruitData.instance.num1[id]);
    // Must follow the line above, because it reads the text that those runs produce.
    this.noteBg.visible = this.note6.text !== '';
    this.one.show('one', pool, 1);
    this.ten.show('ten', pool, 10);
  }
}
