/*
 * Carries what the server pushes into the shared YtTianxiaData and, for hired troops, into
 * FormationData. Commands that change the realm write the data first and raise a counter last, so
 * that whoever listens to the counter reads the new state.
 */
import { FormationData } from '../../battle/FormationData';
import type { ICommand } from '../../core/mvc/ICommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { postRow, YtTianxiaData } from './YtTianxiaData';
import type {
  YtTianxiaChangeEvent,
  YtTianxiaChangeEvent1,
  YtTianxiaChangeEvent2,
  YtTianxiaNPCEvent,
  YtTianxiaRwChangeEvent,
} from './YtTianxiaEvents';

const realm = () => YtTianxiaData.instance;

export class YtTianxiaChangeCommand implements ICommand<YtTianxiaChangeEvent> {
  execute({ data }: YtTianxiaChangeEvent): void {
    const cities = data?.cityVos;
    // A push without a list of cities still raises the counter below.
    if (Array.isArray(cities)) for (const city of cities) realm().openCity(city);
    realm().update++;
  }
}

export class YtTianxiaChangeCommand1 implements ICommand<YtTianxiaChangeEvent1> {
  execute({ data }: YtTianxiaChangeEvent1): void {
    if (data?.cityVo) realm().openCity(data.cityVo);
    realm().update++;
  }
}

export class YtTianxiaChangeCommand2 implements ICommand<YtTianxiaChangeEvent2> {
  execute({ data: officers }: YtTianxiaChangeEvent2): void {
    // The whole list is filed under the city of its first officer, so one push has to concern a
    // single city. An empty list names no city and changes nothing.
    const [first] = Array.isArray(officers) ? officers : [];
    if (!first) return;
    realm().updateCity({ cityId: postRow(first.officialId).city_id, officers });
    realm().update++;
  }
}

export class YtTianxiaRwChangeCommand implements ICommand<YtTianxiaRwChangeEvent> {
  execute({ data }: YtTianxiaRwChangeEvent): void {
    if (!data) return;
    // A missing field counts as zero, which clears the waiting incomes.
    realm().gzhRwBol = data.rewards ?? 0;
    realm().gzhRwTime = data.subTime ?? 0;
    realm().notechange++;
    // The icon's red dot depends on gzhRwBol, so the dots get their own signal besides notechange.
    HongDianData.instance.update++;
  }
}

export class YtTianxiaNPCCommand implements ICommand<YtTianxiaNPCEvent> {
  execute({ data }: YtTianxiaNPCEvent): void {
    // Zero or a missing number leaves the reserve as it was.
    if (data?.npcNum) FormationData.instance.keepInReserve(data.npcNum);
  }
}
