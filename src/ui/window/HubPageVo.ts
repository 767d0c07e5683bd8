import { type Run, TimeHdData } from '../../activity/TimeHdData';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import type { Load } from '../../core/load';
import { FunVo } from '../../core/tables/FunVo';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { lang } from '../../core/text/lang';
import type { Words } from '../../engine';
import { HuoDongData } from '../../events/HuoDongData';
import type { DayFlag } from '../../heroes/RoleData';
import type { UIComponent } from '../managers/UIComponent';

/**
 * All about a page in a window of events: an event is one such row in a `feature.ts`. `activity/offers/kinds.ts`
 * makes those of the common kinds.
 */
export type HubPage = HubRow & {
  /** Made when its tab first opens; its `create` runs each time. */
  page: Load<new (event: HubPage) => UIComponent>;
};

export type HubRow = About & ((Sign & { unlisted?: false }) | (Partial<Sign> & { unlisted: true }));

interface About {
  /** The window's id in `Constants`, and what links and `openWindow` call the page there. */
  window: string;
  tab: number;
  /**
   * It is listed while one of these is on, or by a rule of its own. Of several pages for one tab the first that is on
   * shows, or else the first whose function is open.
   */
  runs: readonly Run[] | (() => boolean);
  /** Sells for real money: it is not there where nothing of that may show. */
  paid?: boolean;
  /** Keeps it in the strip all the same: something waits there that the player has paid for or reached. */
  kept?(): boolean;
  /** Whether something waits there. */
  dot?(): boolean;
  /** Lights the dot until the player has looked at the page today. */
  flag?: DayFlag;
  /** Who invites to it: the `pic` of a hero. No two pages of a strip share one. */
  hero?: string;
  background?: string;
  /**
   * The recruiting window leads here while this event runs: to which of the pages within, and what lights the dot, if
   * not that of the tab. The first that runs counts.
   */
  recruits?: { run: Run; page?: number; dot?(): boolean };
}

/**
 * What the strip shows. Sisters share a picture and a text: a colour and a number tell them apart. Unlisted pages stand
 * there only while they are `kept`.
 */
interface Sign {
  icon: string;
  name: Words;
  nr?: number;
}

declare module '../../core/features' {
  interface Feature {
    /** Pages in windows of events. */
    hubPages?: readonly HubPage[];
  }
}

const GIFT = '247_json.247_11';

export const pagesOf = (window: string) => offered('hubPages').filter((page) => page.window === window);

/** Without a sign of its own it has the name of its activity. */
export function nameOf({ name, nr, runs }: HubRow): string {
  if (name !== undefined) return `${lang(name)}${nr ?? ''}`;
  const face = typeof runs === 'function' ? 0 : TimeHdData.instance.faceOf(...runs);
  return ShopHallDefinition.instance.row(face).name;
}

/** What tells it from sisters with the same picture: the best thing that it gives. */
export const markOf = ({ nr, runs }: HubRow) =>
  nr && typeof runs !== 'function' ? `247_json.mark${TimeHdData.instance.faceOf(...runs)}` : '';

export const iconOf = ({ icon = GIFT }: HubRow) => icon;

export function isOn({ runs }: HubRow): boolean {
  return typeof runs === 'function' ? runs() : runs.some((run) => TimeHdData.instance.isOn(run));
}

/** Whether the player has got as far as to its function. */
export const isOpen = ({ runs }: HubRow): boolean =>
  typeof runs === 'function' || runs.some(({ gate = 0 }) => FunVo.isOpen(gate));

/** Whether something waits there, also when the event is over. */
const isKept = (page: HubRow) => isOpen(page) && !!page.kept?.();

/** Whether there is anything to do: it runs, or something waits. */
export const isAlive = (page: HubRow): boolean => isOn(page) || isKept(page);

/** Whether it stands in the strip just now. A link can open others too. */
export function isListed(page: HubRow): boolean {
  if (page.paid && !Channel.showGold) return false;
  return (!page.unlisted && isOn(page)) || isKept(page);
}

/**
 * Whether links lead there though it does not stand in the strip: it runs. On the first tab windows open without a link
 * too, so an advert must have invited the player there since he logged in.
 */
export function isLinked({ tab, runs, paid }: HubRow): boolean {
  if (typeof runs === 'function' || (paid && !Channel.showGold)) return false;
  const { huodongArr } = HuoDongData.instance;
  const events = TimeHdData.instance;
  return runs.some((run) => events.isOn(run) && (tab > 0 || huodongArr.includes(events.idOf(run))));
}

/** Whether the window has something to show. */
export const hasPages = (window: string) => pagesOf(window).some(isListed);

/** Whether the window of the timed events has nothing to show. */
export const getDelAll = () => !hasPages(Constants.UI_ID_TIMEHUODONG);

/** So many colours tell events apart. */
export const COLOURS = 7;

/** The colour of an event, from 0: sisters have different ones, and so have neighbours. */
export function colourOf(page: HubRow): number {
  const pages: readonly HubRow[] = pagesOf(page.window);
  const icons = [...new Set(pages.map(iconOf))];
  const sisters = pages.filter((other) => iconOf(other) === iconOf(page));
  return (4 * icons.indexOf(iconOf(page)) + sisters.indexOf(page)) % COLOURS;
}
