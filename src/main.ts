import { install } from './app/install';
import { Main } from './core/boot/Main';

install();

/** The page starts the game through it, and the phone app around the page calls it by this name. */
Object.assign(window, { Main });
