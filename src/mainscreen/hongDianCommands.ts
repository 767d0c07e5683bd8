import { BattleData } from '../campaign/BattleData';
import type { ICommand } from '../core/mvc/ICommand';
import { HongDianData, type IconInfo, RedDot } from './HongDianData';
import type { HongDianEvent, IconInfoEvent } from './HongDianEvents';

/** What a feature does, beyond the dot, when the server sets its red dot or its icon. Features add theirs. */
export const onRedDot: Partial<Record<number, () => void>> = {
  [RedDot.idleCampaign]() {
    BattleData.instance.note = true;
    BattleData.instance.noteChange++;
  },
};
export const onIcon: Partial<Record<number, () => void>> = {};

/** Keeps the red dots that the server lights. */
export class HongDianCommand implements ICommand<HongDianEvent> {
  execute({ data }: HongDianEvent): void {
    if (data) this.result(true, data);
  }

  result(ok: boolean, ids?: number[]): void {
    if (!ok || !Array.isArray(ids)) return;
    const dots = HongDianData.instance;
    for (const id of ids.map(Number)) {
      onRedDot[id]?.();
      if (!dots.getState(id)) dots.hongDianList.push(id);
    }
    dots.update++;
  }
}

/** Keeps which icons' features run. */
export class IconInfoCommand implements ICommand<IconInfoEvent> {
  execute({ data }: IconInfoEvent): void {
    if (data) this.result(true, data);
  }

  result(ok: boolean, icons?: IconInfo[]): void {
    if (!ok || !Array.isArray(icons)) return;
    const dots = HongDianData.instance;
    dots.list = [];
    for (const icon of icons) {
      onIcon[Number(icon.id)]?.();
      dots.list.push({ ...icon });
    }
    dots.iconUpdate++;
  }
}
