/*
 * Works through a stage's speech as a queue: `show` fills it and takes the first line, and each
 * tap takes the next. When the queue is empty, the panel closes and hands the stage on to the
 * duel.
 */
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import { type Parts, tween } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { startDuel } from './duelBattle';
import { YqdxDiaPanelSkin } from './skins';
import type { YqdxVo } from './YqdxDefinition';

const STEPS_IN = 300;
const MIDDLE = 320;

export interface YqdxDiaPanel extends Parts<typeof YqdxDiaPanelSkin> {}

/** The defender of a stage steps in from one side and speaks, line by line. Then the line-up opens. */
export class YqdxDiaPanel extends Popup {
  static override readonly skin = YqdxDiaPanelSkin;

  static get instance(): YqdxDiaPanel {
    return only(YqdxDiaPanel);
  }

  private vo: YqdxVo | undefined;
  private lines: string[] = [];

  show(stage: YqdxVo): void {
    const { name, pic } = UnitDefinition.instance.getMonster(stage.client_monster);
    this.vo = stage;
    // Empty parts are dropped because `next` takes an empty line for the end of the speech: "a||b"
    // gives two lines.
    this.lines = stage.client_talk.split('|').filter(Boolean);
    this.nameLb.text = `【${name}】`;
    this.mc.show(`${pic}_l`);
    // Starts at 0 or 640, both 320 away from the middle.
    this.mc.x = Math.random() < 0.5 ? 0 : 2 * MIDDLE;
    tween(this.mc).to({ x: MIDDLE }, STEPS_IN);
    this.open();
    this.next();
  }

  private next(): void {
    const line = this.lines.shift();
    if (line) {
      this.txt.text = line;
      return;
    }
    this.close();
    if (this.vo) startDuel(this.vo);
  }

  protected override onTap(): void {
    this.next();
  }
}
