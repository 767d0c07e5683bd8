import { begin } from './app/begin';
import { Main } from './core/boot/Main';
import { expectFeatures } from './core/wholeGame';
import { hostCalls } from './social/share/hostCalls';

begin();
expectFeatures(() => import('./app/install').then(({ install }) => install()));

/** The page starts the game through `Main`, and the phone app around the page calls its methods. */
Object.assign(window, { Main: Object.assign(Main, hostCalls) });
