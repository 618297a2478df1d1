/** -1, 0 or 1: whether the first version is older, the same or newer. "1.1" is the same as "1.1.0". */
export function compareVersions(one = '', other = ''): number {
  const [ours, theirs] = [one, other].map((version) => version.split('.').map((part) => Number(part) || 0)) as [
    number[],
    number[],
  ];
  for (let index = 0; index < Math.max(ours.length, theirs.length); index++) {
    const difference = (ours[index] ?? 0) - (theirs[index] ?? 0);
    if (difference) return Math.sign(difference);
  }
  return 0;
}
