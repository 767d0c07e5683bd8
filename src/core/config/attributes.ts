/** An attribute's code and value. Percentages are stored times 100. */
export type Attribute = [code: string, value: number];

/** Reads "[att:100];[hp:500]" in the order written; entries without a value are skipped. */
export function getAttributesArray(attributes: string | undefined): Attribute[] {
  const found: Attribute[] = [];
  for (const entry of (attributes ?? '').split(';')) {
    const [code, value] = entry.replace(/^\s*\[|\]\s*$/g, '').split(entry.includes(':') ? ':' : ',');
    if (code && value) found.push([code, Number(value)]);
  }
  return found;
}

/** The first attribute; an empty list when there is none. */
export function getOneAttributes(attributes: string | undefined): Attribute | [] {
  return getAttributesArray(attributes)[0] ?? [];
}

/** The sum of the values of each code. */
export function getAttributesList(attributes: string | undefined): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const [code, value] of getAttributesArray(attributes)) sums[code] = (sums[code] ?? 0) + value;
  return sums;
}
