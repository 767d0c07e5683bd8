/*
 * Lists the bonds with their stories and shows how many are left today. Creating the page requests
 * that number and the quality of all stories, and `ask` requests the stories of one bond. The
 * replies go into `StoryData`, whose `update` then makes the page draw itself again.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { FightersPage } from '../battles/FightersPage';
import { JiBanRender3 } from './JiBanRender3';
import { StoryData } from './StoryData';
import { JiBanPanel2Skin } from './skins';
import { JiBanJuqEvent, JiBanJuqEvent1 } from './storyCommands';

const LEFT = 1008210;
const A_DAY = 299;

export interface JiBanPanel2 extends Parts<typeof JiBanPanel2Skin> {}

/** The page with the stories of the bonds. No button leads here yet, only `openWindow`. */
export class JiBanPanel2 extends FightersPage {
  static override readonly skin = JiBanPanel2Skin;

  protected override readonly row = JiBanRender3;
  protected override readonly rules = { text: 1005136, parts: 5 };

  override childrenCreated(): void {
    super.childrenCreated();
    // `num` and the lists of `StoryData` are not watched, so a change to them shows here only once
    // `update` rises after it.
    hear(this, StoryData.instance, 'update', this.draw);
  }

  override create(): void {
    this.beginAnew();
    dispatch(new JiBanJuqEvent());
  }

  protected override ask(bond: number): void {
    dispatch(new JiBanJuqEvent1({ yokeMainId: bond }));
  }

  protected override draw(): void {
    super.draw();
    this.lb.text = lang(LEFT, StoryData.instance.num, tuning(A_DAY));
  }
}
