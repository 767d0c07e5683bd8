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
 * Describes a page in a window of events. One event is one such row in a `feature.ts`. `activity/offers/kinds.ts`
 * makes the rows of the common kinds.
 */
export type HubPage = HubRow & {
  /** The page, made when its tab first opens. Its `create` runs each time. */
  page: Load<new (event: HubPage) => UIComponent>;
};

export type HubRow = About & ((Sign & { unlisted?: false }) | (Partial<Sign> & { unlisted: true }));

interface About {
  /** The window's id in `Constants`, and the number by which links and `openWindow` name the page there. */
  window: string;
  tab: number;
  /**
   * The page is in the strip while one of these activities is on, or while the function returns true. If several
   * pages share a tab, the first that is on shows, or else the first whose function is open.
   */
  runs: readonly Run[] | (() => boolean);
  /** Whether the page sells for real money. Such a page is hidden from players who may not see such offers. */
  paid?: boolean;
  /**
   * Keeps the page in the strip after the event has ended, because something waits there that the player has paid for
   * or reached.
   */
  kept?(): boolean;
  /** Whether something waits for the player there. It lights the red dot. */
  dot?(): boolean;
  /** Lights the red dot until the player has looked at the page today. */
  flag?: DayFlag;
  /** The `pic` of the hero who stands on the page. No two pages of a strip share a hero. */
  hero?: string;
  background?: string;
  /**
   * The recruiting window leads to this page while the event `run` is on. `page` is the page within it. `dot` lights
   * the red dot there, instead of the tab's own. If several events run, the first counts.
   */
  recruits?: { run: Run; page?: number; dot?(): boolean };
}

/**
 * What the strip shows for a page. Pages that share an icon and a name differ by their colour and their number `nr`.
 * Unlisted pages are in the strip only while they are `kept`.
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

/** Name of a page in the strip. A page without a `name` has that of its activity. */
export function nameOf({ name, nr, runs }: HubRow): string {
  if (name !== undefined) return `${lang(name)}${nr ?? ''}`;
  const face = typeof runs === 'function' ? 0 : TimeHdData.instance.faceOf(...runs);
  return ShopHallDefinition.instance.row(face).name;
}

/** A small picture of the best thing that the event gives. It distinguishes pages with the same icon. */
export const markOf = ({ nr, runs }: HubRow) =>
  nr && typeof runs !== 'function' ? `247_json.mark${TimeHdData.instance.faceOf(...runs)}` : '';

export const iconOf = ({ icon = GIFT }: HubRow) => icon;

export function isOn({ runs }: HubRow): boolean {
  return typeof runs === 'function' ? runs() : runs.some((run) => TimeHdData.instance.isOn(run));
}

/** Whether the player has unlocked the function of the page. */
export const isOpen = ({ runs }: HubRow): boolean =>
  typeof runs === 'function' || runs.some(({ gate = 0 }) => FunVo.isOpen(gate));

/** Whether something waits on the page, even after the event has ended. */
const isKept = (page: HubRow) => isOpen(page) && !!page.kept?.();

/** Whether there is anything to do on the page: the event runs, or something waits there. */
export const isAlive = (page: HubRow): boolean => isOn(page) || isKept(page);

/** Whether the page is in the strip just now. Links can open other pages too. */
export function isListed(page: HubRow): boolean {
  if (page.paid && !Channel.showGold) return false;
  return (!page.unlisted && isOn(page)) || isKept(page);
}

/**
 * Whether links may open a page that is not in the strip. One of its events must be on. A window also opens on tab 0
 * if no link names a tab. So on tab 0 an advert must have invited the player to the event since the login.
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

/** Number of ground colours that tell events apart. */
export const COLOURS = 7;

/** The ground colour of an event, from 0. Pages that share an icon get different colours, and so do neighbours. */
export function colourOf(page: HubRow): number {
  const pages: readonly HubRow[] = pagesOf(page.window);
  const icons = [...new Set(pages.map(iconOf))];
  const sisters = pages.filter((other) => iconOf(other) === iconOf(page));
  return (4 * icons.indexOf(iconOf(page)) + sisters.indexOf(page)) % COLOURS;
}
