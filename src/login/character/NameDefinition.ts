import { reader } from '../../core/tables/Definition';
import { getXML } from '../../core/tables/dataFiles';

/** Family and given names, from which new players get a random name. */
export class NameDefinition {
  static get instance() {
    return reader(NameDefinition);
  }

  private surnames: string[] = [];
  private male: string[] = [];
  private female: string[] = [];

  show(): void {
    const rows = getXML('namedata') ?? [];
    this.surnames = rows.flatMap(({ lastname }) => lastname || []);
    this.male = rows.map(({ male }) => male ?? '');
    this.female = rows.map(({ female }) => female ?? '');
  }

  /** A random name for the man (0) or the woman (1). Some consist of the family name alone. */
  getRandomName(figure: number): string {
    return pick(this.surnames) + pick(figure === 0 ? this.male : this.female);
  }
}

function pick(names: string[]): string {
  return names[Math.floor(Math.random() * names.length)] ?? '';
}
