const WEDNESDAY = 3;

/**
 * A realm clock that starts on the coming Wednesday at 10:00, so that events, pop-ups and midnight don't depend on when
 * a tool runs. It can't be a fixed date, since a client ignores server times that lie before its own.
 */
export function steadyClock(): () => number {
  const start = new Date();
  do start.setDate(start.getDate() + 1);
  while (start.getDay() !== WEDNESDAY);
  const offset = start.setHours(10, 0, 0, 0) - Date.now();
  return () => Date.now() + offset;
}
