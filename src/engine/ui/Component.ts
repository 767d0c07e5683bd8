import type { DisplayObject } from '../display/DisplayObject';
import { Group } from '../display/Group';
import type { Point } from '../display/geometry';
import type { Stage } from '../display/Stage';
import { finishLayout } from './layouts';
import { buildParts, checkFields, type Skin } from './skin';

const skinOf = (component: Component) => (component.constructor as typeof Component).skin;

/**
 * A group whose parts come from a skin and become its fields. It has few members of its own, because parts of skins
 * are called state, title, list, count, time, type, value, text and the like.
 */
export class Component extends Group {
  /**
   * The layout of the class, and of those that extend it: `static override readonly skin = MailRowSkin`.
   * Its parts exist before the constructor of the class itself runs.
   */
  static readonly skin?: Skin;

  private begun = false;
  private disabled = false;

  constructor() {
    super();
    const skin = skinOf(this);
    if (!skin) return;
    buildParts(skin.parts, this, this);
    this.resized();
  }

  /** When off, touches ignore the component and reach what lies behind it. */
  get enabled(): boolean {
    return !this.disabled;
  }
  set enabled(value: boolean) {
    this.disabled = !value;
  }

  /**
   * Runs once, when the component has come onto the stage for the first time.
   * The event `created` follows in the same call, when the cells of its lists exist too.
   */
  protected childrenCreated(): void {}

  protected override childrenEnter(stage: Stage): void {
    super.childrenEnter(stage);
    if (this.begun || this.stage !== stage) return;
    this.begun = true;
    const skin = skinOf(this);
    if (skin) checkFields(skin.parts, this);
    this.childrenCreated();
    finishLayout(this);
    this.emit('created');
  }

  override hitFromParent(x: number, y: number, any = false): DisplayObject | null {
    return this.disabled && !any ? null : super.hitFromParent(x, y, any);
  }

  /** When the skin gives a size, what happens inside does not change it. */
  override childResized(): void {
    const { width, height } = skinOf(this) ?? {};
    if (!width || !height) super.childResized();
  }

  protected override measure(): Point {
    const { width = 0, height = 0 } = skinOf(this) ?? {};
    if (width && height) return { x: width, y: height };
    const content = super.measure();
    return { x: width || content.x, y: height || content.y };
  }
}
