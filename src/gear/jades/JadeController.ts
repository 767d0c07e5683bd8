/*
 * Sends the jade requests and brings the replies into JadeData. Each command writes the records
 * first and raises the counters afterwards, so that whoever hears a counter finds the new data.
 * Wearing, feeding and gaining stars each have an effect counter of their own and also call
 * `changed`; locking raises only `suoChange`.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { JadeData } from './JadeData';
import {
  Gem1231Event,
  Gem1232Event,
  Gem1233Event,
  Gem1234Event,
  Gem1235Event,
  type JadeEntry,
} from './JadeEvents';

const store = () => JadeData.instance;

/** Tells screens and red dots that jades have changed. */
function changed(): void {
  // The numbers themselves mean nothing; raising them is the signal.
  store().noteUpdate++;
  HongDianData.instance.update++;
}

/** The server sends either a list, or a record with the jades by id. */
type Jades = Readonly<Record<string, JadeEntry>>;

/**
 * Base of the requests that put jades on or take them off. The reply contains the moved jades, whose places then
 * flash.
 */
abstract class WearCommand<E extends Gem1231Event | Gem1232Event> extends ServerCommand<
  E,
  Jades | undefined
> {
  done(reply: Jades | undefined, { data }: E): void {
    const jades = Object.values(reply ?? {});
    // Looked up before the reply is stored, so a jade that the store did not know yet does not
    // flash. For such an id, `?? []` adds nothing to the list.
    const moved = jades.flatMap(({ id }) => store().getJade(Number(id)) ?? []);
    store().updateJadeInfos(jades);
    store().effupdate3++;
    changed();
    for (const { jadeVo } of moved) RoleData.instance.flash(data.heroPid, jadeVo.type);
  }
}

class Gem1231Command extends WearCommand<Gem1231Event> {
  command = RmList.GEM_1231;
}

class Gem1232Command extends WearCommand<Gem1232Event> {
  command = RmList.GEM_1232;
}

class Gem1233Command extends ServerCommand<Gem1233Event, JadeEntry> {
  command = RmList.GEM_1233;

  done(jade: JadeEntry, { data, left }: Gem1233Event): void {
    store().updateJadeInfos([jade]);
    // The reply holds just the jade that was fed, so the used ones come from the request. The list
    // is missing if no jades were fed.
    store().remove(data.swallowPids.jade ?? []);
    // Set before the counter, so that the feeding effect finds the new remainder.
    store().leftExp = left;
    store().effupdate1++;
    changed();
  }
}

class Gem1234Command extends ServerCommand<Gem1234Event, JadeEntry> {
  command = RmList.GEM_1234;
  override readonly shows = 'JadeStarUpPanel';

  done(jade: JadeEntry, { data }: Gem1234Event): void {
    store().updateJadeInfos([jade]);
    store().remove(data.swallowPids);
    store().effupdate2++;
    changed();
  }

  override opens(_jade: JadeEntry, { data }: Gem1234Event): void {
    // The panel needs the store's full record, not the entry from the reply, and stays closed if
    // the jade is not there.
    const starred = store().getJade(data.jadePid);
    if (starred) withPanel('JadeStarUpPanel', (panel) => panel.show(starred));
  }
}

class Gem1235Command extends ServerCommand<Gem1235Event> {
  command = RmList.GEM_1235;

  done(_reply: unknown, { data }: Gem1235Event): void {
    // The reply is not used: the state that was asked for becomes the jade's state.
    store().getJadeSuo(data.jadePid, data.lockState);
    store().suoChange++;
  }
}

/** Sends the requests for jades. */
export class JadeController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHENBING);
    this.addCommand(Gem1231Event, Gem1231Command);
    this.addCommand(Gem1232Event, Gem1232Command);
    this.addCommand(Gem1233Event, Gem1233Command);
    this.addCommand(Gem1234Event, Gem1234Command);
    this.addCommand(Gem1235Event, Gem1235Command);
  }
}
