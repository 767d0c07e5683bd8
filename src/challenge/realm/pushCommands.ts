/*
 * Reacts to changes in the realm that the player did not cause in a window. Each command either
 * stores a value in MiJingData, where battle and map code read it, or dispatches a further event
 * that renews the data. They keep no state of their own.
 */
import { FormationData } from '../../battle/FormationData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { after } from '../../engine';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { openWindow } from '../../ui/window/openWindow';
import { MiJingData, RunEnd } from './MiJingData';
import { type MiJingChangeEvent1, type MiJingChangeEvent3, MiJingEvent, MiJingEvent1 } from './MiJingEvents';
import { tellEnd } from './runEnd';

const MAIL = 8;
const TO_MAIL = 6000;
const TO_END = 800;

export class MiJingChangeCommand implements ICommand {
  execute(): void {
    if (FunVo.isOpen(Fun.secretRealm)) dispatch(new MiJingEvent1());
  }
}

/**
 * Text such as '3' becomes 3. A missing or unreadable value becomes 0 rather than NaN.
 */
export class MiJingChangeCommand1 implements ICommand<MiJingChangeEvent1> {
  execute({ data }: MiJingChangeEvent1): void {
    MiJingData.instance.maxstage = Number(data) || 0;
  }
}

/** Ends the run. Its rewards come by mail. If the line-up for a fight in the realm is open, it closes. */
export class MiJingChangeCommand2 implements ICommand {
  execute(): void {
    after(TO_MAIL, () => GetGameTishiPanel.instance.show(0, MAIL));
    const isLiningUp = Common.ui.hasModule(Constants.UI_ID_FORMATION);
    // Other kinds of battle use the same line-up window, so the type decides whether it is the
    // realm's.
    if (isLiningUp && FormationData.instance.type === WarType.TYPE24) {
      Common.ui.hideAll();
      openWindow(Constants.UI_ID_COPY);
    }
    dispatch(new MiJingEvent1());
  }
}

/** If the run ended in a battle, the player is told after the battle's result. */
export class MiJingChangeCommand3 implements ICommand<MiJingChangeEvent3> {
  execute({ data }: MiJingChangeEvent3): void {
    // Only a missing reason counts as outside a battle. Any other value is kept, even 0.
    const end = data?.eventType ?? RunEnd.outside;
    // `realmBattle.shown` reads this later, when the result of the battle appears.
    MiJingData.instance.endBol = end;
    if (end === RunEnd.outside) after(TO_END, tellEnd);
  }
}

export class MiJingChangeCommand4 implements ICommand {
  execute(): void {
    dispatch(new MiJingEvent());
  }
}
