import type { DisplayObject } from '../display/DisplayObject';
import { Group } from '../display/Group';
import type { Point } from '../display/geometry';
import type { Stage } from '../display/Stage';
import { finishLayout } from './layouts';
import { buildParts, fieldKeys, type Skin, skinNamed, skinOfClass } from './skin';

/**
 * A group whose parts come from a skin and are its fields. Its members are few on purpose: parts of skins
 * are called state, title, list, count, time, type, value, text and the like.
 */
export class Component extends Group {
  /**
   * The layout of the class and of those that extend it: `static override readonly skin = MailRowSkin`.
   * Its parts exist as soon as the constructor of this class has run.
   */
  static readonly skin?: Skin;

  private named: string | Skin | undefined;
  private used: Skin | undefined;
  private skinParts: DisplayObject[] = [];
  private begun = false;
  private disabled = false;

  constructor() {
    super();
    const { skin } = new.target;
    if (skin) this.skinName = skin;
  }

  /**
   * The skin, by name or as it is. Its parts exist when the assignment returns, below all other children;
   * another skin replaces them. A component without one gets that of its class when it first comes onto
   * the stage.
   */
  get skinName(): string | Skin | undefined {
    return this.named;
  }
  set skinName(value: string | Skin | undefined) {
    this.named = value;
    const next = typeof value === 'string' ? skinNamed(value) : value;
    if (typeof value === 'string' && !next) console.error(`No skin "${value}"`);
    if (next !== this.used) this.applySkin(next);
  }

  /** Off: the component is not there for touches; what lies behind it gets them. */
  get enabled(): boolean {
    return !this.disabled;
  }
  set enabled(value: boolean) {
    this.disabled = !value;
  }

  /** Builds the parts now if the skin is that of the class; otherwise nothing changes. */
  applyClassSkin(): void {
    if (this.named !== undefined || this.used) return;
    const own = skinOfClass(this);
    if (own) this.applySkin(own);
  }

  /**
   * Runs once, when the component has come onto the stage for the first time and all its parts exist.
   * The event `created` follows in the same call, when the cells of its lists exist too.
   */
  protected childrenCreated(): void {}

  override enterStage(stage: Stage): void {
    this.applyClassSkin();
    super.enterStage(stage);
  }

  protected override childrenEnter(stage: Stage): void {
    super.childrenEnter(stage);
    if (this.begun || this.stage !== stage) return;
    this.begun = true;
    this.childrenCreated();
    finishLayout(this);
    this.emit('created');
  }

  override hitFromParent(x: number, y: number, any = false): DisplayObject | null {
    return this.disabled && !any ? null : super.hitFromParent(x, y, any);
  }

  /** With the size of a skin, what happens inside does not matter outside. */
  override childResized(): void {
    if (!this.used?.width || !this.used.height) super.childResized();
  }

  protected override measure(): Point {
    const { width = 0, height = 0 } = this.used ?? {};
    if (width && height) return { x: width, y: height };
    const content = super.measure();
    return { x: width || content.x, y: height || content.y };
  }

  private applySkin(next: Skin | undefined): void {
    const fields = this as unknown as Record<string, unknown>;
    for (const part of this.skinParts) part.parent?.removeChild(part);
    if (this.used) for (const key of fieldKeys(this.used.parts)) delete fields[key];
    this.used = next;
    this.skinParts = next ? buildParts(next.parts, this, this) : [];
    this.resized();
  }
}
