/*
 * Opens the ranking popup and the reward band popup with made-up data. Two base views hold the
 * common settings, and the buttons spread them into new objects with a few fields replaced, so one
 * case can't affect another.
 */
import type { BillVo } from '../../../src/social/rankings/PaiHangData';
import { AutoUtil } from '../../../src/ui/AutoUtil';
import { BandPopup, type BandView } from '../../../src/ui/rankings/BandPopup';
import { RankingPopup, type RankingView } from '../../../src/ui/rankings/RankingPopup';
import { Flow } from '../flow';
import { goods, items } from '../samples';

const NAMES = ['青梅煮酒论英雄', '云中鹤', '铁马冰河', '赤兔', '大风起兮云飞扬', '子龙'];

/**
 * Names repeat after six, so rank 14 takes index 2. The value falls with the rank: rank 2 has
 * 4,900,000. Ranks from 4 on carry title 0.
 */
const row = (rank: number): BillVo => ({
  rank,
  pid: 2_000_000 + rank,
  name: NAMES[rank % NAMES.length]!,
  level: 90 - rank,
  pictureId: 0,
  titleId: rank < 4 ? rank : 0,
  value: Math.round(9_800_000 / rank),
  show: true,
});

const ranking: RankingView = {
  title: 1002340,
  heads: [1002349, 1002350],
  // The ranks have gaps after 3, 6 and 8, so a place in the list is not the same as a rank.
  rows: () => [1, 2, 3, 5, 6, 8, 14].map(row),
  // Rank 0 would divide by zero and give an infinite value, so the value is replaced after the
  // spread.
  own: () => ({ ...row(0), pid: 1, name: '云中鹤', value: 12_400 }),
  value: ({ value }) => AutoUtil.getNumberStr(value),
  icon: 'ui_json.power',
  most: 1000,
};

const bands: BandView = {
  title: 1002340,
  note: 1002341,
  bands: [
    { from: 1, to: 1, reward: [goods, items].join(';') },
    { from: 2, to: 2, reward: goods },
    { from: 3, to: 3, reward: goods },
    { from: 4, to: 10, reward: items },
    { from: 1001, to: 1500, reward: items },
    { from: 1501, to: 2000, reward: '[gold:0:20]' },
    { from: 2001, to: 9999, reward: '[gold:0:10]' },
  ],
  most: 2000,
};

const open: Record<string, () => void> = {
  排行: () => RankingPopup.instance.show(ranking),
  已上榜: () => RankingPopup.instance.show({ ...ranking, own: () => row(1234), icon: undefined }),
  尚无排行: () => RankingPopup.instance.show({ ...ranking, rows: () => [], own: () => undefined }),
  名次奖励: () => BandPopup.instance.show(bands),
  // Rank 7 falls into the band from 4 to 10, while rank 0 in the next case lies in none.
  我的奖励: () => BandPopup.instance.show({ ...bands, own: () => ({ rank: 7 }) }),
  未上榜: () => BandPopup.instance.show({ ...bands, own: () => ({ rank: 0 }) }),
};

export default () => new Flow().buttons(open);
