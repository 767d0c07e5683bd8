import { WarData } from '../../battle/WarData';
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { GuideData } from './GuideData';
import { GuideKind, type GuideVo } from './GuideDefinition';

/** The step that ends the opening battle. */
export const BATTLE_END = 8;

export function endsBattle({ type, step }: GuideVo): boolean {
  return type === GuideKind.steps && step === BATTLE_END;
}

/** Ends that step, and goes from the opening battle to the main screen. */
export function leaveBattle(vo: GuideVo): void {
  GuideData.instance.completeGuide(vo);
  WarData.instance.stop();
  Common.scene.showScene(Constants.SCENE_ID_MAIN);
  Channel.startFun('getNativeFun', 'passPoint_1');
}
