/** Puts a text onto the phone's clipboard. */
export function copyText(text: string): void {
  // Pages without https have no `clipboard`, and some apps forbid writing to it.
  const copied = navigator.clipboard?.writeText(text) ?? Promise.reject();
  copied.catch(() => copySelected(text));
}

function copySelected(text: string): void {
  const field = document.createElement('textarea');
  Object.assign(field, { value: text, readOnly: true });
  document.body.append(field);
  field.select();
  document.execCommand('copy');
  field.remove();
}
