import { TowerData } from '../../challenge/tower/TowerData';
import { later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { after, Collection, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData, GuideHook } from '../../mainscreen/guide/GuideData';
import { GuideDefinition, type GuideVo } from '../../mainscreen/guide/GuideDefinition';
import { GuideEvent } from '../../mainscreen/guide/GuideEvents';
import { MovieClip } from '../anim/MovieClip';
import { countdown } from '../countdown';
import { GuideManager } from '../managers/GuideManager';
import { onTop } from '../managers/onTop';
import { FunRender } from '../popups/FunRender';
import { isReadingAbove, Popup, when } from '../popups/Popup';
import { onRecordTap } from '../records';
import { FunOpenPanel1Skin, FunRender1Skin } from './skins';

const COUNTDOWN = 5000;
const TO_SEE = 600;
const MOST_IN_A_ROW = 4;

export enum OpenNotice {
  /** All functions that have opened without a tutorial. */
  list = 1,
  /** One function, followed by its tutorial. */
  guided = 2,
}

export interface FunRender1 extends Parts<typeof FunRender1Skin> {}

/** A function that has just opened. */
export class FunRender1 extends FunRender {
  static override readonly skin = FunRender1Skin;
}

export interface FunOpenPanel1 extends Parts<typeof FunOpenPanel1Skin> {}

/** Tells the player which functions have opened, and leads there. */
export class FunOpenPanel1 extends Popup {
  static override readonly skin = FunOpenPanel1Skin;

  static get instance(): FunOpenPanel1 {
    return only(FunOpenPanel1);
  }

  override readonly above = true;
  type = OpenNotice.list;
  /** First step of the tutorial that follows. */
  avo: GuideVo | undefined;
  private readonly eft = new MovieClip('xingongneng');

  constructor() {
    super();
    this.eft.touchEnabled = false;
    this.eft.x = 320;
    this.eft.y = 686;
    this.group.addChildAt(this.eft, 0);
    this.list.cellClass = FunRender1;
    this.btn0.visible = false;
    this.btn1.on('tap', this.end, this);
    onRecordTap(this.list, this.choose, this);
  }

  /**
   * Shows the functions that have opened. With `guided` it shows the next one with a tutorial, or nothing if none is
   * left.
   */
  show(type: OpenNotice): void {
    const guide = GuideData.instance;
    const next = type === OpenNotice.guided ? nextGuided() : undefined;
    if (type === OpenNotice.guided && !next) return;
    const functions = next ? [next.opened] : guide.funList1.splice(0);
    guide.fristBol = false;
    TowerData.instance.chxuZhd = false;
    RoleData.instance.autoFight = false;
    const tell = () => this.tell(type, functions, next?.step);
    if (functions.length === 0) this.close();
    else if (this.isOpen) tell();
    // The player first reads what is open already, such as the news of a new level.
    else when(() => !isReadingAbove(), tell);
  }

  private tell(type: OpenNotice, functions: FunVo[], step: GuideVo | undefined): void {
    this.type = type;
    this.avo = step;
    this.btn1.label = lang(step ? 1001059 : 1001061);
    this.list.touchChildren = !step;
    this.showAll(functions);
    const end = step ? serverNow() + COUNTDOWN : 0;
    countdown(this.cdLb, end, { seconds: true, onEnd: () => this.end() });
    this.eft.gotoAndPlay('daiji', 0, 1);
    this.open();
  }

  /** Runs after a tutorial. The next function follows as soon as the player has seen what the last step has brought. */
  showNext(): void {
    const isFree = () => !(onTop() instanceof Popup);
    after(TO_SEE, () => when(isFree, () => this.showGuided()));
  }

  private showAll(functions: FunVo[]): void {
    const { list, bar, btn1, cdLb } = this;
    const columns = Math.min(functions.length, MOST_IN_A_ROW);
    list.layout = { type: 'tile', columns, gapX: columns === 2 ? 40 : 20, gapY: 10 };
    list.collection = new Collection(functions);
    bar.height = list.height + 36;
    btn1.y = bar.y + bar.height + 24;
    cdLb.y = btn1.y + 14;
  }

  private end(): void {
    const step = this.avo;
    if (this.type === OpenNotice.guided && step) {
      GuideManager.show(step.guide);
      GuideData.instance.isGuideStart(step.group, 1, GuideHook.start);
      this.close();
    } else if (this.type === OpenNotice.list && GuideData.instance.funList.length > 0) this.showGuided();
    else this.close();
  }

  private showGuided(): void {
    GuideData.instance.fristBol = true;
    this.show(OpenNotice.guided);
  }

  /** A tap beside the buttons does not close it, because the player has to choose. */
  protected override onTap(): void {}

  /** The phone's back button does the same as the button, because these functions are shown only once. */
  override back(): void {
    this.end();
  }

  private choose({ guide }: FunVo): void {
    if (!GuideManager.leads(guide) || this.type !== OpenNotice.list) return;
    GuideManager.show(guide);
    if (GuideData.instance.funList.length > 0) later(this, 300, this.showGuided);
    else this.close();
  }
}

/** Takes the next function whose tutorial is still to come, and the first step of that tutorial. */
function nextGuided(): { opened: FunVo; step: GuideVo } | undefined {
  const guide = GuideData.instance;
  for (let opened = guide.funList.shift(); opened; opened = guide.funList.shift()) {
    const step = GuideDefinition.instance.getVo(opened.id);
    if (step && !guide.isGuideStepComplete(step.group, step.step)) {
      if (guide.fristBol) dispatch(new GuideEvent(step.group, step.step));
      return { opened, step };
    }
    guide.fristBol = true;
  }
  guide.fristBol = true;
  return undefined;
}
