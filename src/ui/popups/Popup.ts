import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { AutoUtil } from '../../core/util/AutoUtil';
import { after, Button, Component, type Container, type DisplayObject, type TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { UIComponent } from '../managers/UIComponent';
import { ErrorCodeUnit } from '../text/ErrorCodeUnit';

/** Picture of the cross, see `closeButton`. */
const CROSS = 'btn_json.close';

/**
 * A popup of which there is one. It opens inside the window that shows and goes away with it, and pops in over
 * the first part of its skin, the backdrop. A tap on that or on the cross fades it out, as the phone's back button does.
 */
export abstract class Popup extends Component {
  /** It belongs to no screen: it lies above everything, and stays when windows and scenes change. */
  readonly above: boolean = false;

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
    return !!this.parent && this.touchChildren;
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
    // What floats just now stays to be read.
    const message = owner.children.findIndex((part) => part instanceof ErrorCodeUnit);
    owner.addChildAt(this, message < 0 ? owner.numChildren : message);
    // On a low screen popups lie higher, but for those in a window, which shows all of itself there.
    const corner = Common.stage.toStage(0, isDacePfWidth() && owner.scaleY === 1 ? -100 : 0);
    Object.assign(this, owner.fromStage(corner.x, corner.y));
  }

  close(): void {
    if (this.isOpen) AutoUtil.desTip(this);
  }

  /** The player wants to leave: with the cross, the backdrop or the phone's back button. */
  back(): void {
    this.close();
  }
}

/** What the player sees on top: the popup that opened last, or else the window or the battle's popup. */
export function onTop(): Popup | UIComponent | undefined {
  const { stage, uiLayer, popLayer } = Common;
  const parts = stage.children.flatMap((part) => {
    const isLayer = part === uiLayer || part === popLayer;
    return isLayer ? (part as Container).children : [part];
  });
  const isOpen = (part: DisplayObject): part is Popup => part instanceof Popup && part.isOpen;
  for (const part of parts.reverse()) {
    if (isOpen(part)) return part;
    if (part instanceof UIComponent && part.holdsPopups && part.enabled)
      return part.children.filter(isOpen).pop() ?? part;
  }
  return undefined;
}

const NEXT_LOOK = 200;

/** For popups that come by themselves: runs when the player has closed those that came before. */
export function afterPopups(show: () => void): void {
  const isRead = !Common.stage.children.some((part) => part instanceof Popup && part.above && part.isOpen);
  if (isRead) show();
  else after(NEXT_LOOK, () => afterPopups(show));
}

/** Where a popup goes that opens now. On a scene that is above its bars. */
function placeOnTop(): Container {
  const top = onTop();
  if (top instanceof Popup) return top.parent ?? Common.stage;
  return top ?? (Common.uiLayer.stage ? Common.uiLayer : Common.stage);
}
