import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { BanquetData, type Host } from './BanquetData';
import { JiBanYhEvent } from './BanquetEvents';

/** Goes to another player's banquet. Of one who is no friend little is known. */
export function visit(host: Pick<Host, 'pid' | 'nickname'> & Partial<Host>): void {
  const banquet = BanquetData.instance;
  const known = banquet.hosts.find(({ pid }) => pid === host.pid);
  const unknown = { level: 0, fightingScore: 0, isOnline: false, offlineTime: 0, heroNum: 0, value: 0 };
  banquet.visit(known ?? { ...unknown, ...host });
  dispatch(new JiBanYhEvent({ pid: host.pid }));
}
