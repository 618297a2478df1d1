/** Returns a function that runs `callback` on its `count`-th call. */
export function afterAllCallback(count: number, callback?: () => void): () => void {
  let calls = 0;
  let waiting = callback;
  return () => {
    if (++calls < count) return;
    const call = waiting;
    waiting = undefined;
    call?.();
  };
}
