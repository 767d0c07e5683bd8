import type { ICommand } from '../../core/mvc/ICommand';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { DuelStage, FristZhdData } from './FristZhdData';
import type {
  FristZhdChangeEvent,
  FristZhdChangeEvent1,
  FristZhdppEvent1,
  FristZhdppEvent2,
} from './FristZhdEvents';

/** The notice that leads to the contest. It does not show if the player is there already. */
const NOTICE = 10;
/** ms in which both players see the banned heroes. */
const REVEAL = 6000;

const contest = () => FristZhdData.instance;

/** Takes in news of the duel, and calls the player to it. */
function goOn(news: Partial<FristZhdData>): void {
  const { stage: before, pptime } = contest();
  Object.assign(contest(), news);
  const { stage } = contest();
  if (before === DuelStage.none && stage > DuelStage.none) {
    contest().isNew = pptime > 0;
    contest().pptime = 0;
  }
  // Calls the player, who may be on the main screen after a lost connection.
  if (stage > DuelStage.none) GetGameTishiPanel.instance.show(0, NOTICE);
  if (before === DuelStage.ban && stage === DuelStage.place) contest().revealEnd = serverNow() + REVEAL;
  contest().duelUpdate++;
}

export class FristZhdppCommand1 implements ICommand<FristZhdppEvent1> {
  execute({ data }: FristZhdppEvent1): void {
    if (!data) return;
    const { matchPeakInfo, foriHeros = [], stage = 0, fighting = 0, endTime = 0 } = data;
    const difRole = matchPeakInfo ?? contest().difRole;
    goOn({ difRole, foriHeros, fighting, dijilen1: stage, pptime1: endTime });
  }
}

export class FristZhdppCommand2 implements ICommand<FristZhdppEvent2> {
  execute({ data }: FristZhdppEvent2): void {
    if (data) goOn({ dijilen: data.ensembleStage ?? 0 });
  }
}

export class FristZhdChangeCommand implements ICommand<FristZhdChangeEvent> {
  execute({ data }: FristZhdChangeEvent): void {
    if (!data) return;
    contest().lianshNum = data.winNum ?? 0;
    contest().code2 = data.code ?? 0;
  }
}

export class FristZhdChangeCommand1 implements ICommand<FristZhdChangeEvent1> {
  execute({ data }: FristZhdChangeEvent1): void {
    // A push without a payload brings an empty object.
    const [start = 0, now = 0] = Array.isArray(data) ? data : [];
    contest().startime = start > now ? serverNow() + start - now : 0;
    contest().startime1++;
    if (start > now && FunVo.isOpen(Fun.peakContest)) GetGameTishiPanel.instance.show(0, NOTICE);
  }
}
