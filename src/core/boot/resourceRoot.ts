/*
 * Picks the base address for resources by testing the channel in a fixed order: the first match
 * wins, and a relative folder is the fallback.
 */
import { Channel } from './Channel';
import { page } from './page';

/** Addresses of the resources, for channels with a content host of their own. */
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
  // An unset `isH5` counts as running inside an app.
  const native = !page.isH5;
  if (Channel.VERSION(Channel.PF_PLUME)) return HOSTS.plume;
  if (Channel.VERSION(Channel.PF_TARN_PLUME)) return HOSTS.tarnPlume;
  if (Channel.VERSION(Channel.PF_VESK, Channel.PF_DREL)) return HOSTS.vesk;
  // The language becomes a folder, so `page.language` must be set before this runs: "en" gives
  // `en/resource/` under the host. In a browser this test fails and the later ones decide.
  if (Channel.VERSION(Channel.PF_CALDER) && native) return `${HOSTS.calder}${page.language}/resource/`;
  if (Channel.is_YN && native) return HOSTS.vietnam;
  if (Channel.is_jp && native) return HOSTS.japan;
  if (Channel.isLoginCheckType) return HOSTS.sorrel;
  if (Channel.VERSION(Channel.PF_SORREL3)) return HOSTS.sorrel3;
  if (Channel.isHobbet()) return HOSTS.hobbet;
  // Relative, so it resolves against the page's own address.
  return 'resource/';
}
