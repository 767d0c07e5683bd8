/*
 * Pairs each recruiting event with a server command and stores the replies. When a reply arrives,
 * the command's `done` gets it together with the event, whose data tells which pool or seat was
 * meant. The results go into the shared `RecruitData`, and its counters rise afterwards to make
 * the screens redraw, so new data has to be written before `update` goes up. Except when a wish is
 * saved, an empty reply changes nothing.
 */
import { ActivityData } from '../../activity/ActivityData';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel, withPanel } from '../../core/panels';
import { HongDianData } from '../../mainscreen/HongDianData';
import { type Cards, RecruitData, SEATS, TAVERN, WISHES } from './RecruitData';
import {
  RecruitAllEvent,
  RecruitChjEvent,
  RecruitEndAllEvent,
  RecruitEndEvent,
  RecruitEvent,
  RecruitEvent1,
  RecruitLingjEvent,
} from './RecruitEvents';

const WISH_SAVED = 100324;

interface Reply {
  card?: Cards;
  /** How many draws it takes until a top hero is certain: `up` in the pool of the request, `ssr` in the tavern. */
  up: number;
  ssr: number;
}

interface Drawn extends Reply {
  heroIds?: number[];
  /** For the pool of wishes: whether it is still open. */
  status?: number | boolean;
}

const reveal = (heroIds: number[], pool?: number) =>
  withPanel('RecruitGetPanel', (panel) => panel.show(heroIds, pool));

/** Stores the tavern's guests and the counters. */
function takeIn({ card, up, ssr }: Reply, pool: number): void {
  const data = RecruitData.instance;
  data.num1[pool] = up;
  data.num2 = ssr;
  // `setCards` ignores undefined, so a reply without `card` leaves the guests as they are.
  // Commands for which a missing `card` means an empty tavern put `{}` in its place.
  data.setCards(card);
}

/** Updates the screens and the red dots. */
function changed(): void {
  HongDianData.instance.update++;
  RecruitData.instance.update++;
}

class RecruitCommand extends ServerQuery<RecruitEvent, Reply | undefined> {
  command = RmList.RECRUITCHAX;

  done(reply: Reply | undefined, { data }: RecruitEvent): void {
    if (!reply) return;
    // The server may leave `card` out when the tavern is empty.
    takeIn({ card: {}, ...reply }, data.shopHallId);
    // Has to follow `takeIn`, because it marks the seats that are filled at that moment.
    RecruitData.instance.greet();
    RecruitData.instance.update++;
  }
}

class RecruitChjCommand extends ServerCommand<RecruitChjEvent, Drawn | undefined> {
  command = RmList.RECRUITCHOUJ;
  override readonly shows = 'RecruitGetPanel';
  override readonly goesOut = 'alone';

  done(reply: Drawn | undefined, { data: { shopHallId: id } }: RecruitChjEvent): void {
    if (!reply) return;
    const data = RecruitData.instance;
    // A draw in the tavern seats a guest and reveals nobody. `greet` is not called here, so a
    // newly filled seat is not marked as seen.
    if (id === TAVERN) {
      data.num2 = reply.ssr;
      data.setCards(reply.card);
    } else if (Array.isArray(reply.heroIds)) {
      data.num1[id] = reply.up;
      const hasEnded = id === WISHES && !reply.status;
      if (hasEnded) {
        // Removed before the counter rises, so that a redraw no longer finds the pool in
        // `RecruitData.pools`.
        delete ActivityData.instance.actList[WISHES];
        data.deleteUpdate++;
      }
      // Without a pool id the reveal offers no ten further draws, which make no sense once the
      // pool has ended.
      reveal(reply.heroIds, hasEnded ? undefined : id);
    }
    changed();
  }
}

class RecruitLingjCommand extends ServerCommand<RecruitLingjEvent, (Reply & { heroId: number }) | undefined> {
  command = RmList.RECRUITLINGQ;
  override readonly shows = 'RecruitGetPanel';

  done(reply: (Reply & { heroId: number }) | undefined, { data }: RecruitLingjEvent): void {
    if (!reply) return;
    // The server may leave `card` out when the tavern is empty.
    takeIn({ card: {}, ...reply }, data.shopHallId);
    RecruitData.instance.greet();
    reveal([reply.heroId]);
    changed();
  }
}

/** Shows an effect on the seats whose guests are now ready. */
function hurried(seats: number[]): void {
  const data = RecruitData.instance;
  data.numlist1 = seats;
  // The seats are already in `numlist1` when the counter rises; an empty list starts no effect.
  if (seats.length > 0) data.effupdate++;
}

class RecruitEndCommand extends ServerCommand<RecruitEndEvent, Reply | undefined> {
  command = RmList.RECRUITEND;

  done(reply: Reply | undefined, { data }: RecruitEndEvent): void {
    if (!reply) return;
    hurried([data.type]);
    takeIn(reply, data.shopHallId);
    changed();
  }
}

class RecruitEndAllCommand extends ServerCommand<RecruitEndAllEvent, Reply | undefined> {
  command = RmList.RECRUITENDALL;

  done(reply: Reply | undefined, { data }: RecruitEndAllEvent): void {
    if (!reply) return;
    const { timelist } = RecruitData.instance;
    // Has to run before `takeIn`, which replaces the end times; afterwards the hurried guests
    // could not be told from those who were ready before. With 0, 5000, -20 and 90000 ms left,
    // seats 2 and 4 get the effect.
    hurried(SEATS.filter((seat) => timelist[seat - 1]! > 0));
    takeIn(reply, data.shopHallId);
    changed();
  }
}

class RecruitAllCommand extends ServerCommand<MvcEvent, Reply | undefined> {
  command = RmList.RECRUITALL;

  done(reply: Reply | undefined): void {
    if (!reply) return;
    // The event carries no pool id, so the tavern's own is used.
    takeIn(reply, TAVERN);
    RecruitData.instance.update++;
  }
}

class RecruitCommand1 extends ServerCommand<RecruitEvent1> {
  command = RmList.RECRUIT_BAOCUN;

  done(_reply: unknown, { data }: RecruitEvent1): void {
    panel('ErrorCode')?.addCode(WISH_SAVED);
    const pool = ActivityData.instance.actList[WISHES];
    // The wish is copied from the request, not from the reply, and only if the pool is still in
    // the list.
    if (pool) pool.paramMap = { ...data };
    RecruitData.instance.update++;
  }
}

/** Sends the requests of the tavern and the recruiting pools. */
export class RecruitController extends FrontController {
  constructor() {
    super(Constants.UI_ID_RECRUIT);
    this.addCommand(RecruitEvent, RecruitCommand);
    this.addCommand(RecruitChjEvent, RecruitChjCommand);
    this.addCommand(RecruitLingjEvent, RecruitLingjCommand);
    this.addCommand(RecruitEndEvent, RecruitEndCommand);
    this.addCommand(RecruitEndAllEvent, RecruitEndAllCommand);
    this.addCommand(RecruitAllEvent, RecruitAllCommand);
    this.addCommand(RecruitEvent1, RecruitCommand1);
  }
}
