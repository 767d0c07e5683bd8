import { reader } from './Definition';
import { getXML } from './dataFiles';

/** The numbers that features are tuned with, by id. */
export class ConfigDefinition {
  static get instance() {
    return reader(ConfigDefinition);
  }

  readonly list: Record<number | string, string | undefined> = {};

  show(): void {
    for (const { id, value } of getXML('game_config') ?? []) this.list[Number(id)] = value ?? '';
  }

  /** A number, or a list in the form that its reader expects. */
  getValueById(id: number | string): string | undefined {
    return this.list[id];
  }
}

/** One of these numbers; 0 when the table lacks it. */
export function tuning(id: number): number {
  return Number(ConfigDefinition.instance.getValueById(id)) || 0;
}

/** One that is written otherwise, such as a price; empty when the table lacks it. */
export function tuningText(id: number): string {
  return ConfigDefinition.instance.getValueById(id) ?? '';
}

/** One that is a list of numbers, "20;40;60". */
export function tuningList(id: number): number[] {
  return tuningText(id).split(';').map(Number);
}
