import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Group, type Label, Stage } from '../index';
import { Component } from './Component';
import { button, group, image, label, list, part, rect, scroller, toggle } from './parts';
import { type Parts, registerClasses, registerSkins, skin } from './skin';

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

/** Keeps what it is asked to show, and shows it again as soon as its parts exist. */
class Popup extends Component {
  readonly log: string[] = [];
  private text = '';

  show(stage: Stage, text: string): void {
    this.text = text;
    if (this.title) this.title.text = text;
    this.log.push(this.title ? 'filled' : 'kept');
    stage.addChild(this);
  }

  protected override childrenCreated(): void {
    this.log.push('childrenCreated');
    if (this.stage) this.show(this.stage, this.text);
  }
}

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
  registerSkins({ PopupSkin });
});
afterEach(() => {
  vi.restoreAllMocks();
});

describe('a component on its way onto the stage', () => {
  it('is set up once, although it shows itself again meanwhile', () => {
    const popup = new Popup();
    popup.on('created', () => popup.log.push('created'));
    popup.on('added', () => popup.log.push('added'));
    popup.show(stage, '一');
    expect(popup.log).toEqual(['kept', 'childrenCreated', 'filled', 'created', 'added']);
    expect(popup.title.text).toBe('一');

    popup.log.length = 0;
    stage.removeChild(popup);
    popup.show(stage, '二');
    expect(popup.log).toEqual(['filled', 'added']);
    expect(stage.children).toEqual([popup]);
  });

  it('has the parts of its class at once, also in a class that extends it', () => {
    class Letter extends Component {
      static override readonly skin = PopupSkin;
    }
    class Heir extends Letter {}
    expect([new Letter().numChildren, new Heir().numChildren]).toEqual([6, 6]);
  });

  it('has the parts of a named skin at once, and those of its class when it arrives', () => {
    class Heir extends Popup {}
    const named = new Component();
    named.skinName = 'PopupSkin';
    expect(named.numChildren).toBe(6);
    const heir = new Heir();
    expect(heir.title).toBeUndefined();
    new Group().addChild(heir);
    expect(heir.title).toBeUndefined();
    stage.addChild(heir);
    expect(heir.title.parent).toBe(heir);
  });
});

describe('the parts of a skin', () => {
  it('are fields, and children in their order below what is there already', () => {
    const popup = new Popup();
    const clip = popup.addChild(new Group());
    popup.skinName = PopupSkin;
    expect(popup.children).toEqual([
      popup.bg,
      popup.title,
      popup.box,
      popup.bar,
      popup.btn,
      popup.tick,
      clip,
    ]);
    expect(popup.box.children).toEqual([popup.inner, popup.mark]);
    expect(popup.bar.viewport).toBe(popup.rows);
    expect(popup.btn.note.parent).toBe(popup.btn);
    expect(popup.btn.note.mask).toBe(popup.btn.plate);
    expect([popup.btn.name, popup.btn.note.name, popup.btn.label]).toEqual(['btn', 'note', '领取']);
    expect([popup.width, popup.height]).toEqual([600, 400]);
  });

  it('give way to those of another skin', () => {
    const popup = new Popup();
    popup.skinName = 'PopupSkin';
    popup.skinName = skin(0, 0, { title: label({ x: 30, width: 70, height: 20 }) });
    expect(popup.children).toEqual([popup.title]);
    expect(popup.inner).toBeUndefined();
    expect([popup.width, popup.height]).toEqual([100, 20]);
  });

  it('stay when a subclass only declares them again', () => {
    class Named extends Component {
      constructor() {
        super();
        this.skinName = PopupSkin;
      }
    }
    class Heir extends Named {
      title!: Label;
    }
    expect(new Heir().title.text).toBe('标题');
  });

  it('may be of a class of the game, known by its name', () => {
    class Head extends Component {
      level = 0;
    }
    registerClasses({ Head });
    const host = new Component() as Component & { head: Head };
    host.skinName = skin(10, 10, { head: part<Head>('Head', { level: 3, x: 5 }) });
    expect(host.head).toBeInstanceOf(Head);
    expect([host.head.level, host.head.x]).toEqual([3, 5]);
  });

  it('are reported when they would hide a member of the engine', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    new Component().skinName = skin(10, 10, { visible: label() });
    expect(error).toHaveBeenCalledOnce();
  });
});
