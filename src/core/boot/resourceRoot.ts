import { Main } from './Main';
import { page } from './page';

/** Where the resources of channels with a content host of their own lie. */
const HOSTS = {
  plume: 'https://res.plume.example.com/resource/',
  tarnPlume: 'https://res.tarn-plume.example.com/resource/',
  vesk: 'https://res.vesk.example.com/resource/',
  calder: 'https://res.calder.example.com/',
  vietnam: 'https://res.vn.example.com/resource/',
  japan: 'https://res.jp.example.com/resource/',
  sorrel: 'https://res.sorrel.example.com/resource/',
  sorrel3: 'https://res3.sorrel.example.com/resource/',
  hobbet: 'https://res.hobbet.example.com/resource/',
};

/** The folder that all resources of this channel lie in. */
export function resourceRoot(): string {
  const native = !page.isH5;
  if (Main.VERSION(Main.PF_PLUME)) return HOSTS.plume;
  if (Main.VERSION(Main.PF_TARN_PLUME)) return HOSTS.tarnPlume;
  if (Main.VERSION(Main.PF_VESK, Main.PF_DREL)) return HOSTS.vesk;
  if (Main.VERSION(Main.PF_CALDER) && native) return `${HOSTS.calder}${page.language}/resource/`;
  if (Main.is_YN && native) return HOSTS.vietnam;
  if (Main.is_jp && native) return HOSTS.japan;
  if (Main.isLoginCheckType) return HOSTS.sorrel;
  if (Main.VERSION(Main.PF_SORREL3)) return HOSTS.sorrel3;
  if (Main.isHobbet()) return HOSTS.hobbet;
  return 'resource/';
}
