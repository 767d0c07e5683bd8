import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { hasTries } from '../../mainscreen/dots';
import { YtTianxiaData } from '../YtTianxiaData';

const realm = () => YtTianxiaData.instance;

/** The campaign for the realm (`YtTianxia…`), in which guilds fight for its cities. */
export const feature: Feature = {
  timeChecks: [() => realm().openchange++],
  tries: [{ of: 112, changed: () => realm().numChange++ }],
  dots: [['city.realm', hasTries(Fun.realm, 112)]],
};
