import { addDays } from '@/core/time/days';
import { daily } from '@/core/time/rounds';
import { calendarEvent, type Occasion } from '../server/calendar';
import { dayOf, isSameMonth, isSameWeek } from '../server/days';
import { system } from '../server/system';
import { payUnclaimed, type Prizes } from './prizes';

/** Ends the prizes of a day, and on its last day those of a week or month. Who didn't come has earned nothing. */
function endDay({ realm, sids }: Occasion): void {
  const [today, tomorrow] = [dayOf(realm.now()), dayOf(addDays(realm.now(), 1))];
  for (const player of sids.flatMap((sid) => realm.playersOf(sid))) {
    const { visitDay = '' } = player.view;
    const isOver = ({ until }: Prizes) =>
      (visitDay === today && (typeof until === 'function' ? until(player) : until === 'day')) ||
      (until === 'week' && isSameWeek(visitDay, today) && !isSameWeek(today, tomorrow)) ||
      (until === 'month' && isSameMonth(visitDay, today) && !isSameMonth(today, tomorrow));
    payUnclaimed(player, [...realm.prizes].filter(isOver));
  }
}

export default system({
  events: { prizes: calendarEvent({ spanAt: daily({ day: [0] }), end: { day: endDay } }) },
});
