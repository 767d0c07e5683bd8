import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { RoleAllData } from '../RoleAllData';
import { RoleAllTabRenderSkin } from './parts';

export interface CountryTab {
  /** The country; 0 for all. */
  idx: number;
  txt: number;
}

/** The filters above a grid: all countries, then each one. */
export const countryTabs: readonly CountryTab[] = [0, 1, 2, 3, 4].map((idx) => ({ idx, txt: 1001194 + idx }));

const PICTURES = [4, 7, 10, 13, 20];

export interface RoleAllTabRender extends Parts<typeof RoleAllTabRenderSkin> {}

/** A tab that filters the grid by country. */
export class RoleAllTabRender extends ListRenderer<CountryTab> {
  static override readonly skin = RoleAllTabRenderSkin;

  protected override draw({ idx, txt }: CountryTab): void {
    const picture = PICTURES[idx] ?? 0;
    this.btn.icon = `266_json.266_${picture}`;
    this.btn.setStatePicture('selected', `266_json.266_${picture + 2}`);
    this.btn.label = lang(txt);
    this.btn.selected = idx === RoleAllData.instance.countryId;
  }
}
