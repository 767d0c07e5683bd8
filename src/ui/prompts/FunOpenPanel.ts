/*
 * Slides a notice about one opened function into place and takes it away after 2.5 seconds. The
 * panel and its cell are reused, so another call replaces the content and starts both the slide
 * and the timer afresh.
 */
import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { later } from '../../core/mvc/life';
import { FunDefinition } from '../../core/tables/FunVo';
import { only } from '../../core/util/only';
import { Component, cancel, type Parts, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../AutoUtil';
import { FunRender } from '../popups/FunRender';
import { FunOpenPanelSkin } from './skins';

const SHOWN_FOR = 2500;

/**
 * Merges with the class below, which gives it the skin's parts, such as the group and the note, as
 * typed members.
 */
export interface FunOpenPanel extends Parts<typeof FunOpenPanelSkin> {}

/** Says for a moment that one function has opened. Dormant: `FunOpenPanel1` took its place. */
export class FunOpenPanel extends Component {
  static override readonly skin = FunOpenPanelSkin;

  static get instance(): FunOpenPanel {
    return only(FunOpenPanel);
  }

  private readonly cell = new FunRender();
  private tid = 0;

  constructor() {
    super();
    AutoUtil.add(this.cell, this.group, 260, 101);
  }

  show(id: number): void {
    const opened = FunDefinition.instance.getVo(id);
    this.cell.data = opened;
    this.note.text = opened.intro;
    this.y = isDacePfWidth() ? -100 : 0;
    Common.stage.addChild(this);
    const { group } = this;
    // A slide that still runs from an earlier call would overwrite the start values set next.
    stopTweens(group);
    Object.assign(group, { x: Common.stageWidth / 4, scaleX: 0.5, scaleY: 0.5 });
    tween(group).to({ x: 0, scaleX: 1, scaleY: 1 }, 400);
    // Without this, calls at 0 and 2000 ms would remove the panel at 2500 instead of 4500.
    cancel(this.tid);
    this.tid = later(this, SHOWN_FOR, () => AutoUtil.remove(this));
  }
}
