import { everyFrame, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { closest, type Parts, type TouchInput } from '../../engine';
import { ask } from '../../ui/dialogs/ask';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { needTry, sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { YtTianxiaGzhPanelSkin } from './postSkins';
import { ATTACKS, defend, storm } from './realmBattles';
import { cityRow, isDefended, isOwn, type Post, YtTianxiaData } from './YtTianxiaData';
import {
  askPosts,
  YtTianxiaChxEvent,
  YtTianxiaCityChxEvent,
  YtTianxiaLikEvent,
  YtTianxiaZhLEvent,
} from './YtTianxiaEvents';
import { isProtected, YtTianxiaGzhRender } from './YtTianxiaGzhRender';

const [SAFE, NO_TRIES] = [2810, 100125];
/** ms until the player sees the city after a battle. */
const ARRIVAL = 600;
const [TRIES, LEAVES_OTHER, UNDEFENDED] = [1009304, 1009352, 1009356];

export interface YtTianxiaGzhPanel extends Parts<typeof YtTianxiaGzhPanelSkin> {}

/** The posts of a city and their holders. The player can take a post, fight for one, or defend their own. */
export class YtTianxiaGzhPanel extends Popup {
  static override readonly skin = YtTianxiaGzhPanelSkin;

  static get instance(): YtTianxiaGzhPanel {
    return only(YtTianxiaGzhPanel);
  }

  private readonly realm = YtTianxiaData.instance;
  private readonly cells = [this.post0, this.post1, this.post2, this.post3, this.post4, this.post5];
  private city = 0;
  private isSeen = false;

  constructor() {
    super();
    // Taps have to reach the window's buttons below.
    this.touchThrough = true;
    this.backBtn.on('tap', this.back, this);
    sellTries(this.buyBtn, ATTACKS);
    watch(this, this.realm, 'update', this.showPosts);
    watchTries(this, ATTACKS, () => {
      this.triesLb.text = lang(TRIES) + triesLeft(ATTACKS);
    });
    everyFrame(this, this.look);
    this.on('removed', () => {
      this.look();
      dispatch(new YtTianxiaCityChxEvent());
    });
  }

  show(city: number): void {
    this.city = city;
    this.isSeen = true;
    this.title.text = cityRow(city).title;
    this.showPosts();
    dispatch(new YtTianxiaChxEvent({ cityId: city }));
    this.open();
  }

  /**
   * Tells the server when the posts come into sight or leave it. Line-ups hide them, and meanwhile the server reports
   * no changes.
   */
  private look(): void {
    const isSeen = this.isInSight;
    if (isSeen === this.isSeen) return;
    this.isSeen = isSeen;
    if (isSeen) askPosts(this.city);
    else dispatch(new YtTianxiaLikEvent({ cityId: this.city }));
  }

  private showPosts(): void {
    const posts = this.realm.postsOf(this.city);
    for (const [i, cell] of this.cells.entries()) {
      cell.visible = !!posts[i];
      cell.data = posts[i];
    }
    this.celebrate(posts[0]);
  }

  /** Celebrates that the player has become the lord of the city. */
  private celebrate(lord: Post | undefined): void {
    if (!this.stage || !this.realm.isZhLChengZh || !lord || !isOwn(lord)) return;
    this.realm.isZhLChengZh = false;
    later(this, ARRIVAL, () => this.eft.flash('jinsheng'));
  }

  /** Other popups close with a tap beside them. This one stays open. */
  protected override onTap({ target }: TouchInput): void {
    const post = closest(target, YtTianxiaGzhRender)?.vo;
    if (post) this.choose(post);
  }

  private choose(post: Post): void {
    const { row, officer } = post;
    if (isOwn(post)) defend(post);
    else if (isProtected(post)) ErrorCode.addCode(SAFE);
    else if (needTry(ATTACKS, NO_TRIES)) {
      const hasOther = this.realm.postsOf(this.city).some(isOwn);
      const act = () => {
        if (isDefended(post)) storm(post);
        else dispatch(new YtTianxiaZhLEvent({ officialId: row.id }));
      };
      if (hasOther) ask(lang(LEAVES_OTHER), { ok: act });
      else if (officer && !isDefended(post)) ask(lang(UNDEFENDED), { ok: act });
      else act();
    }
  }
}
