/*
 * Draws one hero's story from the quality and state in `StoryData`. The button passes the row's
 * data to `playStory`, which decides by the same state whether to fight or to claim, so the
 * button's text and its effect agree.
 */
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import type { BondBattle } from '../JiBanData';
import { JiBanGqDefinition } from '../JiBanGqDefinition';
import { Story, StoryData } from './StoryData';
import { JiBanRender5Skin } from './skins';
import { playStory } from './storyBattle';

const FIGHT = 1008212;
const TAKE = 1008211;
const COLORS = { 1: 0x6fc7dd, 2: 0xe59be5, 3: 0xff8d8b, 4: 0xffb75a };

export interface JiBanRender5 extends Parts<typeof JiBanRender5Skin> {}

/** A hero's story with its quality, and a button to fight it or to claim its reward. */
export class JiBanRender5 extends ListRenderer<BondBattle> {
  static override readonly skin = JiBanRender5Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.lb0.on('tap', () => this.vo && playStory(this.vo));
  }

  protected override draw({ heroId }: BondBattle): void {
    const stories = StoryData.instance;
    // Before the bond's stories have arrived, the state falls back to `Story.ahead` and the
    // quality to the one known for all heroes, or else 1. The row can therefore be drawn at once.
    const [quality, state] = [stories.qualityOf(heroId), stories.stateOf(heroId)];
    this.nameLb.text = `【${JiBanGqDefinition.instance.row(heroId).story_name}】`;
    this.nameLb.color = COLORS[quality];
    this.img.source = frameOf(quality);
    this.pic.source = `${UnitDefinition.instance.getHero(heroId).pic}_png`;
    // The picture for a finished story takes the button's place, so just one of the two is
    // visible.
    this.img0.visible = state === Story.done;
    this.lb0.visible = state !== Story.done;
    this.lb0.label = lang(state === Story.won ? TAKE : FIGHT);
  }
}
