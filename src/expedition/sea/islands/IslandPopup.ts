import { Wait } from '../../../bag/inventory/BagData';
import { endsFree, speedUp } from '../../../bag/speedUp';
import { everySecond } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import type { Button, Container } from '../../../engine';
import { ask } from '../../../ui/dialogs/ask';
import { Popup } from '../../../ui/popups/Popup';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { HaiYuData } from '../HaiYuData';
import { HaiYuChFEvent2, HaiYuChFEvent3, HaiYuEndEvent, HaiYuEvent, type Place } from '../HaiYuEvents';
import { type Island, IslandState } from '../IslandVo';
import { PLACES } from './skins';

const [AT_ONCE, FOR_NOTHING] = [1008121, 1008157];
const RECALL = 1008134;
/** Tuning value: on how many islands heroes can be under way at the same time. */
const DISPATCHES = 410;
const TOO_MANY = 100317;

/** Whether heroes can set out for another island. If not, a message says why. */
export function mayDispatch(): boolean {
  if (HaiYuData.instance.paiqianNum < tuning(DISPATCHES)) return true;
  ErrorCode.addCode(TOO_MANY);
  return false;
}

/**
 * The common part of the popups for islands. Their buttons call the heroes back early, or end the exploration at
 * once.
 */
export abstract class IslandPopup extends Popup {
  protected readonly sea = HaiYuData.instance;
  /** The island in the popup. */
  protected abstract readonly island: Island | undefined;

  /** Connects the two buttons that are there while heroes are under way. */
  protected hearWaiting(recall: Button, finish: Button): void {
    recall.on('tap', () => ask(lang(RECALL), { ok: () => dispatch(new HaiYuChFEvent2(this.request)) }));
    finish.on('tap', this.finish, this);
    everySecond(this, () => {
      const left = (this.island?.endTime ?? 0) - serverNow();
      finish.label = lang(endsFree(left) ? FOR_NOTHING : AT_ONCE);
    });
  }

  private get request(): Place {
    return { pointId: this.island?.posID ?? 0 };
  }

  private finish(): void {
    const left = (this.island?.endTime ?? 0) - serverNow();
    if (left > 0)
      speedUp(
        Wait.voyage,
        [left],
        () => dispatch(new HaiYuChFEvent3(this.request)),
        () => this.close(),
      );
  }

  /** Centres a row with this many places. */
  protected centrePlaces(slots: Container, count: number): void {
    slots.x = (640 - count * (PLACES.place + PLACES.gap) + PLACES.gap) / 2;
  }

  override back(): void {
    const { island } = this;
    this.close();
    if (island?.taskType === IslandState.idle) dispatch(new HaiYuEndEvent({ pointId: island.posID }));
    dispatch(new HaiYuEvent());
  }
}
