import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { EmailData } from './EmailData';

export const feature: Feature = {
  dots: [['main.mail', () => EmailData.instance.setNote()]],
  windows: {
    [Constants.UI_ID_EMAIL]: { load: () => import('./EmailModule').then((m) => m.EmailModule) },
  },
};
