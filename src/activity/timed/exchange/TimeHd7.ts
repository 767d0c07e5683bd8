/*
 * Hangs the prizes on the tree and sends wishes for one or five tokens. A tap goes through `wish`,
 * which checks the lock and the tokens, plays the animation and dispatches the event after the
 * shake. `isWishing` is the lock both buttons share; it is lifted by `timeHd7update` or when the
 * page is created again. The token counts follow the role data and are not changed here.
 */
import { hear, later, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { panel } from '../../../core/panels';
import { tuningText } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { thingsOf } from '../../../ui/cells/things';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { TimeHd7Event } from '../../ActivityEvents';
import { followEvent } from '../../offers/face';
import type { EventRow } from '../../offers/kinds';
import { TimeHdData } from '../../TimeHdData';
import { TimeHd7Skin } from './skins';

/** Tuning value: the prizes on the tree. */
const PRIZES = 204;
const WISH = 1006332;
const TOO_FEW = 100222;
/** How long the tree shakes before the wish is sent, in ms. */
const SHAKE = 700;
const SCALE = 0.68;
/** Positions of the prizes on the tree. */
const PLACES = [
  [290, 392],
  [196, 430],
  [384, 430],
  [104, 500],
  [290, 476],
  [476, 500],
  [196, 540],
  [384, 540],
  [466, 592],
  [110, 592],
] as const;

export interface TimeHd7 extends Parts<typeof TimeHd7Skin> {}

/** The wishing tree: each wish costs a token and brings a random prize. */
export class TimeHd7 extends UIComponent {
  static override readonly skin = TimeHd7Skin;

  /**
   * True from an accepted tap until the reply. Without it a second tap during the shake would send
   * another wish, as the tokens are not yet taken.
   */
  private isWishing = false;

  constructor(private readonly event: EventRow) {
    super();
    this.btn.label = lang(WISH, 1);
    this.allBtn.label = lang(WISH, 5);
  }

  protected override childrenCreated(): void {
    this.hangPrizes();
    this.btn.on('tap', () => this.wish(1));
    this.allBtn.on('tap', () => this.wish(5));
    hear(this, TimeHdData.instance, 'timeHd7update', () => {
      this.isWishing = false;
    });
    followEvent(this, this.event, [this.btn, this.allBtn]);
    watch(this, RoleData.instance, 'hd_xuyuan', (tokens) => {
      this.count.text = AutoUtil.getCountStr(tokens, 1);
      this.count0.text = AutoUtil.getCountStr(tokens, 5);
    });
  }

  override create(): void {
    this.isWishing = false;
  }

  private hangPrizes(): void {
    const prizes = thingsOf(tuningText(PRIZES));
    // Prizes beyond the ten places are left out, and with fewer prizes the last places stay empty.
    // The slice also keeps `i` within PLACES, which the `!` below relies on.
    prizes.slice(0, PLACES.length).forEach((prize, i) => {
      const [x, y] = PLACES[i]!;
      const cell = Object.assign(new BossRWRender(), { x, y, scaleX: SCALE, scaleY: SCALE, data: prize });
      cell.on('tap', () => ShowRewardPanel.instance.show(prize));
      this.addChild(cell);
    });
  }

  private wish(times: number): void {
    if (this.isWishing) return;
    // Checked before the lock is set: with 4 tokens a wish for 5 only shows the message, and the
    // player can go on to wish once.
    if (RoleData.instance.hd_xuyuan < times) {
      panel('ErrorCode')?.addCode(TOO_FEW);
      return;
    }
    this.isWishing = true;
    this.mc.play('gongji');
    later(this, SHAKE, () => dispatch(new TimeHd7Event(times)));
  }
}
