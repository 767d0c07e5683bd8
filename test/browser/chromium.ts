import { execFileSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** `chromium-headless-shell` is the same browser without windows. It starts in half the time. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const PACKAGES = ['chromium', 'fontconfig', 'fonts-noto-cjk'];

function onPath(name: string): string | undefined {
  return (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find((file) => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

const installed = () => process.env.CHROMIUM ?? NAMES.map(onPath).find(Boolean);

/**
 * The path of the system's browser. If there is none, it is installed from the system's packages, where that is
 * allowed.
 */
export function chromiumPath(): string {
  const known = installed();
  if (known) return known;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    execFileSync('apt-get', ['update', '-qq'], { env, stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', '-qq', ...PACKAGES], { env, stdio: 'ignore' });
  }
  const fresh = installed();
  if (!fresh)
    throw new Error('The browser tests need Chromium: install it, or name it in the setting CHROMIUM.');
  return fresh;
}

/** Runs once before all tests. Otherwise several workers would install the browser at the same time. */
export function setup(): void {
  chromiumPath();
}
