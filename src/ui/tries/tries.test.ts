/*
 * Follows a selling button from the opening of its screen to the price in the purchase popup.
 * Entering the stage sends the question for the counter, a tap opens the popup, and the answer,
 * written into the shared data and announced with `triesTold`, changes the price that is already
 * showing.
 */
import { expect, test } from 'vitest';
import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { openFile } from '../../core/tables/dataFiles';
import { Button, Container, Stage } from '../../engine';
import { BuyTimesPanel } from '../popups/BuyTimesPanel';
import { triesTold } from './counters';
import { sellTries, watchTries } from './tries';
import { WanjNumEvent } from './triesEvents';

const PLUNDERS = 1;

test('a button that sells attempts asks at each opening how many were bought, and its price follows', async () => {
  openFile(
    1,
    `<r><t><permission><row><id>1</id><base_num>5</base_num><buy_num>5</buy_num>
     <param1>1,[gold:0:20];2,[gold:0:40];3,[gold:0:60]</param1></row></permission></t></r>`,
  );
  const asked: number[][] = [];
  MvcEventDispatcher.getInstance(Constants.CORE).on(WanjNumEvent.EVENT_ID, ({ type1 }: WanjNumEvent) => {
    asked.push(type1);
  });
  const stage = new Stage();
  Common.stage = stage;
  const screen = new Container();
  const button = screen.addChild(new Button());
  sellTries(button, PLUNDERS);
  watchTries(screen, PLUNDERS, () => {});
  // Setting up the button and the screen sends nothing; the question waits until they are on the
  // stage.
  expect(asked).toEqual([]);
  stage.addChild(screen);
  // The button and the screen both want to know, and one question is enough.
  expect(asked).toEqual([[PLUNDERS]]);

  const popup = BuyTimesPanel.instance;
  button.emit('tap');
  // The text is kept now, because the same label shows another price later.
  const prices = [popup.price.text];
  // The second number says that two were bought today, so the next purchase is the third in the
  // list and costs 60.
  BossData.instance.timesList[PLUNDERS] = [5, 2, 5];
  triesTold([PLUNDERS]);
  expect([...prices, popup.price.text]).toEqual(['20', '60']);
});
