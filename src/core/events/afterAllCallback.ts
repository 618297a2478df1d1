/** A function that calls back once, when it has been called `count` times. */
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
