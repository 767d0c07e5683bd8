/** An attribute's code and value. Percentages are stored times 100. */
export type Attribute = [code: string, value: number];

/** Reads "[att:100];[hp:500]" in the order written. Entries without a value are left out. */
export function getAttributesArray(attributes: string | undefined): Attribute[] {
  const found: Attribute[] = [];
  for (const entry of (attributes ?? '').split(';')) {
    const [code, value] = entry.replace(/^\s*\[|\]\s*$/g, '').split(entry.includes(':') ? ':' : ',');
    if (code && value) found.push([code, Number(value)]);
  }
  return found;
}

/** The first attribute; an empty list if there is none. */
export function getOneAttributes(attributes: string | undefined): Attribute | [] {
  return getAttributesArray(attributes)[0] ?? [];
}

/** The total of each attribute, by its code. */
export function getAttributesList(attributes: string | undefined): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const [code, value] of getAttributesArray(attributes)) sums[code] = (sums[code] ?? 0) + value;
  return sums;
}

/** The reverse of `getAttributesList`: a list of attributes, without those that are 0. */
export const attributesIn = (values: Readonly<Record<string, number>>): Attribute[] =>
  Object.entries(values).filter(([, value]) => value);

/** Adds an attribute to the one with the same code, or at the end if there is none. */
export function addAttribute(sums: Attribute[], [code, value]: Attribute): void {
  const sum = sums.find(([known]) => known === code);
  if (sum) sum[1] += value;
  else sums.push([code, value]);
}

/**
 * Raises an attribute by a percentage: "att_percent" 1000 makes 110 of "att" 100. If that attribute is missing, the
 * percentage is added as an attribute of its own. Some kinds of gear round up, others down.
 */
export function raiseByPercent(
  sums: Attribute[],
  [code, percent]: Attribute,
  round: (value: number) => number,
): void {
  const raised = sums.find(([known]) => `${known}_percent` === code);
  // Calculated with whole numbers, because 100 * 1.1 is a little more than 110.
  if (raised) raised[1] = round((raised[1] * (10000 + percent)) / 10000);
  else sums.push([code, percent]);
}
