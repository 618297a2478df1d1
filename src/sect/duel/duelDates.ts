/** A moment as "3/5 08:00:00". */
export function dateOf(ts: number): string {
  const date = new Date(ts);
  return `${date.getMonth() + 1}/${date.getDate()} ${date.toTimeString().slice(0, 8)}`;
}
