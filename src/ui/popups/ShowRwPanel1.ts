import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { BossRWRender, showRwRender } from '../cells/BossRWRender';
import { thingsOf } from '../cells/things';
import { showRewards } from '../rewards';
import { SoundManager } from '../sound/SoundManager';
import { Popup } from './Popup';
import { ShowRwPanel1Skin } from './skins';

const COLUMNS = 4;
/** The panel for one row of cells, two, three, and for more, which scroll. */
const SIZES = [
  { panelY: 0, ground: 171, frame: 476, list: 123, button: 627 },
  { panelY: -36, ground: 304, frame: 609, list: 256, button: 760 },
  { panelY: -90, ground: 437, frame: 742, list: 389, button: 893 },
  { panelY: -131, ground: 512, frame: 817, list: 449, button: 968 },
] as const;
/** Height of the line under the title. */
const SUBTITLE = 20;

export interface ShowRwPanel1 extends Parts<typeof ShowRwPanel1Skin> {}

/** Rewards in a grid: what was won, or what a chest holds. */
export class ShowRwPanel1 extends Popup {
  static override readonly skin = ShowRwPanel1Skin;

  static get instance(): ShowRwPanel1 {
    return only(ShowRwPanel1);
  }

  override readonly above = true;
  /** Runs once, when the player closes the popup. */
  callBack: (() => void) | undefined;

  constructor() {
    super();
    for (const part of [this.btn1, this.bg]) part.on('tap', this.close, this);
  }

  show(
    rewards: string | undefined,
    title = '',
    subtitle = '',
    multiplier = 1,
    sound = true,
    rewardCells = false,
  ): void {
    if (!rewards) return;
    this.title.text = title || lang(1001538);
    this.lb0.text = subtitle;
    const things = thingsOf(rewards, multiplier);
    this.fit(things.length, subtitle ? 0 : SUBTITLE);
    showRewards(this.list, things, rewardCells ? BossRWRender : showRwRender);
    this.bar.scrollV = 0;
    this.open();
    if (sound) SoundManager.instance.play('drop_mp3');
  }

  private fit(count: number, saved: number): void {
    const rows = Math.max(1, Math.min(Math.ceil(count / COLUMNS), SIZES.length));
    const size = SIZES[rows - 1] ?? SIZES[0];
    this.group.y = size.panelY + saved / 2;
    this.img.y = 412 - saved;
    this.img.height = size.ground;
    this.bg.height = size.frame - saved;
    this.bar.y = 443 - saved;
    this.bar.height = size.list;
    this.btn1.y = size.button - saved;
  }

  override close(): void {
    super.close();
    const { callBack } = this;
    this.callBack = undefined;
    callBack?.();
    // Goes on with the tutorial of the chests if it waits for this.
    if (FunVo.isFunPoint(Fun.campaignChests)) tutorial.did('chestRewards.close');
  }
}
