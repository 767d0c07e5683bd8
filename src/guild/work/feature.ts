import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryData } from '../CountryData';
import { CountryWorkController } from './CountryWorkController';
import { CountryWorkData } from './CountryWorkData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The player's jobs in the guild's halls. */
    CountryWorkPanel: { show(): void };
  }
}

/** Jobs in the guild's halls, which take strength and time, and bring gifts for them. */
export const feature: Feature = {
  panels: { CountryWorkPanel: () => import('./CountryWorkPanel').then((m) => m.CountryWorkPanel) },
  controllers: [CountryWorkController],
  tries: [
    {
      // What is bought is strength, not attempts.
      of: { vip: 22 },
      bought(gained) {
        CountryData.instance.work += gained;
      },
    },
  ],
  dots: [['city.siege', () => FunVo.isOpen(Fun.guild) && CountryWorkData.instance.setNote2()]],
};
