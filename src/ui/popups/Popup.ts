import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { AutoUtil } from '../../core/util/AutoUtil';
import { Component, type Container, type DisplayObject, type TouchInput } from '../../engine';

/**
 * A popup of which there is one. It pops in above everything; a tap on one of its `closers` fades it out.
 * The first part of its skin is the backdrop, which stays where it is.
 */
export abstract class Popup extends Component {
  constructor(skin: string) {
    super();
    this.skinName = skin;
    this.on('tap', this.onTap, this);
  }

  /** Parts that close the popup when they are tapped. */
  protected get closers(): DisplayObject[] {
    return [];
  }

  protected onTap({ target }: TouchInput): void {
    if (this.closers.includes(target)) this.close();
  }

  /** Puts the popup on top, also when it is open or fading out. Within an owner it goes away with that. */
  protected open(owner: Container = Common.stage): void {
    this.y = isDacePfWidth() ? -100 : 0;
    AutoUtil.showTip(this);
    owner.addChild(this);
  }

  close(): void {
    AutoUtil.desTip(this);
  }
}
