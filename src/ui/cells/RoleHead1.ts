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
/** Index of the ring among the parts: above the portrait, below the level. */
const RING = 3;
/** Position of the level: at the foot of a plain ring, or at the top if the ring has a title. */
const LEVEL = { plain: { x: 34, y: 94 }, titled: { x: 72, y: 2 } };
/** A head below this scale has a plain ring, because nobody could read a title there. */
const SMALL = 0.7;
/** On such a small head the level is as large as on a head of this scale. */
const LEGIBLE = 0.9;
const FOOT = 121;

/** A player as a record of a list describes them. What the record leaves out is looked up. */
export interface Face {
  pid: number | string;
  level?: number | string;
  pictureId?: number;
  titleId?: number;
  /** Whether a tap opens the player's profile. */
  show?: boolean | number;
}

export interface RoleHead1 extends Parts<typeof RoleHead1Skin> {}

/**
 * A player's head: the portrait in the ring of the title, with the level. Mostly `show` is enough. `showFace` takes a
 * record.
 */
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
    // The scale of a popup does not count, because it still grows as it opens.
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

  /** Shows a player of whom only the id needs to be known. A tap opens the profile. */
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
    // Some records have no id and tell only how the player looks.
    if (!pid && pictureId === undefined) return;
    const known = SingleRoleData.instance.getsingle(pid);
    const isOwn = Number(pid) === Number(RoleData.instance.pid);
    this.sex = (isOwn ? undefined : pictureId) ?? known.pictureId;
    this.titleId = (isOwn ? undefined : titleId) ?? known.titleId;
  }

  /** Id of the portrait. */
  set sex(pictureId: number) {
    AutoUtil.setHero1(this.pic, pictureId);
  }

  set lv(level: number | string) {
    this.lvLb.text = level;
    this.img1.visible = level !== '';
  }

  /** Id of the title, or 0 for none. */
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
