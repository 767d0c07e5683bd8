import { Common } from '../../core/Common';
import { everySecond } from '../../core/mvc/life';
import { only } from '../../core/util/only';
import { Component, type Parts, tween } from '../../engine';
import { onTop, screenOnTop } from '../../ui/managers/onTop';
import { SceneManager } from '../../ui/managers/SceneManager';
import { overlays } from '../../ui/managers/UIManager';
import { Popup } from '../../ui/popups/Popup';
import { LiaoTianXTPanelSkin } from './skins';

/** The y of the marquee while a popup is open: at the top of the screen, above the heading of even a high popup. */
const OVER_POPUP = 14;
/** ms for each point of a text's width. */
const MS = 9000 / 500;

export interface LiaoTianXTPanel extends Parts<typeof LiaoTianXTPanelSkin> {}

/**
 * The marquee: broadcasts run across the top of the screen, one after the other. When the player dismisses it with
 * the back button, the next broadcast brings it back.
 */
export class LiaoTianXTPanel extends Component {
  static override readonly skin = LiaoTianXTPanelSkin;

  static get instance(): LiaoTianXTPanel {
    return only(LiaoTianXTPanel);
  }

  private readonly waiting: string[] = [];
  private runs = false;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    overlays.add(this);
    everySecond(this, () => {
      const screen = screenOnTop();
      const { marqueeTop = 0 } = (typeof screen === 'string' ? SceneManager.now : screen) ?? {};
      this.y = (onTop() instanceof Popup ? OVER_POPUP : marqueeTop) * Common.pressed;
    });
  }

  show(html: string): void {
    this.waiting.push(html);
    Common.stage.addChild(this);
    this.play();
  }

  private play(): void {
    if (this.runs) return;
    const next = this.waiting.shift();
    if (next === undefined) {
      this.detach();
      return;
    }
    this.runs = true;
    this.txt.html = next;
    const { textWidth } = this.txt;
    this.txt.x = this.words.width;
    tween(this.txt)
      .to({ x: -textWidth }, MS * textWidth)
      .call(() => {
        this.runs = false;
        this.play();
      });
  }
}
