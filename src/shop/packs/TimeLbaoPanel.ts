import { ExchangePage } from '../../activity/offers/ExchangePage';
import { TimeHdAdd } from '../../activity/offers/TimeHdAdd';
import { TimeHdData } from '../../activity/TimeHdData';
import { pageOf } from '../../ui/window/pageOf';

/** Packs that are paid for first and then claimed. */
class TimeLbaoPanel1 extends TimeHdAdd {}

const packs = (kind: number, banner: string, hero: string) => pageOf(TimeLbaoPanel1, { kind, banner, hero });

const exchange = (kind: number, hero: string) =>
  pageOf(ExchangePage, { activity: () => TimeHdData.instance.getBol(kind), banner: 'exchange', hero });

/** The pages of the packs that are sold for a few days, by the kind of event. */
export const pages: Readonly<Record<number, ReturnType<typeof pageOf>>> = {
  72: packs(72, 'packs', 'guanyu'),
  73: packs(73, 'values', 'xunyu'),
  74: packs(74, 'limited', 'zhaoyun'),
  75: exchange(75, 'lvmeng'),
  76: exchange(76, 'diaochan'),
  77: exchange(77, 'zhangfei'),
};
