import { reader } from './Definition';
import { getXML } from './dataFiles';

/** The tuning values of all features, by id. */
export class ConfigDefinition {
  static get instance() {
    return reader(ConfigDefinition);
  }

  readonly list: Record<number | string, string | undefined> = {};

  show(): void {
    for (const { id, value } of getXML('game_config') ?? []) this.list[Number(id)] = value ?? '';
  }

  /** The value as text: a number, or a list in the form that its feature expects. */
  getValueById(id: number | string): string | undefined {
    return this.list[id];
  }
}

/** A tuning value that is a number; 0 if the table lacks it. */
export function tuning(id: number): number {
  return Number(ConfigDefinition.instance.getValueById(id)) || 0;
}

/** A tuning value as text, such as a price; empty if the table lacks it. */
export function tuningText(id: number): string {
  return ConfigDefinition.instance.getValueById(id) ?? '';
}

/** A tuning value that is a list of numbers, such as "20;40;60". */
export function tuningList(id: number): number[] {
  return tuningText(id).split(';').map(Number);
}
