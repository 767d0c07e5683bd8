/*
 * Drives buttons, toggles and sliders as a finger would, through touches on a `Stage`, and reads
 * their state and events. Touches take effect at once, while the pause after a tap passes only
 * when `clock` is run. Two taps without a run between them are therefore a double tap at the same
 * moment.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { clock, Label, Stage } from '../index';
import { Button, restTapped } from './Button';
import { Component } from './Component';
import { Slider } from './Slider';
import { Toggle } from './Toggle';

let stage: Stage;

// A new stage for each test, so that no button of an earlier one lies under the finger.
beforeEach(() => {
  stage = new Stage();
});

function onStage<T extends Button>(button: T): T {
  button.width = 100;
  button.height = 50;
  return stage.addChild(button);
}

/**
 * By default in the middle of a button from `onStage`, which is 100 by 50.
 */
function tap(x = 50, y = 25): void {
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
}

describe('a button', () => {
  it('ignores the second tap of a double tap when its text has changed after the first', () => {
    const button = onStage(new Button());
    const bought: string[] = [];
    button.label = 'free';
    button.on('tap', () => {
      bought.push(button.label);
      // The change makes the button deaf for a short while after the tap. Later taps set the same
      // text again, which changes nothing, so the last two taps both count though they are only
      // 120 ms apart.
      button.label = '10 gold';
    });
    clock.run(1000);
    tap();
    clock.run(120);
    tap();
    expect(bought).toEqual(['free']);
    clock.run(300);
    tap();
    clock.run(120);
    tap();
    expect(bought).toEqual(['free', '10 gold', '10 gold']);
  });

  it('shows the picture of its state, or the next best one', () => {
    const button = onStage(new Button());
    const other = new Button();
    button.icon = other.icon = 'up';
    const shown = () => [button.face.source, button.face.grey];
    stage.touchBegin(1, 50, 25);
    expect(shown()).toEqual(['up', false]);
    // The button is still pressed, and a new picture shows at once.
    button.setStatePicture('down', 'down');
    expect(shown()).toEqual(['down', false]);
    // The finger leaves outside the button, which must let go of its pressed state all the same.
    stage.touchEnd(1, 300, 300);
    expect(shown()).toEqual(['up', false]);
    button.selected = true;
    expect(shown()).toEqual(['down', false]);
    button.setStatePicture('selected', 'chosen');
    expect(shown()).toEqual(['chosen', false]);
    // Being disabled outranks being selected. Grey stands in only while there is no picture for
    // the disabled state.
    button.enabled = false;
    expect(shown()).toEqual(['up', true]);
    button.setStatePicture('disabled', 'off');
    expect(shown()).toEqual(['off', false]);
    other.selected = true;
    expect(other.face.source).toBe('up');
  });

  it('takes touches anywhere on it, and none while it is disabled', () => {
    const cell = stage.addChild(new Component());
    cell.width = cell.height = 100;
    const button = cell.addChild(onStage(new Button()));
    button.label = 648;
    const price = cell.addChild(new Label('$99.99'));
    // The price lies above the button and would otherwise take the touch. The button's own caption
    // needs no such setting, as its children never take touches.
    price.touchEnabled = false;
    expect(button.label).toBe('648');
    expect(stage.objectAt(10, 10)).toBe(button);
    button.enabled = false;
    expect(stage.objectAt(10, 10)).toBe(cell);
  });
});

it('a toggle flips before listeners hear of the tap, and they may flip it back', () => {
  const toggle = onStage(new Toggle());
  const heard: boolean[] = [];
  toggle.on('tap', () => {
    heard.push(toggle.selected);
    // The second tap has flipped it to false, and this sets it back to true, so the third tap
    // makes it false again.
    if (heard.length === 2) toggle.selected = true;
  });
  tap();
  tap();
  tap();
  expect(heard).toEqual([true, false, false]);
});

it('a toggle has already flipped when an outer object stops its tap, and can be set back silently', () => {
  const tabs = stage.addChild(new Component());
  const toggle = tabs.addChild(onStage(new Toggle()));
  const heard: boolean[] = [];
  tabs.on(
    'tap',
    (event) => {
      heard.push(toggle.selected);
      toggle.selected = false;
      event.stop();
    },
    undefined,
    { capture: true },
  );
  toggle.on('tap', () => expect.unreachable());
  tap();
  expect([heard, toggle.selected]).toEqual([[true], false]);
});

it('a slider follows the finger in steps and tells when the finger has left', () => {
  const slider = stage.addChild(new Slider());
  slider.width = 200;
  slider.height = 20;
  slider.thumb.width = slider.thumb.height = 20;
  const heard: [string, number][] = [];
  for (const type of ['change', 'changeEnd']) slider.on(type, () => heard.push([type, slider.value]));
  // Rounded to 0.12. The thumb of 20 has 200 - 20 = 180 to travel, so it stands at 21.6. A value
  // set by code emits nothing: the first event heard is that of the finger.
  slider.value = 0.123;
  expect(slider.value).toBe(0.12);
  expect(slider.thumb.x).toBeCloseTo(21.6);
  stage.touchBegin(1, 100, 10);
  // Too small a move to reach another step, so no second `change`. The next one goes past the end
  // and is held at 1.
  stage.touchMove(1, 100.1, 10);
  stage.touchMove(1, 500, 300);
  stage.touchEnd(1, 500, 300);
  expect(heard).toEqual([
    ['change', 0.5],
    ['change', 1],
    ['changeEnd', 1],
  ]);
});

it('a button rests after a tap, then stays grey until its task is done or it leaves the stage', () => {
  const button = onStage(new Button());
  const ends: (() => void)[] = [];
  button.on('tap', () => ends.push(restTapped()));
  const taps = () => {
    tap();
    return ends.length;
  };
  // The second tap comes too early and starts no task. The button is not grey yet, since that
  // waits until it can be tapped again.
  expect([taps(), taps(), button.face.grey]).toEqual([1, 1, false]);
  clock.run(300);
  // The caption is made here, on first use, and takes over the grey of the face. The tap comes
  // last in the list and starts a second task.
  expect([button.face.grey, button.caption.grey, taps()]).toEqual([true, true, 2]);
  // Both tasks must end, as one that is left would keep the button grey.
  for (const end of ends) end();
  clock.run(300);
  expect([button.face.grey, button.caption.grey, taps()]).toEqual([false, false, 3]);
  clock.run(300);
  // The third task is never ended; leaving the stage drops it.
  stage.removeChild(button);
  expect(button.face.grey).toBe(false);
});
