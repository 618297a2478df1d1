import { LLArenaProto } from '@/modes/arena/arenaProto';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import { calendarEvent, spanOf } from '../../server/calendar';
import type { Player } from '../../server/player';
import { system } from '../../server/system';

const season = calendarEvent({ spanAt: seasonSchedule });

/** The times of the running season; between two seasons, those of the next one. */
function seasonOf(player: Player): { startTs: number; endTs: number } {
  const span = spanOf(player, season);
  const { startTs, endTs } = span.phase === 'season' ? span : spanOf(player, season, span.endTs);
  return { startTs, endTs };
}

export default system({
  events: { arenaSeason: season },
  login: (player) => ({ arena: { liLian: seasonOf(player) } }),

  routes: {
    [LLArenaProto.GETLLOPEN]: (player) => seasonOf(player),
    [LLArenaProto.GETMEISHANNOTICE]: () => ({}),
  },
});
