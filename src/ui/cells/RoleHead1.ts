import { hear } from '../../core/mvc/life';
import { TitleDefinition } from '../../core/tables/TitleDefinition';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { AutoUtil } from '../AutoUtil';
import { MovieClip } from '../anim/MovieClip';
import { Popup } from '../popups/Popup';
import { openProfile } from '../window/openProfile';
import { RoleHead1Skin } from './headSkins';
import { ListRenderer } from './ListRenderer';

const NO_TITLE = 'ch_jcxk';
const CENTRE = 60;
/** Above the portrait, below the level. */
const RING = 3;
/** Where the level stands: below, or beside the ring when a title is written there. */
const LEVEL = { plain: { x: 34, y: 94 }, titled: { x: 72, y: 2 } };
/** Below this share of its size nobody could read a title: the ring is plain. */
const SMALL = 0.7;
/** There the level stays as large as on a head of this share. */
const LEGIBLE = 0.9;
const FOOT = 121;

/** A player as a record of a list tells of him. What it leaves out is known from elsewhere. */
export interface Face {
  pid: number | string;
  level?: number | string;
  pictureId?: number;
  titleId?: number;
  /** A tap opens his profile. */
  show?: boolean | number;
}

export interface RoleHead1 extends Parts<typeof RoleHead1Skin> {}

/** A player's head: his portrait in the ring of his title, with his level. `show` is all that most need, `showFace` for records. */
export class RoleHead1 extends ListRenderer {
  static override readonly skin = RoleHead1Skin;

  private title: MovieClip | undefined;
  private face: Face | undefined;
  private isSmall = false;

  constructor() {
    super();
    this.titleId = 0;
    this.img.touchEnabled = this.pic.touchEnabled = true;
    this.on('tap', (event) => {
      if (!this.face?.show) return;
      event.handled = true;
      openProfile(this.face.pid);
    });
    hear(this, SingleRoleData.instance, 'told', this.showPlayer);
    hear(this, RoleData.instance, ['pictureId', 'titleId'], this.showPlayer);
  }

  protected override childrenCreated(): void {
    let scale = this.scaleX;
    // What lies right in a popup still grows.
    for (let one = this.parent; one && !(one.parent instanceof Popup); one = one.parent) scale *= one.scaleX;
    this.isSmall = scale < SMALL;
    if (!this.isSmall) return;
    this.titleId = 0;
    const growth = LEGIBLE / scale;
    this.lvLb.size *= growth;
    for (const part of [this.img1, this.lvLb]) {
      const [width, height] = [part.width * growth, part.height * growth];
      Object.assign(part, { x: CENTRE - width / 2, y: FOOT - height, width, height });
    }
  }

  /** Shows a player of whom no more than his id needs to be known yet; a tap opens his profile. */
  show(pid: number | string, level: number | string = ''): void {
    this.showFace({ pid, level, show: !!pid });
  }

  showFace(face: Face): void {
    this.face = face;
    this.lv = face.level ?? '';
    this.showPlayer();
  }

  private showPlayer(): void {
    const { pid = 0, pictureId, titleId } = this.face ?? {};
    // Of some players no more is told than how they look.
    if (!pid && pictureId === undefined) return;
    const known = SingleRoleData.instance.getsingle(pid);
    const isOwn = Number(pid) === Number(RoleData.instance.pid);
    this.sex = (isOwn ? undefined : pictureId) ?? known.pictureId;
    this.titleId = (isOwn ? undefined : titleId) ?? known.titleId;
  }

  /** The id of his portrait. */
  set sex(pictureId: number) {
    AutoUtil.setHero1(this.pic, pictureId);
  }

  set lv(level: number | string) {
    this.lvLb.text = level;
    this.img1.visible = level !== '';
  }

  /** 0: none. */
  set titleId(id: number) {
    const name = (id && !this.isSmall && TitleDefinition.instance.row(id).pic) || NO_TITLE;
    if (!this.isSmall)
      for (const part of [this.img1, this.lvLb])
        Object.assign(part, name === NO_TITLE ? LEVEL.plain : LEVEL.titled);
    if (this.title?.res === name) return;
    this.title?.destroy();
    this.title = new MovieClip(name);
    Object.assign(this.title, { x: CENTRE, y: CENTRE, touchEnabled: false });
    this.addChildAt(this.title, RING);
    this.title.gotoAndPlay('daiji');
  }

  override destroy(): void {
    this.title?.destroy();
    this.title = undefined;
  }
}
