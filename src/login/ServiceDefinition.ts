import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

class ServerNameVo extends record({ id: num(), name: text() }) {}

/** The names of the game servers. */
export class ServiceDefinition extends table('server_name', ServerNameVo, 'id') {
  declare static readonly instance: ServiceDefinition;

  /** The name of a server. A server without one is called by its number: "s17". */
  getService(id: number | string): string {
    return this.list[id]?.name || `s${id}`;
  }
}
