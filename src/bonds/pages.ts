import { Fun } from '../core/tables/Fun';
import type { TabVo } from '../ui/window/TabRender';

/** The pages of the window, by the number under which others open them. */
export enum BondPage {
  garden = 0,
  banquet = 1,
  bonds = 2,
  battles = 3,
  stories = 4,
}

/** The buildings of the garden lead to the others, and back leads to the garden. */
export const PAGES: readonly (TabVo & { title: string })[] = [
  {
    idx: BondPage.garden,
    title: 'wz_json.66',
    page: () => import('./garden/JiBanMainPanel').then((m) => m.JiBanMainPanel),
  },
  {
    idx: BondPage.banquet,
    title: 'wz_json.74',
    fun: Fun.banquet,
    page: () => import('./banquet/JiBanPanel5').then((m) => m.JiBanPanel5),
  },
  {
    idx: BondPage.bonds,
    title: 'wz_json.77',
    background: 'room_terrace_jpg',
    fun: Fun.bonds,
    page: () => import('./skills/JiBanPanel1').then((m) => m.JiBanPanel1),
  },
  {
    idx: BondPage.battles,
    title: 'wz_json.78',
    background: 'room_terrace_jpg',
    fun: Fun.bondBattles,
    page: () => import('./battles/JiBanPanel3').then((m) => m.JiBanPanel3),
  },
  {
    idx: BondPage.stories,
    title: 'wz_json.77',
    fun: Fun.bonds,
    page: () => import('./stories/JiBanPanel2').then((m) => m.JiBanPanel2),
  },
];
