export type FormValue = string | number | undefined;

/** Posts a form, or a body that is already encoded, and returns the text of the answer. */
export async function post(url: string, form: Record<string, FormValue> | string): Promise<string> {
  const body = typeof form === 'string' ? form : encode(form);
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' };
  return answer(await fetch(url, { method: 'POST', headers, body }));
}

export async function get(url: string): Promise<string> {
  return answer(await fetch(url));
}

export function encode(form: Record<string, FormValue | boolean>): string {
  const values = Object.entries(form).map(([name, value]): [string, string] => [name, String(value ?? '')]);
  return new URLSearchParams(values).toString();
}

async function answer(response: Response): Promise<string> {
  // Only the part before the "?", because accounts and codes follow it, and errors end up in the console.
  if (!response.ok) throw new Error(`${response.url.split('?')[0]}: ${response.status}`);
  return response.text();
}

/** The record in an answer; undefined if the answer holds none. */
export function readJson<T extends object>(text: string): Partial<T> | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}
