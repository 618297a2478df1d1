/** The fields to sort by: 1 is ascending and -1 descending. */
type Directions<T> = Partial<Record<keyof T, number>>;

/** Sorts in place; equal elements keep their order. A list that is already sorted takes a single pass. */
export function bubbling<T>(list: T[], keys: Directions<T>): T[] {
  let isSorted = false;
  for (let last = list.length - 1; last > 0 && !isSorted; last--) {
    isSorted = true;
    for (let i = 0; i < last; i++) {
      const left = list[i]!;
      const right = list[i + 1]!;
      if (!isAfter(left, right, keys)) continue;
      list[i] = right;
      list[i + 1] = left;
      isSorted = false;
    }
  }
  return list;
}

/** If a field is not a number in both elements, the pair keeps its order. */
function isAfter<T>(a: T, b: T, keys: Directions<T>): boolean {
  for (const field in keys) {
    const difference = (Number(a[field]) - Number(b[field])) * (keys[field] || 1);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
