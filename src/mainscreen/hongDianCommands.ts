import { offered } from '../core/features';
import type { ICommand } from '../core/mvc/ICommand';
import { HongDianData, type IconInfo } from './HongDianData';
import type { HongDianEvent, IconInfoEvent } from './HongDianEvents';

declare module '../core/features' {
  interface Feature {
    /** Callbacks for when the server lights a red dot, by its number in `RedDot`. */
    onRedDot?: Readonly<Partial<Record<number, () => void>>>;
    /** Callbacks that run when the server has sent the state of an icon, by the icon's id. */
    onIcon?: Readonly<Partial<Record<number, () => void>>>;
  }
}

/** Stores the red dots that the server lights. */
export class HongDianCommand implements ICommand<HongDianEvent> {
  execute({ data }: HongDianEvent): void {
    if (data) this.result(true, data);
  }

  result(ok: boolean, ids?: number[]): void {
    if (!ok || !Array.isArray(ids)) return;
    const dots = HongDianData.instance;
    for (const id of ids.map(Number)) {
      offered('onRedDot')[id]?.();
      if (!dots.getState(id)) dots.hongDianList.push(id);
    }
    dots.update++;
  }
}

/** Stores which icons' features run. */
export class IconInfoCommand implements ICommand<IconInfoEvent> {
  execute({ data }: IconInfoEvent): void {
    if (data) this.result(true, data);
  }

  result(ok: boolean, icons?: IconInfo[]): void {
    if (!ok || !Array.isArray(icons)) return;
    const dots = HongDianData.instance;
    dots.list = [];
    for (const icon of icons) {
      offered('onIcon')[Number(icon.id)]?.();
      dots.list.push({ ...icon });
    }
    dots.iconUpdate++;
  }
}
