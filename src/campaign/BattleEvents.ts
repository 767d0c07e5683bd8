import { pushEvent } from '../core/net/pushes';

/** The strongholds bring more or less than before: reward strings by the minutes in which they bring it. */
export class BattleChangeEvent extends pushEvent<Partial<Record<number, string>>>('core.BattleChangeEvent') {}
