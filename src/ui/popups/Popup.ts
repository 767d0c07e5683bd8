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
 * A popup of which there is only one. It opens inside the window on top, and goes away with it.
 *
 * A subclass fills its parts in `show`, and then calls `open`. The first part of its skin is the backdrop. A tap on
 * the backdrop or the cross closes the popup, and so does the phone's back button: see `back`.
 */
export abstract class Popup extends PopupBase {
  /** Whether the popup lies above everything and stays when windows and scenes change. */
  readonly above: boolean = false;
  /** Whether notices wait while it is open, because the player has no time for anything else. */
  readonly isUrgent: boolean = false;
  /** The screen over which the popup opened. */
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

  /** Whether the popup is on the screen and not fading out. */
  get isOpen(): boolean {
    return !!this.stage && this.touchChildren;
  }

  /** Opens the popup on top, even if it is open already or fading out. */
  protected open(): void {
    AutoUtil.showTip(this);
    this.putOnTop();
  }

  /** Like `open`, but without the usual animation. For popups that come in by themselves, in another way. */
  protected putOnTop(): void {
    // In the tutorial the popup goes onto the stage: inside a window it would lie under the tutorial, where nobody
    // could reach it.
    const owner = this.above || GuideData.instance.isTrue ? Common.stage : placeOnTop();
    this.screen = screenOnTop();
    owner.addChild(this);
    // The popup may have been fading out.
    wake(this);
    keepAsking(this);
    // Messages that float just now stay above the popup, so that they can be read.
    for (const part of [...owner.children]) if (part instanceof ErrorCodeUnit) owner.addChild(part);
    // A window is already squeezed to fit a low screen. The popup must not be squeezed twice.
    Object.assign(this, owner.fromStage(0, 0), { scaleY: Common.pressed / owner.scaleY });
  }

  close(): void {
    if (this.isOpen) AutoUtil.desTip(this);
  }

  /** Whether the popup belongs to the screen below it, and closes with that screen. */
  protected get hasScreen(): boolean {
    return !this.above;
  }

  /** Whether the screen to which the popup belongs has gone. */
  get hasLostScreen(): boolean {
    return this.hasScreen && !isThere(this.screen);
  }

  /** Closes the popup without an answer, because its screen has gone or the player has followed a link. */
  abandon(): void {
    this.close();
  }

  /** Runs when the player leaves the popup with the cross, the backdrop or the phone's back button. */
  back(): void {
    this.close();
  }
}

const NEXT_LOOK = 200;
const A_MOMENT = 500;

/** Whether a popup that lies above everything is open, such as a question or news. */
export const isReadingAbove = (): boolean =>
  Common.stage.children.some((part) => part instanceof Popup && part.above && part.isOpen);

/**
 * Runs `then` as soon as `isTime` returns true, at once if it already does. When the player returns to the login
 * page, `then` is dropped.
 */
export function when(isTime: () => boolean, then: () => void, game = LoginData.instance.gamesOver): void {
  if (game !== LoginData.instance.gamesOver) return;
  if (isTime()) then();
  else after(NEXT_LOOK, () => when(isTime, then, game));
}

/** Whether the player is on the main screen, with nothing open and no tutorial. */
const isAtLeisure = () => screenOnTop() === Constants.SCENE_ID_MAIN && !onTop() && !GuideData.instance.isTrue;

/**
 * Shows a greeting that must not interrupt anything. It waits until the player is on the main screen with nothing
 * open, and still is after `pause` ms. If several greetings wait, the one with the shortest pause comes first.
 */
export function atLeisure(greet: () => void, pause = A_MOMENT, game = LoginData.instance.gamesOver): void {
  const look = () => (isAtLeisure() ? greet() : atLeisure(greet, pause, game));
  when(isAtLeisure, () => after(pause, look), game);
}

/** Shows what the player has won. If a battle has begun meanwhile, this waits until the battle is over. */
export const afterBattle = (show: () => void) =>
  when(() => Common.scene.nowSceneId !== Constants.SCENE_ID_WAR, show);

/**
 * For what follows by itself on one screen. Runs `then` once the player has closed whatever came up meanwhile. If
 * that has led the player elsewhere, to another window or into a tutorial, `otherwise` runs instead.
 */
export function whenBackOn(screen: Screen, then: () => void, otherwise = () => {}): void {
  when(
    () => !isReadingAbove() && !isAwaiting(),
    () => (screenOnTop() === screen && !GuideData.instance.isTrue ? then() : otherwise()),
  );
}

/**
 * The container for a popup that opens now. It lies above whatever the popup is opened from, and on a scene above the
 * bars.
 */
function placeOnTop(): Container {
  const top = onTop();
  if (top instanceof ScreenBase) return top;
  return top?.parent ?? (Common.uiLayer.stage ? Common.uiLayer : Common.stage);
}
