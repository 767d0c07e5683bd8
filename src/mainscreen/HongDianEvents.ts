import { pushEvent } from '../core/net/pushes';
import type { IconInfo } from './HongDianData';

/** The server lights red dots. */
export class HongDianEvent extends pushEvent<number[]>('core.HongDianEvent') {}

/** The server says which icons' features run. */
export class IconInfoEvent extends pushEvent<IconInfo[]>('core.IconInfoEvent') {}
