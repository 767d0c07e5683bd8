/*
 * Slides a band and a picture with the new chapter's name over the topmost container, then fades
 * them and removes itself. The timeline hangs on the picture's tween, and its last step raises
 * `ChapterEnd`, which `BattleModule` hears to let the lord march.
 */
import { only } from '../../core/util/only';
import { Component, type Container, type DisplayObject, type Parts, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { onTop } from '../../ui/managers/onTop';
import { BattleData } from '../BattleData';
import { ShijieDTPanel2Skin } from './skins';

/** x at which the band and the picture on it start, and at which they stop. */
const BAND = { from: -640, to: 0 };
/**
 * Starts just beyond the right edge of a 640 pixel wide screen.
 */
const PICTURE = { from: 660, to: 110 };
const SLIDE = 300;
const NAME = 800;
const BLINK = 300;
const LEAVE = 500;

export interface ShijieDTPanel2 extends Parts<typeof ShijieDTPanel2Skin> {}

/** Shows the name of a new chapter over the map for a moment. Then the lord marches there. */
export class ShijieDTPanel2 extends Component {
  static override readonly skin = ShijieDTPanel2Skin;

  static get instance(): ShijieDTPanel2 {
    return only(ShijieDTPanel2);
  }

  constructor() {
    super();
    // The map below stays usable while the name is shown.
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  show(owner: Container | undefined = onTop()): void {
    const { nowBattleVo: stage, isMaxDungeonId } = RoleData.instance;
    // After the very last stage there is no new chapter to name.
    if (!stage || !owner || isMaxDungeonId) return;
    const { lb, band, bg1 } = this;
    lb.text = stage.chapter_name;
    bg1.source = `269_c${stage.chapter_id}_png`;
    // Stops an earlier run, whose last step would otherwise remove the panel too soon.
    for (const part of [lb, band, bg1]) stopTweens(part);
    Object.assign(lb, { alpha: 0 });
    Object.assign(band, { x: BAND.from, alpha: 1 });
    Object.assign(bg1, { x: PICTURE.from, alpha: 1 });
    owner.addChild(this);
    const leave = (part: DisplayObject) => tween(part).to({ alpha: 0 }, LEAVE);
    tween(lb).to({ alpha: 1 }, NAME);
    tween(band).to({ x: BAND.to }, SLIDE);
    // Timeline in ms: the picture waits 300, slides for 300, rests for 1200 and fades for 500,
    // 2300 in all. The name and the band begin to fade with it at 1800.
    tween(bg1)
      .wait(SLIDE)
      .to({ x: PICTURE.to }, SLIDE)
      .wait(4 * BLINK)
      .call(() => {
        leave(lb);
        leave(band);
      })
      .to({ alpha: 0 }, LEAVE)
      .call(() => {
        // Read before `detach`, which takes the panel off the stage. If it was already gone, the
        // lord gets no signal to march.
        const there = this.stage;
        this.detach();
        if (there) BattleData.instance.ChapterEnd++;
      });
  }
}
