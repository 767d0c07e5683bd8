/*
 * Puts sample records into CopyData and shows a dungeon screen that goes with them. Each button
 * first runs its maker, which fills the data and then constructs the screen, and show puts the
 * result on the emptied UI layer.
 */
import { CopyData } from '../../../src/campaign/dungeon/CopyData';
import { CopyGlory } from '../../../src/campaign/dungeon/CopyGlory';
import { CopyModel } from '../../../src/campaign/dungeon/CopyModel';
import { Common } from '../../../src/core/Common';
import type { UIComponent } from '../../../src/ui/managers/UIComponent';
import { Flow } from '../flow';

/**
 * Rank 1 gets stage 19 and a runTime of 754,000; rank 2 gets stage 18 and 1,508,000.
 */
const best = [1, 2].map((rank) => ({
  pid: rank,
  rank,
  name: ['江东小霸王', '云中鹤'][rank - 1]!,
  stageId: 20 - rank,
  runTime: rank * 754_000,
  picId: rank - 1,
}));

/** No screen leads to these dungeons. This shows them with what a server could send. */
const screens: Record<string, () => UIComponent> = {
  荣耀副本() {
    Object.assign(CopyData.instance, { stageId: 13, gloryRanks: best });
    return new CopyGlory();
  },
  每日副本() {
    CopyData.instance.setList([
      { id: 2, atkTimes: 2, pass: false },
      { id: 6, atkTimes: 1, pass: true },
      { id: 12, atkTimes: 0, pass: true },
    ]);
    return new CopyModel();
  },
};

export default () => {
  const flow = new Flow();
  flow.heading('副本');
  const show = (screen: UIComponent) => {
    Common.uiLayer.removeChildren();
    Common.uiLayer.addChild(screen).create();
  };
  // The maker runs inside the handler, so each tap sets the data again and builds a new screen.
  flow.buttons(Object.fromEntries(Object.entries(screens).map(([name, make]) => [name, () => show(make())])));
};
