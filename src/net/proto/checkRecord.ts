import { isPlainRoute } from '../plainRoutes';
import type { MessageClass, MessageTree } from './message';
import { messageAt } from './messageAt';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;
/** The codec sends neither absent values nor empty lists and maps. */
const isEmpty = (value: unknown) => value == null || (isRecord(value) && !Object.keys(value).length);

/** The paths at which `received` differs from `sent`. */
function lostPaths(sent: unknown, received: unknown, path: string): string[] {
  if (isEmpty(sent) || Object.is(sent, received)) return [];
  if (!isRecord(sent) || !isRecord(received)) return [path];
  if ((received.constructor as MessageClass | undefined)?.isClosed) return [];
  // Keys that begin with "_$" are the sender's notes for its own reply handler.
  const keys = Object.keys(sent).filter((key) => !key.startsWith('_$'));
  return keys.flatMap((key) => lostPaths(sent[key], received[key], path ? `${path}.${key}` : key));
}

/** Reports the values that encoding drops or alters: keys that the message does not declare, and wrong types. */
export function checkRecord(name: string, message: MessageClass, record: object): void {
  const lost = lostPaths(record, message.decode(message.encode(record).finish()), '');
  if (lost.length) console.error(`${name} cannot carry ${lost.join(', ')}: check the fields in its .proto file`);
}

/** Checks an outgoing request, and reports a route that has no message and is not declared as plain. */
export function checkRequest(tree: MessageTree, route: string, request: unknown): void {
  const message = messageAt(tree, `${route}Req`);
  if (message) checkRecord(`${route}Req`, message, request ?? {});
  else if (!isPlainRoute(route)) console.error(`${route} has no request message and is not listed in plainRoutes.ts`);
}
