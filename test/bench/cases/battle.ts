import { Common } from '../../../src/core/Common';
import type { Stage } from '../../../src/engine';
import { melee } from '../../gallery/drill';
import { loadGame } from '../../gallery/openGallery';
import { play } from '../../gallery/pages/battle';
import type { Case } from '../case';

export default {
  name: 'ten against ten with buffs, at speed 3',
  // In ms. A phone takes three to four times as long, and has 16.7 ms for a frame.
  limit: 4,
  frames: 120,

  async ours(stage: Stage) {
    await loadGame();
    Common.stage = stage;
    stage.addChild(Common.sceneLayer);
    play(melee(300), 3);
    // The fighters and their effects must come from the sandbox first.
    await new Promise((done) => setTimeout(done, 15_000));
    return () => {};
  },
} satisfies Case;
