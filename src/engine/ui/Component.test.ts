/*
 * Checks how a component gets its parts from a skin and when it is set up. `Popup` is the shared
 * fixture: its constructor builds the parts, and its log shows the order of calls and events when
 * it enters a stage. Other tests derive small classes from `Popup` or `Component` to try inherited
 * skins, skins of their own and clashing names.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Label, Stage } from '../index';
import { Component } from './Component';
import { button, group, image, label, list, part, rect, scroller, toggle } from './parts';
import { type Parts, type Skin, skin } from './skin';

const PopupSkin = skin(600, 400, {
  bg: rect({ width: 600, height: 400 }),
  title: label({ x: 10, text: '标题' }),
  box: group({ y: 50, touchThrough: true }, { inner: label({ text: '内' }), mark: image('ui_json.mark') }),
  bar: scroller({ width: 100, height: 50 }, { rows: list() }),
  btn: button(
    'btn_6',
    { label: '领取', down: 'btn_7' },
    { note: image('dot', { x: 100, mask: 'plate' }), plate: rect({}) },
  ),
  tick: toggle('box'),
});

// biome-ignore lint/correctness/noUnusedVariables: gives the class below its parts
interface Popup extends Parts<typeof PopupSkin> {}

class Popup extends Component {
  static override readonly skin: Skin = PopupSkin;

  /**
   * Set only after the constructor of `Component` has returned, so nothing that runs while the
   * parts are built may push to it.
   */
  readonly log: string[] = [];

  show(stage: Stage): void {
    this.log.push('show');
    stage.addChild(this);
  }

  protected override childrenCreated(): void {
    this.log.push('childrenCreated');
    // Adds the popup again while it is still entering; `begun` is already true by then, so
    // `childrenCreated` does not run a second time.
    if (this.stage) this.show(this.stage);
  }
}

afterEach(() => {
  vi.restoreAllMocks();
});

it('a component is set up once, even if it adds itself again meanwhile', () => {
  const stage = new Stage();
  const popup = new Popup();
  popup.on('created', () => popup.log.push('created'));
  popup.on('added', () => popup.log.push('added'));
  popup.show(stage);
  expect(popup.log).toEqual(['show', 'childrenCreated', 'show', 'created', 'added']);

  popup.log.length = 0;
  stage.removeChild(popup);
  popup.show(stage);
  expect(popup.log).toEqual(['show', 'added']);
  expect(stage.children).toEqual([popup]);
});

describe('the parts of a skin', () => {
  it('are fields and children, in their order, from the constructor on', () => {
    const popup = new Popup();
    expect(popup.children).toEqual([popup.bg, popup.title, popup.box, popup.bar, popup.btn, popup.tick]);
    expect(popup.box.children).toEqual([popup.inner, popup.mark]);
    expect(popup.bar.viewport).toBe(popup.rows);
    expect(popup.btn.note.parent).toBe(popup.btn);
    // The skin lists `note` before `plate`, so a mask given by name must also find a part that
    // comes later.
    expect(popup.btn.note.mask).toBe(popup.btn.plate);
    expect([popup.btn.name, popup.btn.note.name, popup.btn.label]).toEqual(['btn', 'note', '领取']);
    expect([popup.width, popup.height]).toEqual([600, 400]);
  });

  it('are inherited by subclasses without a skin of their own', () => {
    // `declare` creates no field; a real one would overwrite the inherited part once the base
    // constructor has filled it.
    class Heir extends Popup {
      declare title: Label;
    }
    class Other extends Popup {
      static override readonly skin = skin(0, 0, { title: label({ x: 30, width: 70, height: 20 }) });
    }
    expect(new Heir().title.text).toBe('标题');
    const other = new Other();
    expect(other.children).toEqual([other.title]);
    // This skin gives no size, so the content decides: x 30 plus width 70 makes 100.
    expect([other.width, other.height]).toEqual([100, 20]);
  });

  it("may be of one of the game's own classes", () => {
    class Head extends Component {
      level = 0;
    }
    class Host extends Component {
      static override readonly skin = skin(10, 10, { head: part(Head, { level: 3, x: 5 }) });
      declare head: Head;
    }
    const { head } = new Host();
    expect(head).toBeInstanceOf(Head);
    expect([head.level, head.x]).toEqual([3, 5]);
  });

  it('are reported when they hide a member of the engine, or when a field of the class hides them', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    class Hidden extends Component {
      static override readonly skin = skin(10, 10, { visible: label() });
    }
    new Hidden();
    expect(error).toHaveBeenCalledTimes(1);
    class Hiding extends Popup {
      override title = new Label();
    }
    // The field replaces the part only after the base constructor, so `checkFields` finds it on
    // entering the stage. The spy still counts the first report, hence 2.
    new Stage().addChild(new Hiding());
    expect(error).toHaveBeenCalledTimes(2);
  });
});
