import { BossData } from '../../campaign/BossData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { openWindow } from '../window/openWindow';
import { CornerPrompt, type Notice, type NoticeKind, type NoticeKinds } from './CornerPrompt';
import { GetGameTishiPanelSkin } from './skins';

const WORLD_BOSS = 0;

const text =
  (id: number) =>
  ({ name }: Notice) =>
    lang(id, name);

const open = (window: string, tab: number) => () => {
  openWindow(window, tab);
  return undefined;
};

export interface GetGameTishiPanel extends Parts<typeof GetGameTishiPanelSkin> {}

/** Tells what has begun or is finished elsewhere in the game, and leads there. */
export class GetGameTishiPanel extends CornerPrompt {
  static override readonly skin = GetGameTishiPanelSkin;

  static get instance(): GetGameTishiPanel {
    return only(GetGameTishiPanel);
  }

  /** Features add what else they have to tell. */
  static readonly kinds: NoticeKinds = {
    [WORLD_BOSS]: {
      icon: 'tipBtn_json.topBtn_2',
      text: text(1001830),
      go: open(Constants.UI_ID_BOSS, 2),
    },
    // The mine in the field is worked out.
    2: { icon: 'tipBtn_json.fun_38', text: text(1002806), go: open(Constants.UI_ID_YEWAI, 0) },
    // Something happens at sea.
    5: {
      icon: 'tipBtn_json.fun_173',
      text: text(1006431),
      go: open(Constants.UI_ID_YUANZHHAIYU, 0),
    },
    // The war between servers begins.
    6: {
      icon: 'tipBtn_json.fun_92',
      text: text(1006573),
      go() {
        Common.scene.showScene(Constants.SCENE_ID_COUNTRY);
        Common.ui.showUI(Constants.UI_ID_COUNTRY_WAR);
        return undefined;
      },
    },
    // A timed task is done.
    7: { icon: 'tipBtn_json.topBtn_h_4', text: text(1005901), go: open(Constants.UI_ID_TIMETASK, 0) },
    // A mail tells of the secret realm.
    8: {
      icon: 'tipBtn_json.topBtn_d_8',
      button: 1007751,
      text: text(1007752),
      go: open(Constants.UI_ID_EMAIL, 0),
    },
    // The peak contest is about to begin.
    10: { icon: 'tipBtn_json.topBtn_4', text: text(1007957), go: open(Constants.UI_ID_FRISTZHD, 0) },
  };

  constructor() {
    super(GetGameTishiPanel.kinds, { title: 1001838, button: 1001837 });
  }

  override show(id: number, type: number, pid = 0, name = ''): void {
    super.show(id, type, pid, name);
    // Once for each world boss.
    if (type === WORLD_BOSS && this.parent) BossData.instance.bossBol = false;
  }

  protected override fill(kind: NoticeKind, notice: Notice): void {
    super.fill(kind, notice);
    const face = kind.face?.(notice);
    this.pic.visible = !face;
    this.head.visible = !!face;
    Object.assign(this.head, face);
  }
}
