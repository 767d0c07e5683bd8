import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Refreshes the limits of the special shops' goods. */
export class ShenMiShopEvent extends mvcEvent('core.ShenMiShopEvent') {}

/** Recruits heroes for dragon coins. `id` is how many. */
export class ShenMiRoleEvent extends mvcEvent('war.ShenMiRoleEvent') {
  constructor(readonly id: 1 | 10) {
    super();
  }
}

/** Requests the featured hero of the recruiting for dragon coins. */
export class ShenMiRole1Event extends mvcEvent('core.ShenMiRole1Event') {}
