import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { CountryData } from '../CountryData';
import { CountryWorkController } from './CountryWorkController';
import { CountryWorkData } from './CountryWorkData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The popup with the player's jobs in the guild's halls. */
    CountryWorkPanel: { show(): void };
  }
}

/** Jobs in the guild's halls. They cost energy and time, and bring gifts for the halls. */
export const feature: Feature = {
  panels: { CountryWorkPanel: () => import('./CountryWorkPanel').then((m) => m.CountryWorkPanel) },
  controllers: [CountryWorkController],
  tries: [
    {
      // This counter sells energy, not attempts.
      of: { vip: 22 },
      bought(gained) {
        CountryData.instance.work += gained;
      },
    },
  ],
  dots: [['city.siege', () => FunVo.isOpen(Fun.guild) && CountryWorkData.instance.setNote2()]],
};
