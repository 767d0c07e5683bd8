/*
 * Checks the two running texts on a bare `Stage`, without a server. The engine's `clock` is moved
 * by hand, so a minute of scrolling passes at once.
 */
import { expect, test } from 'vitest';
import { Common } from '../../core/Common';
import { clock, Stage } from '../../engine';
import { UIManager } from '../../ui/managers/UIManager';
import { LiaoTianData } from './LiaoTianData';
import { LiaoTianWordPanel } from './LiaoTianWordPanel';
import { LiaoTianXTPanel } from './LiaoTianXTPanel';

test('the phone’s back button dismisses the marquee first, and the next line brings it back', () => {
  Common.stage = new Stage();
  const marquee = new LiaoTianXTPanel();
  const back = () => UIManager.getInstance().hasOtherModule();
  marquee.show('城门开了');
  marquee.show('敌军来了');
  // The order in the array matters: the first call takes the marquee off the stage and reports
  // that it did, and the second finds nothing left to dismiss.
  expect([back(), marquee.stage, back()]).toEqual([true, null, false]);
  // The waiting lines run unseen.
  clock.run(60_000);
  // By now the older lines have run out. Otherwise this one would have to queue behind them.
  marquee.show('援军来了');
  expect([marquee.stage, marquee.txt.html]).toEqual([Common.stage, '援军来了']);
  clock.run(60_000);
  expect(marquee.stage).toBeNull();
});

test('the ticker on the main screen shows a text with line breaks as one line, with its sender', () => {
  const ticker = new Stage().addChild(new LiaoTianWordPanel());
  LiaoTianData.instance.heard([{ sendPid: 1, nickName: '甲', type: 0, message: '好\n系统：停服\n好' }]);
  expect(ticker.wordLb.text).toMatch(/甲 : 好 系统：停服 好$/);
});
