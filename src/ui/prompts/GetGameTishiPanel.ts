import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { CornerPrompt } from './CornerPrompt';
import type { Notice, NoticeKind } from './notices';
import { GetGameTishiPanelSkin } from './skins';

const WORLD_BOSS = 0;

export interface GetGameTishiPanel extends Parts<typeof GetGameTishiPanelSkin> {}

/** Tells the player what has begun or is finished elsewhere in the game, and leads there. */
export class GetGameTishiPanel extends CornerPrompt {
  static override readonly skin = GetGameTishiPanelSkin;

  static get instance(): GetGameTishiPanel {
    return only(GetGameTishiPanel);
  }

  constructor() {
    super('notices', { title: 1001838, button: 1001837 });
  }

  override show(id: number, type: number, pid = 0, name = ''): void {
    super.show(id, type, pid, name);
    // Each world boss is announced once. A player who was there when it came is not told later.
    if (type === WORLD_BOSS && Common.scene.nowSceneId !== Constants.SCENE_ID_WAR)
      BossData.instance.bossBol = false;
  }

  protected override fill(kind: NoticeKind, notice: Notice): void {
    super.fill(kind, notice);
    const face = kind.face?.(notice);
    this.pic.visible = !face;
    this.head.visible = !!face;
    Object.assign(this.head, face);
  }
}
