/** A start that fails for a reason that the person who started it can mend. Its message is shown alone. */
export class StartError extends Error {
  override name = 'StartError';
}
