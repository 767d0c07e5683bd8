import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { Data } from '../../core/mvc/Data';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { mvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { pushEvent } from '../../core/net/pushes';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { only } from '../../core/util/only';
import { ErrorCode } from '../../ui/text/ErrorCode';

/** The player's settings for gear, by their numbers on the server. */
export enum Setting {
  jadeFodder = 0,
  equipmentFodder = 1,
  gemOrder = 2,
  mergeLevel = 3,
}

declare module '../../core/features' {
  interface Feature {
    /** Called after the login with the saved value of a setting. To save a new value, call `saveSetting`. */
    savedSettings?: { readonly [setting in Setting]?: (value: string) => void };
  }
}

const SAVED = 1001766;

export class Gem1020Event extends mvcEvent('Gem1020Event') {
  constructor(
    readonly t: Setting,
    readonly v: string,
  ) {
    super();
  }
}

/** The server sends all settings, by number. A setting that the player never changed is empty. */
class Gem1021Event extends pushEvent<(string | undefined)[]>('Gem1021Event') {}

/**
 * Settings that the player has changed since the login. The server sends the saved values only some seconds after the
 * login, and those must not replace newer ones.
 */
class ChosenSettings extends Data {
  readonly settings = new Set<Setting>();
}

class Gem1020Command extends ServerCommand<Gem1020Event> {
  command = RmList.GEM_1020;

  override payload({ t, v }: Gem1020Event) {
    return { t, v };
  }

  /** The other two settings are saved automatically, without a message. */
  done(_reply: unknown, { t }: Gem1020Event): void {
    if (t === Setting.jadeFodder || t === Setting.equipmentFodder) ErrorCode.addLanguage(SAVED);
  }
}

class Gem1021Command implements ICommand<Gem1021Event> {
  execute({ data }: Gem1021Event): void {
    for (const [name, take] of Object.entries(offered('savedSettings'))) {
      const value = data?.[Number(name)];
      if (value && !only(ChosenSettings).settings.has(Number(name))) take(value);
    }
  }
}

/** Keeps the player's settings for gear on the server. */
export class SettingsController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHENBING);
    this.addCommand(Gem1020Event, Gem1020Command);
    this.addCommand(Gem1021Event, Gem1021Command);
  }
}

/** Saves a setting on the server. Join lists with ";". */
export function saveSetting(setting: Setting, value: string | number): void {
  SettingsController.listen();
  only(ChosenSettings).settings.add(setting);
  dispatch(new Gem1020Event(setting, String(value)));
}
