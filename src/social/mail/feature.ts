import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { noticeOf } from '../../ui/prompts/notices';
import { EmailData } from './EmailData';

/** The mailbox. A good example to copy for a window with one list. */
export const feature: Feature = {
  // The notice of a mail about the secret realm.
  notices: { 8: { ...noticeOf('topBtn_d_8', 1007752, Constants.UI_ID_EMAIL), button: 1007751 } },
  dots: [['main.mail', () => EmailData.instance.setNote()]],
  windows: {
    [Constants.UI_ID_EMAIL]: { load: () => import('./EmailModule').then((m) => m.EmailModule) },
  },
};
