import { mvcEvent } from '../../core/mvc/MvcEvent';

/** Has the special shop's goods changed before their time. */
export class ShenMiShopEvent extends mvcEvent('core.ShenMiShopEvent') {}

/** Recruits so many heroes for dragon coins: 1 or 10. */
export class ShenMiRoleEvent extends mvcEvent('war.ShenMiRoleEvent') {
  constructor(readonly id: 1 | 10) {
    super();
  }
}

/** Asks who can be won by recruiting for dragon coins. */
export class ShenMiRole1Event extends mvcEvent('core.ShenMiRole1Event') {}
