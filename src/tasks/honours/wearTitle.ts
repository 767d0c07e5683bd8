import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { TitleVo } from '../../core/tables/TitleDefinition';
import { RoleData } from '../../heroes/RoleData';
import { GuideManager } from '../../ui/managers/GuideManager';
import { TargetTitleOffEvent, TargetTitleOnEvent } from '../TargetEvents';
import { TitleData } from './TitleData';

const [EARN, WEAR, TAKE_OFF] = [1002513, 1002514, 1002515];

type Title = Readonly<TitleVo>;

/** Text id for the button of a title. */
export function titleButton({ id }: Title): number {
  if (id === RoleData.instance.titleId) return TAKE_OFF;
  return TitleData.instance.hasTitle(id) ? WEAR : EARN;
}

/** Wears a title, takes it off, or leads to where it is earned. `leave` runs before the player is led away. */
export function wearTitle({ id: titleId, guide }: Title, leave?: () => void): void {
  // The player can also take off a title that they have lost.
  if (titleId === RoleData.instance.titleId) dispatch(new TargetTitleOffEvent({ titleId }));
  else if (TitleData.instance.hasTitle(titleId)) dispatch(new TargetTitleOnEvent({ titleId }));
  else {
    leave?.();
    GuideManager.show(guide);
  }
}
