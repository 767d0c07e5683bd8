/*
 * Fills a language template with an amount and an interval.
 */
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';

const PER_MINUTES = 1009341;
/**
 * A key into the tuning table, not a number of minutes.
 */
const INTERVAL = 574;

/** A text such as "+52/60 min". */
export const incomeText = (amount: number): string => lang(PER_MINUTES, `+${amount}`, tuning(INTERVAL));
