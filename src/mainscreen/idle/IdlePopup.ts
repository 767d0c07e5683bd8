import { after, type Group, type Picture } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { MovieClip } from '../../ui/anim/MovieClip';
import { Popup } from '../../ui/popups/Popup';

const OPENING = 1000;
const CHEST = { x: 168, y: 672, touchEnabled: false };
const KEEPER = { x: 168, y: 546, scaleX: 1.2, scaleY: 1.2 };

/** A popup with the idle chest and the hero who keeps it. The chest opens before its content shows. */
export abstract class IdlePopup extends Popup {
  /** The parts that show the content of the chest. */
  declare group: Group;
  /** The picture behind the keeper. */
  declare camp: Picture;
  protected readonly eft = Object.assign(new MovieClip('kuaisuzhandou'), CHEST);
  /** The hero who keeps the chest. A tap there closes the popup. */
  protected readonly eft1 = Object.assign(new MovieClip('xiaoqiao'), KEEPER);
  private isOpening = false;

  constructor() {
    super();
    const place = this.children.indexOf(this.camp) + 1;
    this.addChildAt(this.eft, place);
    this.addChildAt(this.eft1, place);
    this.eft1.on('tap', this.close, this);
  }

  /** Plays how the chest opens, once for each time that the popup opens. */
  protected showChest(): void {
    const role = RoleData.instance;
    if (role.fristBol && !this.isOpening) {
      this.isOpening = true;
      this.group.visible = false;
      this.eft.gotoAndPlay('daiji1');
      after(OPENING, this.opened, this);
    } else if (!this.isOpening) this.eft.gotoAndPlay('daiji2');
    role.fristBol = false;
  }

  private opened(): void {
    this.isOpening = false;
    this.group.visible = true;
    this.eft.gotoAndPlay('daiji2');
  }
}
