/*
 * Draws a console on the stage and turns typed lines and button presses into commands. Typed
 * commands and the buttons for heroes and resources end in `send`, which dispatches a
 * `ConsoleEvent`; three other buttons open `ConsolePanel` instead. Lines that contain "guide" are
 * not sent but handled here, as a jump through `GuideManager` or as a replay of a tutorial. There
 * is one shared instance, and the static `trace` writes to its output.
 */
import { page } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { FunDefinition } from '../../core/tables/FunVo';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import { Group, Label, Shape, TextInput, type TouchInput } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuideDefinition } from '../../mainscreen/guide/GuideDefinition';
import { GuideManager } from '../managers/GuideManager';
import { FunOpenPanel1, OpenNotice } from '../prompts/FunOpenPanel1';
import { ErrorCode } from '../text/ErrorCode';
import { Catalogue, ConsolePanel } from './ConsolePanel';
import { ConsoleEvent } from './RecordEvents';

/**
 * Types the name under which the feature registers this class, and which `closePanels` takes.
 */
declare module '../../core/panels' {
  interface Panels {
    Consoles: Consoles;
  }
}

const WIDTH = 640;
const HEIGHT = 460;
/** The edition that developers use. Only there the console sends what is typed. */
const DEVELOPERS_EDITION = 'zh_CN';

/**
 * The entries have the same three fields as the commands of `ConsolePanel`: code, id and count.
 * Here -1 stands in the place of the id.
 */
const RESOURCES = [
  'gold:-1:9999999',
  'copper:-1:999999999',
  'lord_exp:-1:99999999',
  'active:-1:9999999',
  'work:-1:9999999',
  'skin_ticket:-1:9999999',
  'prestige:-1:9999999',
  'skin_ticket_s:-1:9999999',
];

/**
 * Packs several entries into one command: `hero:1:1` and `hero:2:1` become
 * `addItem|[hero:1:1];[hero:2:1];`.
 */
const give = (entries: string[]) => send(`addItem|${entries.map((entry) => `[${entry}];`).join('')}`);

function send(text: string): void {
  dispatch(new ConsoleEvent(text));
}

/** A console in which developers type commands for the server, or take what they need for a test. */
export class Consoles extends Group {
  static get instance(): Consoles {
    return only(Consoles);
  }

  /** Adds a line to the output. */
  static trace(...values: unknown[]): void {
    // Only null and undefined are dropped. Zero, false and empty strings stay, so `trace('a',
    // undefined, 0)` writes "a 0".
    const line = values.filter((value) => value !== undefined && value !== null).join(' ');
    const { output } = Consoles.instance;
    output.text = output.text ? `${output.text}\n${line}` : line;
  }

  private readonly output = field(10, 38, 615, 380, 16);
  /**
   * The tests find this field by its y of 430, so change both together.
   */
  private readonly line = field(10, 430, 615, 20, 18);

  constructor() {
    super();
    this.width = WIDTH;
    this.height = HEIGHT;
    const ground = new Shape();
    ground.rect(0, 0, WIDTH, HEIGHT, 0xffffff, 0.9);
    this.addChild(ground);
    // `this` is outlined along with the two fields. That works because `show` sets `y` only later;
    // with the offset already set, the frame would be drawn too low on the ground.
    for (const { x, y, width, height } of [this, this.output, this.line]) {
      const right = x + width;
      const foot = y + height;
      ground.line([x, y, right, y, right, foot, x, foot], 1, 0x999999, 1, true);
    }
    const version = Common.config.getConfig('versionId') ?? page.versionId ?? '';
    this.addChild(caption(`调试控制台\n版本：${version}`, 10, 4)).size = 14;
    this.output.multiline = true;
    this.addChild(this.output);
    this.addChild(this.line);
    this.addButton('×', 600, () => this.hide(), 6, 0xfa6464);
    this.addButton('发送', 528, () => this.sendLine(), 402);
    this.addButton('武将', 260, () =>
      give(UnitDefinition.instance.getHeroList().map(({ heroId }) => `hero:${heroId}:1`)),
    );
    this.addButton('道具', 370, () => ConsolePanel.instance.show(Catalogue.items));
    this.addButton('装备', 480, () => ConsolePanel.instance.show(Catalogue.equipment));
    this.addButton('宝石', 370, () => ConsolePanel.instance.show(Catalogue.gems), 66);
    this.addButton('资源', 480, () => give(RESOURCES), 66);
  }

  show(): void {
    this.y = 200;
    Common.stage.addChild(this);
    this.line.focus();
  }

  hide(): void {
    this.detach();
  }

  private addButton(text: string, x: number, press: () => void, y = 6, color = 0x2a5a9a): void {
    const button = this.addChild(caption(text, x, y));
    button.color = color;
    button.on('tap', (_: TouchInput) => press());
  }

  private sendLine(): void {
    const { text } = this.line;
    // Leaves the typed text in the field when it is not accepted in this edition.
    if (!text || Common.config.getConfig('resVersion') !== DEVELOPERS_EDITION) return;
    // For `guide|1,217,0` the target is "1,217,0". Without a bar it is undefined, which the
    // branches below must cope with.
    const [, target] = text.split('|');
    Consoles.trace(text);
    this.line.text = '';
    // Must be tested before "guide", which "guideFun" contains. Both are looked for anywhere in
    // the line, so a command for the server cannot contain "guide".
    if (text.includes('guideFun')) this.replay(target);
    else if (!text.includes('guide')) send(text);
    else if (target) {
      this.hide();
      GuideManager.show(target);
    } else ErrorCode.addCode(0, '输入的跳转有误');
  }

  /** Plays the tutorial of a function again. `target` is "group;function". */
  private replay(target = ''): void {
    // "1;5" gives group 1 and function 5. A missing part becomes 0, but a part that is no number
    // becomes NaN, since defaults replace only undefined; a NaN function finds no entry in the
    // list.
    const [group = 0, functionId = 0] = target.split(';').map(Number);
    const table = GuideDefinition.instance;
    const opened = FunDefinition.instance.list[functionId];
    // The function must exist and the group's guide must belong to it. Both are checked before
    // anything changes, so a wrong target leaves the console open and the tutorial data as they
    // were.
    if (!opened || table.getGuide(group)?.function_id !== functionId) {
      ErrorCode.addCode(0, '输入的有误');
      return;
    }
    this.hide();
    table.delGuide(group);
    const guide = GuideData.instance;
    // The function is queued and the flag set before the notice is shown.
    guide.funList.push(opened);
    guide.fristBol = true;
    FunOpenPanel1.instance.show(OpenNotice.guided);
    RoleData.instance.autoFight = false;
  }
}

function field(x: number, y: number, width: number, height: number, size: number): TextInput {
  return Object.assign(new TextInput(), { x, y, width, height, size, color: 0x000000, editable: true });
}

function caption(text: string, x: number, y: number): Label {
  return Object.assign(new Label(), { x, y, size: 18, color: 0x000000, text });
}
