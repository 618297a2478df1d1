import { EStatusCode } from '@/core/constants/statusCode';
import { activity } from '../../../activities/activities';
import { isLinkOpen } from '../../../server/links';
import { refuse, system } from '../../../server/system';
import { infoFor, KEY, LINK } from './allianceWar';

export default system({
  events: { wmzb: activity(KEY, { crossServer: true }) },

  routes: {
    'activity.wmzbHandler.getCurrentInfo': (player) =>
      isLinkOpen(player, LINK) ? infoFor(player) : refuse(EStatusCode.NOT_OPEN),
  },
});
