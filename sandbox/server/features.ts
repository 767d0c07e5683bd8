import { attempts } from './attempts';
import { bag } from './bag';
import { clock } from './clock';
import { consoles } from './console';
import type { Feature } from './Feature';
import { guide } from './guide';
import { growth } from './heroes';
import { idle } from './idle';
import { login } from './login';
import { mails } from './mail';

/** Everything that the server can do. What the client learns at its login comes in this order. */
export const features: readonly Feature[] = [
  login,
  guide,
  growth,
  bag,
  clock,
  attempts,
  mails,
  idle,
  consoles,
];
