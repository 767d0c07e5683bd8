/*
 * Fills a strip with country tabs and keeps the selection in `RoleAllData`, so lists that filter
 * by country read it from there.
 */
import type { List } from '../engine';
import { countryTabs, RoleAllTabRender } from '../heroes/cards/RoleAllTabRender';
import { RoleAllData } from '../heroes/RoleAllData';
import { onRecordTap, showRecords } from '../ui/records';

/** Tabs for selecting a country, or all. The selection is `RoleAllData.countryId`. */
export function countryStrip(strip: List, chosen: () => void): void {
  strip.cellClass = RoleAllTabRender;
  showRecords(strip, countryTabs);
  onRecordTap(strip, ({ idx }: { idx: number }) => {
    if (idx === RoleAllData.instance.countryId) return;
    chooseCountry(strip, idx);
    chosen();
  });
}

/**
 * Does not call `chosen`, so a caller that resets the country must redraw its own list. The
 * country is set first because the refreshed tabs show it.
 */
export function chooseCountry(strip: List, country: number): void {
  RoleAllData.instance.countryId = country;
  strip.refresh();
}
