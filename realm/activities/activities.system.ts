import { ActivityProto, NormalActivityProto } from '@/activities/activityProto';
import { type ActivityData, EActivityNormalType, normalTypesOf } from '@/activities/activityTypes';
import type { Player } from '../server/player';
import { EPointKey } from '@/shell/points/pointKeys';
import { system } from '../server/system';
import { countInAll } from './turnCounts';
import { normalDataOf, scheduleDataOf } from './activities';

const activityDataOf = (player: Player): ActivityData => ({
  ...scheduleDataOf(player),
  normalActivity: normalDataOf(player),
});

const isOfKind = (key: string, kind: unknown) =>
  kind === EActivityNormalType.XRHD
    ? key === 'drawXiRang'
    : normalTypesOf({ [key]: true }).some((each) => each === kind);

export default system({
  onCount: countInAll,
  onPoint(player, key) {
    // Whoever unlocks an activity by a level has logged in before, today.
    if (key === EPointKey.ACTOR_LEVEL) countInAll(player, EPointKey.LOGIN_DAY, 1);
  },

  records: () => ({ rivals: {} }),

  // An offline player gets this data with the next login.
  newDay: (player) => (player.realm.isOnline(player.uid) ? { refreshActivity: activityDataOf(player) } : undefined),

  routes: {
    [ActivityProto.GET_ACTIVITY]: activityDataOf,

    // Only the latest turn of each type has details, so the ids need no filtering.
    [ActivityProto.GET_ACTIVITY_INFO]: (player) => ({ infos: scheduleDataOf(player).infos }),

    [NormalActivityProto.GET_NORMAL_ACTIVITY_INFO]: (player, { type }) => ({
      normalActivity: normalDataOf(player, (key) => isOfKind(key, type)),
    }),
  },
});
