/*
 * Puts the character creation panel on stage and turns the player's choice of figure and name into
 * a request for a new character. Picking a figure also throws a name for it. The start button
 * leads to `make`, either directly or, on one channel, after the host app has checked the name and
 * the answer has come back through `LoginData`. The button then stays disabled until a refusal or
 * a timeout frees it. The scene owns the panel and has to destroy it, which ends its timer and
 * watchers.
 */
import { Main } from '../core/boot/Main';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { BindUtil } from '../core/mvc/BindUtil';
import type { ChangeWatcher } from '../core/mvc/ChangeWatcher';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { AutoUtil } from '../core/util/AutoUtil';
import {
  after,
  Component,
  cancel,
  type Parts,
  resources,
  stopTweens,
  type TouchInput,
  tween,
} from '../engine';
import { FrameMovieClip } from '../ui/anim/FrameMovieClip';
import { MovieClip } from '../ui/anim/MovieClip';
import { Scene } from '../ui/managers/Scene';
import { CheckedText, LoginData } from './LoginData';
import { CreateRoleEvent } from './LoginEvents';
import { NameDefinition } from './NameDefinition';
import { CreateRoleSkin } from './skins';

const PROMPT = 1001305;
const TITLE = 1001307;
const START = 1001308;

const GROUND = 430;
const MIDDLE = 320;
const MOVE = 200;
const ASIDE = 0.4;
const ANSWER_WITHIN = 3000;
/** From a portrait's corner to its middle. */
const GLOW = 54;

/** Where a new player makes his character. */
export class CreateRoleScene extends Scene {
  private panel: CreateRole | undefined;

  override create(): void {
    super.create();
    this.panel = this.addChild(new CreateRole());
    this.panel.show();
    for (const group of ['ui', 'guide']) resources.loadAhead(group);
    if (Main.VERSION(Main.PF_TARN)) Main.startFun('arriveCreateRoleLog');
  }

  override reset(): void {
    this.panel?.destroy();
    this.panel = undefined;
    AutoUtil.removeAll(this);
  }
}

export interface CreateRole extends Parts<typeof CreateRoleSkin> {}

/** Two figures to choose from, and a name that can be thrown anew. */
export class CreateRole extends Component {
  static override readonly skin = CreateRoleSkin;

  /** 0 the man, 1 the woman. */
  roleid = 0;
  private readonly figures = [new MovieClip('juese0'), new MovieClip('juese1')] as const;
  private readonly glow = new FrameMovieClip('hero_refine_mc', undefined, -1);
  private readonly watchers: ChangeWatcher[];
  private waiting = 0;

  constructor() {
    super();
    this.title.text = Common.language.getLanguage(TITLE);
    this.startBtn.label = Common.language.getLanguage(START);
    this.account.text = Common.language.getLanguage(PROMPT);
    Object.assign(this.glow, { scaleX: 1.5, scaleY: 1.5 });
    // Each child goes in at index 1 and pushes the earlier ones up, so the order from below is
    // woman, man, glow.
    for (const child of [this.glow, ...this.figures]) this.addChildAt(child, 1);
    for (const figure of this.figures) Object.assign(figure, { y: GROUND, touchEnabled: false });
    // With 0 ms the figures are placed at once instead of sliding in.
    this.choose(0, 0);
    this.on('tap', this.onTap, this);
    const login = LoginData.instance;
    this.watchers = [
      BindUtil.bindSetter(this.checked, login, 'checkChange', this),
      BindUtil.bindSetter(this.refused, login, 'loginBtnChange', this),
    ];
  }

  /** Throws a name for the chosen figure. */
  show(): void {
    this.account.text = NameDefinition.instance.getRandomName(this.roleid);
  }

  /** The chosen figure steps into the middle and the other one aside. */
  private choose(roleid: number, ms = MOVE): void {
    this.roleid = roleid;
    // Choosing 1 gives edge 0: within 200 ms the woman moves to x 320 at full alpha and the man to
    // x 0 at 0.4. Choosing 0 sends the woman to the right edge of the stage.
    const edge = roleid === 0 ? Common.stageWidth : 0;
    this.figures.forEach((figure, i) => {
      const chosen = i === roleid;
      if (chosen) figure.gotoAndPlay('daiji', 0, 0);
      else figure.stop();
      // After a quick second choice, the earlier tween would still pull the figure to its old
      // place.
      stopTweens(figure);
      const place = { x: chosen ? MIDDLE : edge, alpha: chosen ? 1 : ASIDE };
      if (ms) tween(figure).to(place, ms);
      else Object.assign(figure, place);
    });
    const portrait = roleid === 0 ? this.role0 : this.role1;
    Object.assign(this.glow, { x: portrait.x + GLOW, y: portrait.y + GLOW });
  }

  private onTap({ target }: TouchInput): void {
    if (target === this.randomBtn) this.show();
    else if (target === this.account && this.isPrompt) this.account.text = '';
    else if (target === this.role0 || target === this.role1) {
      this.choose(target === this.role0 ? 0 : 1);
      this.show();
    } else if (target === this.startBtn) this.start();
  }

  /**
   * Compares the text itself, so a name equal to the prompt counts as no name.
   */
  private get isPrompt(): boolean {
    return this.account.text === Common.language.getLanguage(PROMPT);
  }

  private start(): void {
    if (this.isPrompt) return;
    this.account.text = this.account.text.replace(' ', '');
    if (!this.account.text) return;
    if (!Main.VERSION(Main.PF_TARN_PLUME)) {
      this.make();
      return;
    }
    const login = LoginData.instance;
    login.nameText = this.account.text;
    // Has to be set before the host app is asked, because `checked` goes on to `make` only for
    // this kind of text.
    login.txtType = CheckedText.newRole;
    Main.startFun('kpMsgSecCheck', login.nameText);
  }

  /** The host app finds nothing wrong with the name. */
  private checked(): void {
    if (LoginData.instance.txtType === CheckedText.newRole) this.make();
  }

  /** A second tap would ask for a second character; but an answer that is lost must not end the road here. */
  private make(): void {
    this.startBtn.enabled = false;
    // A timer left from an earlier try would free the button too soon for this one.
    cancel(this.waiting);
    this.waiting = after(ANSWER_WITHIN, this.refused, this);
    MvcEventDispatcher.dispatch(Constants.CORE, new CreateRoleEvent(this.account.text, this.roleid));
  }

  /**
   * Serves both the timeout and `loginBtnChange`; whichever comes first cancels the timer and lets
   * the player try again.
   */
  private refused(): void {
    cancel(this.waiting);
    this.startBtn.enabled = true;
  }

  /**
   * Without this the timer or a change in `LoginData` would still call into a panel that is gone.
   */
  destroy(): void {
    cancel(this.waiting);
    for (const watcher of this.watchers) watcher.clear();
    this.off('tap', this.onTap, this);
    AutoUtil.removeAll(this);
  }
}
