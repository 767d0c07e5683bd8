import { TitleDefinition } from '../../core/tables/TitleDefinition';
import { AutoUtil } from '../../core/util/AutoUtil';
import type { Parts } from '../../engine';
import { MovieClip } from '../anim/MovieClip';
import { RoleHead1Skin } from './headSkins';
import { ListRenderer } from './ListRenderer';

const NO_TITLE = 'ch_jcxk';
const CENTRE = 60;
/** Above the portrait, below the level. */
const RING = 3;

export interface RoleHead1 extends Parts<typeof RoleHead1Skin> {}

/** A player's head: his portrait in the ring of his title, with his level. */
export class RoleHead1 extends ListRenderer {
  static override readonly skin = RoleHead1Skin;

  private title: MovieClip | undefined;

  constructor() {
    super();
    this.titleId = 0;
  }

  /** The id of his portrait. */
  set sex(pictureId: number) {
    AutoUtil.setHero1(this.pic, pictureId);
  }

  set lv(level: number | string) {
    this.lvLb.text = level;
  }

  /** 0: none. */
  set titleId(id: number) {
    const name = (id && TitleDefinition.instance.row(id).pic) || NO_TITLE;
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
