import { BagData } from '../../bag/inventory/BagData';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { SECOND } from '../../core/time/units';
import { after, cancel, clock } from '../../engine';
import { ask } from '../../ui/dialogs/ask';
import { showWaysTo } from '../../ui/holdings';
import { RoleUpEvent } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import { lessonOf, mustBreakThrough } from '../levelDots';
import { RoleData } from '../RoleData';
import { UpDefinition } from '../UpDefinition';

const LORD_LEVEL = 100266;
const NO_BOOKS = 1358;
const GO_ON = 1001187;

const PAUSE = 200;
/** Books a time, for each second that the finger has been there; it gets no faster after the last of them. */
const STEP = 6;
const FASTEST = 6;

/**
 * A book under the player's finger. The hero reads one at once and then more and more, until the finger leaves it.
 * Before a level at which he can rise no further the player is asked.
 */
export class Feeding {
  private heroId = 0;
  private book = 0;
  private since = 0;
  private next = 0;

  /** `stopped` hears when nothing is fed any more. */
  constructor(private readonly stopped: () => void) {}

  begin(hero: HeroVo, book: number): void {
    cancel(this.next);
    this.next = 0;
    Object.assign(this, { heroId: hero.id, book, since: clock.now });
    this.feed(1);
  }

  /** The hero has read, so he reads on. After a refusal he does not. */
  goOn(): void {
    if (this.book && !this.next) this.next = after(PAUSE, this.feedMore, this);
  }

  stop(): void {
    cancel(this.next);
    this.next = 0;
    if (!this.book) return;
    this.book = 0;
    this.stopped();
  }

  private feedMore(): void {
    this.next = 0;
    const seconds = Math.floor((clock.now - this.since) / SECOND);
    this.feed(STEP * Math.min(Math.max(seconds, 1), FASTEST));
  }

  private feed(most: number): void {
    const hero = RoleData.instance.getHero(this.heroId);
    const { book } = this;
    const held = BagData.instance.itemList.find(({ itemId }) => itemId === book);
    if (!hero || mustBreakThrough(hero) || isLast(hero)) this.stop();
    else if (hero.level >= RoleData.instance.level) {
      this.stop();
      panel('ErrorCode')?.addCode(LORD_LEVEL);
    } else if (!held) {
      this.stop();
      panel('ErrorCode')?.addCode(NO_BOOKS);
      showWaysTo(ItemDefinition.instance.row(book));
    } else {
      const count = Math.min(most, held.num);
      const lesson = new RoleUpEvent({ heroPid: hero.id, itemPid: Number(held.id), num: count });
      const give = () => dispatch(lesson);
      if (!reachesLimit(hero, count * lessonOf(book))) {
        give();
        return;
      }
      // The finger leaves the book for the answer.
      this.stop();
      ask(lang(GO_ON), { ok: give });
    }
  }
}

const isLast = ({ level, quality }: HeroVo) => UpDefinition.instance.row(level, quality).max_level === 1;

/** The lesson brings the hero to a level at which he has to stop for now. */
function reachesLimit({ level, quality, heroExp }: HeroVo, lesson: number): boolean {
  if (heroExp + lesson < UpDefinition.instance.row(level, quality).exp) return false;
  const next = level + 1;
  return next === RoleData.instance.level || UpDefinition.instance.row(next, quality).evolve === 1;
}
