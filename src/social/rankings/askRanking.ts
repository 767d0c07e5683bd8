import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { PaiHangData, type Ranking } from './PaiHangData';
import { PaiHangEvent } from './PaiHangEvents';

/** Loads a ranking, and returns what a `RankingPopup` needs to show it. */
export function askRanking(type: Ranking) {
  dispatch(new PaiHangEvent({ type }));
  const ranking = () => PaiHangData.instance.of(type);
  return { rows: () => ranking()?.list ?? [], own: () => ranking()?.myPaiMing };
}
