import { Component, type Parts, stopTweens, tween } from '../../engine';
import { Common } from '../Common';
import { everySecond, hear } from '../mvc/life';
import { isOpen } from '../tables/dataFiles';
import { lang } from '../text/lang';
import { only } from '../util/only';
import { Channel } from './Channel';
import { LoadingClip } from './LoadingClip';
import { LoadingData } from './LoadingData';
import { isDacePfWidth, page } from './page';
import { LoadingComponentSkin } from './skins';

/** What the loading screen shows. */
export enum LoadingState {
  /** The picture with the bar, while the game starts. */
  start = 0,
  /** A spinner over the screen that is about to open. */
  screen = 1,
  /** A spinner while the client connects and logs in. */
  login = 2,
}

const WIDTH = 640;
const FIRST_TIP = 2000000;
const TIPS = 11;
const SECONDS_A_TIP = 3;
/** ms until the spinner shows. It would only flicker before a screen that opens sooner. */
const PATIENCE = 300;
const FADE_IN = 150;
/** How much of the picture a low screen cuts off. */
const LOW = { top: 60, bottom: 116 };

function firstNote(): string {
  if (page.language === 'zh-TW') return '如果你是第一次加載，文件可能較大，請耐心等候！';
  if (Channel.is_YN) return 'Dung lượng tải lần đầu khá lớn, vui lòng đợi!';
  if (Channel.is_jp) return '初めてのデータ読み込みに時間が少々掛かります。しばらくお待ちください！';
  return '如果你是第一次加载，文件可能较大，请耐心等候！';
}

export interface LoadingComponent extends Parts<typeof LoadingComponentSkin> {}

/** The loading screen: the first thing that a player sees, and later the spinner over slow steps. */
export class LoadingComponent extends Component {
  static override readonly skin = LoadingComponentSkin;

  static get instance(): LoadingComponent {
    return only(LoadingComponent);
  }

  /** The folder of all resources. */
  static resourceSrc = '';

  /** Address of the picture that shows while the game starts. */
  static get picture(): string {
    return `${LoadingComponent.resourceSrc}assets/0img/load/bg1.jpg`;
  }

  /** Set it before `show`. */
  state: LoadingState = LoadingState.start;
  private count = 0;
  /** Moves with the front of the bar. */
  private readonly eft = new LoadingClip('zhuanqiu');
  private readonly loadMc = new LoadingClip('loadMc');

  constructor() {
    super();
    this.touchEnabled = false;
    if (isDacePfWidth()) this.moveIn();
    this.addChild(this.eft).y = this.barMask.y + this.barMask.height / 2;
  }

  protected override childrenCreated(): void {
    this.note.text = firstNote();
    this.age.visible = Channel.is_YN;
    this.button.on('tap', () => Channel.startFun('loginPf'));
    hear(this, LoadingData.getInstance(), 'update', this.progressed);
    everySecond(this, this.nextTip);
  }

  /** Moves the picture up on a low screen, and keeps what stands at its edges in sight. */
  private moveIn(): void {
    this.y = -LOW.top;
    this.age.y += LOW.top;
    for (const part of [this.barbg0, this.barMask, this.bar, this.note, this.note0]) part.y -= LOW.bottom;
  }

  show(): void {
    const starting = this.state === LoadingState.start;
    if (Channel.is_sh && starting) return;
    const fresh = !this.parent;
    Common.stage.addChild(this);
    if (fresh || this.state !== LoadingState.screen) this.appear();

    const ownLogin = Channel.VERSION(Channel.PF_SORREL1, Channel.PF_SORREL4);
    this.button.visible = ownLogin && starting;
    if (starting) this.removeChild(this.loadMc);
    else this.addChild(this.loadMc);
    this.loadMc.x = Common.stageWidth / 2;
    this.loadMc.y = Common.stageHeight / 2;
    for (const part of [this.eft, this.bar, this.barbg, this.barbg0, this.note]) part.visible = starting;
    this.barbg.source = LoadingComponent.picture;
    const [opening, entering] = [Common.config.getConfig('lan9'), Common.config.getConfig('lan10')];
    this.note0.visible = starting && !!opening;
    this.note1.visible = !starting;
    if (opening) this.note1.text = this.state === LoadingState.screen ? opening : (entering ?? '');

    // While the loading screen stays up, its bar must not fall back.
    if (fresh) LoadingData.getInstance().progress = 0;
    if (fresh) this.progressed();
    else this.draw();
  }

  private appear(): void {
    const waits = this.state === LoadingState.screen;
    stopTweens(this);
    this.alpha = waits ? 0 : 1;
    if (waits) tween<LoadingComponent>(this).wait(PATIENCE).to({ alpha: 1 }, FADE_IN);
  }

  hide(): void {
    this.detach();
  }

  /** Shows another of the game's tips every three seconds, once the texts are loaded. */
  private nextTip(): void {
    if (isOpen(1) && this.count % SECONDS_A_TIP === 0)
      this.note.text = lang(FIRST_TIP + Math.floor(TIPS * Math.random()));
    this.count++;
  }

  private progressed(): void {
    const data = LoadingData.getInstance();
    data.progress = Math.min(1, data.progress);
    if (data.progress === 0) Channel.startFun('arriveLoadingZeroLog');
    if (data.progress === 1) Channel.startFun('arriveLoadingFinishLog');
    this.draw();
  }

  private draw(): void {
    if (this.state !== LoadingState.start) return;
    const { progress } = LoadingData.getInstance();
    this.moveBar(WIDTH * progress);
    const text = Common.config.getConfig('lan9');
    if (this.note0.visible && text) this.note0.text = `${text} ${Math.floor(100 * progress)}%`;
  }

  /** Moves the bar by one point a millisecond, so that a jump in the progress does not show. */
  private moveBar(width: number): void {
    const { barMask, eft } = this;
    const ms = width === 0 ? 0 : width - barMask.width;
    stopTweens(barMask);
    tween(barMask).to({ width }, ms);
    stopTweens(eft);
    tween(eft).to({ x: width + barMask.x }, ms);
  }
}
