import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { BanquetData, type Host, stranger } from './BanquetData';
import { JiBanYhEvent } from './BanquetEvents';

/** Goes to another player's banquet. Of one who is no friend little is known. */
export function visit(host: Pick<Host, 'pid' | 'nickname'> & Partial<Host>): void {
  const banquet = BanquetData.instance;
  const known = banquet.hosts.find(({ pid }) => pid === host.pid);
  banquet.visit(known ?? { ...stranger, ...host });
  dispatch(new JiBanYhEvent({ pid: host.pid }));
}
