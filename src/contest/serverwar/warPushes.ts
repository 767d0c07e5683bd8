/*
 * Takes in two pushes about the server war: the player's own numbers, and the stage of the round.
 * Both write to the shared `CountryWarData` first and then raise two counters, so whoever reacts
 * to a counter finds the new values. A push without data changes nothing.
 */
import type { ICommand } from '../../core/mvc/ICommand';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { CountryWarData, WarStage } from './CountryWarData';
import type { CountryWarSeqChangeEvent, CountryWarStateChangeEvent } from './CountryWarEvents';

const NOTICE = 6;

export class CountryWarSeqChangeCommand implements ICommand<CountryWarSeqChangeEvent> {
  execute({ data }: CountryWarSeqChangeEvent): void {
    if (!data) return;
    const war = CountryWarData.instance;
    // A field that is missing counts as 0 and does not keep its old value: `{ like: 1 }` also sets
    // `seqNum` to 0.
    war.seqNum = data.seqNum ?? 0;
    war.like = data.like ?? 0;
    // Raised although the stage itself stays the same. A counter differs after every push, even if
    // the push repeats the old values.
    war.stageChange++;
    HongDianData.instance.update++;
  }
}

/** Changes the stage of the round. The player is called when fights begin for the first time. */
export class CountryWarStateChangeCommand implements ICommand<CountryWarStateChangeEvent> {
  execute({ data }: CountryWarStateChangeEvent): void {
    if (!data) return;
    const war = CountryWarData.instance;
    war.stage = (data.stage ?? 0) as WarStage;
    war.stageChange++;
    HongDianData.instance.update++;
    // This comes after the counters, so that every change of stage is noticed, even without a
    // call. `hasCalled` is still unset if the feature is not open, so a later push can make the
    // call.
    if (war.stage !== WarStage.fighting || war.hasCalled || !FunVo.isOpen(Fun.serverWar)) return;
    war.hasCalled = true;
    GetGameTishiPanel.instance.show(0, NOTICE);
  }
}
