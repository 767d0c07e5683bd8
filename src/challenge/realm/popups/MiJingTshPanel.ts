/*
 * Shows the leader of the boss's group and offers two ways on: the list of friends or the fight.
 * Both close this popup first, so the next view does not open on top of it. The end of the run
 * closes it too.
 */
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { leaderOf } from '../../../core/tables/MonsterGroupDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { Popup } from '../../../ui/popups/Popup';
import type { MiJingWfVo } from '../MiJingWfDefinition';
import { fightHere } from '../realmBattle';
import { endsWithRun } from './endsWithRun';
import { MiJingFriendPanel } from './MiJingFriendPanel';
import { MiJingTshPanelSkin } from './skins';

const AWAKE = 1007723;

export interface MiJingTshPanel extends Parts<typeof MiJingTshPanelSkin> {}

/** A boss that the player has summoned. The player can fight it, or call friends first. */
export class MiJingTshPanel extends Popup {
  static override readonly skin = MiJingTshPanelSkin;

  static get instance(): MiJingTshPanel {
    return only(MiJingTshPanel);
  }

  constructor() {
    super();
    endsWithRun(this);
    this.lb.text = lang(AWAKE);
    this.btn2.on('tap', () => {
      this.close();
      MiJingFriendPanel.instance.show();
    });
    this.btn3.on('tap', () => {
      this.close();
      fightHere();
    });
  }

  /**
   * The point is not kept, because `fightHere` takes no arguments. The friends button is disabled
   * while that function of the game is closed to the player.
   */
  show({ monsterId = '' }: MiJingWfVo): void {
    this.pic.show(`${leaderOf(monsterId).pic}_l`);
    this.btn2.enabled = FunVo.isOpen(Fun.friends);
    this.open();
  }
}
