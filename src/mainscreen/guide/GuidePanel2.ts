import { WarData } from '../../battle/WarData';
import type { BattleVo } from '../../campaign/BattleDefinition';
import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { only } from '../../core/util/only';
import { AutoUtil } from '../../ui/AutoUtil';
import { StoryDefinition } from './StoryDefinition';
import { StoryPanel } from './StoryPanel';
import { GuidePanel2Skin } from './skins';

/** The battle's buttons reach this far up from the lower edge. */
const FOOT = 114;

export enum Story {
  beforeBattle = 1,
  afterWin = 2,
}

declare module '../../core/panels' {
  interface LazyPanels {
    GuidePanel2: GuidePanel2;
  }
}

/** The dialogue of a campaign stage, before its battle or after a win. The battle pauses meanwhile. */
export class GuidePanel2 extends StoryPanel {
  static override readonly skin = GuidePanel2Skin;

  static get instance(): GuidePanel2 {
    return only(GuidePanel2);
  }

  vo: BattleVo | undefined;
  type = Story.beforeBattle;
  private readonly whole = this.bg.height;

  constructor() {
    super();
    // The text stands above the battle's buttons, which are nearer on a low screen.
    this.viewgroup.y -= isDacePfWidth() ? 66 : 30;
    // When the player leaves the battle, the dialogue is removed. Its next line would otherwise bring it back.
    this.on('removed', this.hush, this);
  }

  /** Shows the line that `WarData.duihuaNum` has reached. Set that to 1 before you open a dialogue. */
  play(stage: BattleVo | undefined, type: Story = Story.beforeBattle): void {
    if (!stage) return;
    this.vo = stage;
    this.type = type;
    this.hush();
    const story = type === Story.beforeBattle ? stage.story : stage.story2;
    if (!story) return;
    const line = StoryDefinition.instance.getVo(story, WarData.instance.duihuaNum);
    if (!line) {
      this.end();
      return;
    }
    this.say(line);
    // As long as there is a battle, the buttons at the foot stay within reach. They speed it up or leave it.
    this.bg.height = type === Story.beforeBattle ? Common.stageHeight - FOOT - this.bg.y : this.whole;
    AutoUtil.add(this, Common.stage);
  }

  protected override next(): void {
    WarData.instance.duihuaNum++;
    this.play(this.vo, this.type);
  }

  /** The phone's back button ends the whole dialogue. */
  back(): void {
    this.hush();
    this.end();
  }

  private end(): void {
    AutoUtil.remove(this);
    if (this.type === Story.beforeBattle) {
      resumeBattle();
      return;
    }
    WarData.instance.deadUnit2++;
    Common.popUp.showPopUp(Constants.POP_ID_WARRESULT);
  }

  hide(): void {
    this.hush();
    AutoUtil.remove(this);
    resumeBattle();
  }
}

function resumeBattle(): void {
  const war = WarData.instance;
  war.pause = false;
  war.pauseChange++;
}
