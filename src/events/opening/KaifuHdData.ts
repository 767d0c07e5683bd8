import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';

/** An event of the server's first days: whether it runs, and whether something of it can be claimed. */
export interface OpeningEvent {
  runs(): boolean;
  waits(): boolean;
}

/** The events of the server's first days. */
export class KaifuHdData extends Data {
  static get instance(): KaifuHdData {
    return only(KaifuHdData);
  }

  /** Each event's page adds itself. */
  readonly events: OpeningEvent[] = [];

  getBolAll(): boolean {
    return this.events.some((event) => event.runs());
  }

  setNoteAll(): boolean {
    return this.events.some((event) => event.runs() && event.waits());
  }
}
