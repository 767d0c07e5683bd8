/*
 * Works out the address through which the client opens its socket to a game server. The channel is
 * looked at first: if it needs a relay, the connection goes by wss to the relay, which gets the
 * server's own ip, port and path as the `url` parameter. Without a relay the same ip, port and
 * path are used directly over ws.
 */
import { Channel } from '../core/boot/Channel';
import { page } from '../core/boot/page';
import { Common } from '../core/Common';
import type { ServerVo } from '../core/net/LoginData';

/** Hosts that relay secure connections to the game servers, for channels whose pages allow no others. */
const RELAYS = {
  portal: 'relay.portal.example.com',
  calder: 'relay.calder.example.com',
  vesk: 'relay.vesk.example.com',
  vietnam: 'relay.vn.example.com',
  vietnamWeb: 'relay-web.vn.example.com',
  sorrel2: 'relay2.sorrel.example.com',
  sorrel3: 'relay3.sorrel.example.com',
  sorrel5: 'relay5.sorrel.example.com',
  japan: 'relay.jp.example.com',
};

/** The address of a game server's socket. */
export function socketAddress({ ip, port }: ServerVo): string {
  const relay = relayOfChannel();
  const socket = `${ip}:${port}/websocket`;
  return relay ? `wss://${relay}:8000/wss?url=${socket}` : `ws://${socket}`;
}

function relayOfChannel(): string | undefined {
  // `Number` lets 1 and '1' both count as secure. A missing value becomes NaN and does not.
  const secure = Number(Channel.loginVars.httpProtocol) === 1;
  // The first match wins. These channels use the relay whatever the protocol is, while those in
  // the next test need a secure page.
  if (Channel.VERSION(Channel.PF_TARN_PLUME, Channel.PF_ORRIN)) return RELAYS.portal;
  if (secure && Channel.VERSION(Channel.PF_YARROW, Channel.PF_COBB, Channel.PF_TARN, Channel.PF_HOBBET))
    return RELAYS.portal;
  if (Channel.VERSION(Channel.PF_CALDER)) return RELAYS.calder;
  if (Channel.VERSION(Channel.PF_VESK, Channel.PF_DREL)) return RELAYS.vesk;
  if (Channel.is_YN) return page.isH5 ? RELAYS.vietnamWeb : RELAYS.vietnam;
  if (Channel.VERSION(Channel.PF_SORREL2)) return RELAYS.sorrel2;
  if (Channel.VERSION(Channel.PF_SORREL3)) return RELAYS.sorrel3;
  if (Channel.VERSION(Channel.PF_SORREL5)) return RELAYS.sorrel5;
  return Channel.is_jp && Common.config.getConfig('httpws') === 'wss' ? RELAYS.japan : undefined;
}
