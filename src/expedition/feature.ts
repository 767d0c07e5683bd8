import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { hasTries } from '../mainscreen/dots';

export const feature: Feature = {
  dots: [['city.realm', hasTries(Fun.realm, 112)]],
};
