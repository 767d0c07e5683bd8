import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { BanquetData, type Host, stranger } from './BanquetData';
import { JiBanYhEvent } from './BanquetEvents';

/** Visits another player's banquet. If the player is not a friend, only the given fields are known. */
export function visit(host: Pick<Host, 'pid' | 'nickname'> & Partial<Host>): void {
  const banquet = BanquetData.instance;
  const known = banquet.hosts.find(({ pid }) => pid === host.pid);
  banquet.visit(known ?? { ...stranger, ...host });
  dispatch(new JiBanYhEvent({ pid: host.pid }));
}
