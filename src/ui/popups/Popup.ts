import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { wake } from '../../core/mvc/life';
import { keepAsking } from '../../core/net/askAgain';
import { LoginData } from '../../core/net/LoginData';
import { after, Button, type Container, type TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { AutoUtil } from '../AutoUtil';
import { isAwaiting } from '../managers/awaited';
import { PopupBase, ScreenBase } from '../managers/bases';
import { isThere, onTop, type Screen, screenOnTop } from '../managers/onTop';
import { ErrorCodeUnit } from '../text/ErrorCodeUnit';

/** Picture of the cross, see `closeButton`. */
const CROSS = 'btn_json.close';

/**
 * A popup of which there is one. It opens inside the window that shows and goes away with it, and pops in over
 * the first part of its skin, the backdrop. A tap on that or on the cross fades it out, as the phone's back button does.
 */
export abstract class Popup extends PopupBase {
  /** It lies above everything, and stays when windows and scenes change. */
  readonly above: boolean = false;
  /** The player has no time for anything else: notices wait. */
  readonly isUrgent: boolean = false;
  /** Over which it opened. */
  private screen: Screen = '';

  constructor() {
    super();
    this.on('tap', this.onTap, this);
    this.on('removed', () => AutoUtil.remove(this));
  }

  /** What a tap on the popup does, besides what its parts do. */
  protected onTap({ target }: TouchInput): void {
    const isCross = target instanceof Button && target.icon === CROSS;
    if (isCross || target === this.childAt(0)) this.back();
  }

  /** On the screen, and not fading out. */
  get isOpen(): boolean {
    return !!this.stage && this.touchChildren;
  }

  /** Puts the popup on top, also when it is open or fading out. */
  protected open(): void {
    AutoUtil.showTip(this);
    this.putOnTop();
  }

  /** The same for those that come in by themselves, in another way. */
  protected putOnTop(): void {
    // Under a step of the tutorial nobody could reach it.
    const owner = this.above || GuideData.instance.isTrue ? Common.stage : placeOnTop();
    this.screen = screenOnTop();
    owner.addChild(this);
    // It may have been fading out.
    wake(this);
    keepAsking(this);
    // What floats just now stays to be read.
    for (const part of [...owner.children]) if (part instanceof ErrorCodeUnit) owner.addChild(part);
    // A window is pressed together already.
    Object.assign(this, owner.fromStage(0, 0), { scaleY: Common.pressed / owner.scaleY });
  }

  close(): void {
    if (this.isOpen) AutoUtil.desTip(this);
  }

  /** Whether it has to do with the screen below it, and goes with that. */
  protected get hasScreen(): boolean {
    return !this.above;
  }

  /** Whether that has gone. */
  get hasLostScreen(): boolean {
    return this.hasScreen && !isThere(this.screen);
  }

  /** Closes unanswered: its screen has gone, or the player has followed a link. */
  abandon(): void {
    this.close();
  }

  /** The player wants to leave: with the cross, the backdrop or the phone's back button. */
  back(): void {
    this.close();
  }
}

const NEXT_LOOK = 200;
const A_MOMENT = 500;

/** Whether the player has a question or news before him that lie above everything. */
export const isReadingAbove = (): boolean =>
  Common.stage.children.some((part) => part instanceof Popup && part.above && part.isOpen);

/** Runs the function as soon as the time for it has come, at once if it has; never on the login page, or for the next player. */
export function when(isTime: () => boolean, then: () => void, game = LoginData.instance.gamesOver): void {
  if (game !== LoginData.instance.gamesOver) return;
  if (isTime()) then();
  else after(NEXT_LOOK, () => when(isTime, then, game));
}

/** Whether the player stands on the main screen, with nothing before him and nobody who leads him. */
const isAtLeisure = () => screenOnTop() === Constants.SCENE_ID_MAIN && !onTop() && !GuideData.instance.isTrue;

/**
 * For greetings, which interrupt nothing: who has just come back is first told what he has opened. Of several that wait
 * the one with the shorter pause comes first.
 */
export function atLeisure(greet: () => void, pause = A_MOMENT, game = LoginData.instance.gamesOver): void {
  const look = () => (isAtLeisure() ? greet() : atLeisure(greet, pause, game));
  when(isAtLeisure, () => after(pause, look), game);
}

/** For what the player has won while he turned to a battle: he reads it when that is over. */
export const afterBattle = (show: () => void) =>
  when(() => Common.scene.nowSceneId !== Constants.SCENE_ID_WAR, show);

/**
 * For what follows on one screen by itself: runs `then` when the player has closed what came meanwhile. Did that lead him
 * elsewhere, to a window that may still be on its way or into a tutorial, `otherwise` runs.
 */
export function whenBackOn(screen: Screen, then: () => void, otherwise = () => {}): void {
  when(
    () => !isReadingAbove() && !isAwaiting(),
    () => (screenOnTop() === screen && !GuideData.instance.isTrue ? then() : otherwise()),
  );
}

/** Where a popup goes that opens now: above what it is opened from. On a scene that is above its bars. */
function placeOnTop(): Container {
  const top = onTop();
  if (top instanceof ScreenBase) return top;
  return top?.parent ?? (Common.uiLayer.stage ? Common.uiLayer : Common.stage);
}
