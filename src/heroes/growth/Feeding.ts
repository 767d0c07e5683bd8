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
/** The number of books fed at a time grows by `STEP` with each second, for the first `FASTEST` seconds. */
const STEP = 6;
const FASTEST = 6;

/**
 * Feeds books to a hero while the player holds a finger on them: first one, then more and more. It stops and asks the
 * player before a level at which the hero can rise no further for now.
 */
export class Feeding {
  private heroId = 0;
  private book = 0;
  private since = 0;
  private next = 0;

  /** `stopped` is called when the feeding ends. */
  constructor(private readonly stopped: () => void) {}

  begin(hero: HeroVo, book: number): void {
    cancel(this.next);
    this.next = 0;
    Object.assign(this, { heroId: hero.id, book, since: clock.now });
    this.feed(1);
  }

  /** Call this after each good reply: it feeds the next books. After a refusal nothing more is fed. */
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
      // The player has to lift the finger to tap a button of the question, so the feeding ends here.
      this.stop();
      ask(lang(GO_ON), { ok: give });
    }
  }
}

const isLast = ({ level, quality }: HeroVo) => UpDefinition.instance.row(level, quality).max_level === 1;

/** Whether these books would take the hero to a level at which it has to stop for now. */
function reachesLimit({ level, quality, heroExp }: HeroVo, lesson: number): boolean {
  if (heroExp + lesson < UpDefinition.instance.row(level, quality).exp) return false;
  const next = level + 1;
  return next === RoleData.instance.level || UpDefinition.instance.row(next, quality).evolve === 1;
}
