import { EStatusCode } from '@/core/constants/statusCode';
import { isDatabaseError } from './storage/database';

/**
 * Logs why something failed, and returns the code that tells the client. If nothing can be saved, one line says so: with
 * the stack of every request, nobody would find the reason.
 */
export function reportFailure(what: string, error: unknown): EStatusCode {
  if (!isDatabaseError(error)) {
    console.error(`${what} failed:`, error);
    return EStatusCode.SERVER_ERROR;
  }
  console.error(`${what} could not be saved: ${(error as Error).message}.`);
  return EStatusCode.NOT_SAVED;
}
