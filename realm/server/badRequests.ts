/** Generates plausible and hostile requests for a route from its message schema, for badInput.test.ts. */
import protobuf, { type Field, type Type } from 'protobufjs';
import { readProtoFiles } from '../../tools/lib/proto';

export type Request = Record<string, unknown>;

const schema = new protobuf.Root();
for (const text of Object.values(readProtoFiles())) protobuf.parse(text, schema, { keepCase: true });
schema.resolveAll();

export const messageOf = (route: string) => schema.lookup(`.${route}Req`) as Type | null;

const NUMBERS = [-7654321, 1.7654321, 7654321e8];
const LONG_TEXT = 'Z'.repeat(5000);
const TEXTS = ['nobody', '__proto__', 'constructor', '{"uid":{"toString":0}}', 'null', LONG_TEXT];
/** For fields that the codec can't check. */
export const ANYTHING = [...NUMBERS, '__proto__', LONG_TEXT, [], [[-1]], { toString: 0 }, true];

/** Matches the bad numbers and the long text, so that they can be found in a saved record. */
export const BAD_VALUE = /[-.]7654321|76543210{8}|Z{5000}/;

/** How many plausible requests are tried for a route. */
const GUESSES = 8;
const MAX_DEPTH = 3;

/** Values that occur in saved records, by field name. They make the ids in a request real. */
export type Samples = Map<string, unknown[]>;

export function samplesOf(value: unknown, samples: Samples = new Map(), name = ''): Samples {
  if (Array.isArray(value)) for (const entry of value) samplesOf(entry, samples, name);
  else if (typeof value === 'object' && value)
    for (const [key, inner] of Object.entries(value)) samplesOf(inner, samples, key);
  else {
    const known = samples.get(name) ?? [];
    if (known.length < GUESSES && !known.includes(value)) samples.set(name, [...known, value]);
  }
  return samples;
}

const isJson = (field: Field) => field.resolvedType?.name === 'Json';
const innerType = (field: Field) =>
  field.resolvedType instanceof protobuf.Type && !isJson(field) ? field.resolvedType : undefined;
const wrap = (field: Field, value: unknown) => (field.map ? { 1: value } : field.repeated ? [value] : value);

/** Requests that a handler might accept. The first ones use small numbers, the later ones sampled values. */
export function plausibleRequests(message: Type, samples: Samples): Request[] {
  const guess = (type: Type, round: number, depth: number): Request =>
    Object.fromEntries(type.fieldsArray.map((field) => [field.name, wrap(field, valueOf(field, round, depth))]));

  function valueOf(field: Field, round: number, depth: number): unknown {
    const inner = innerType(field);
    if (inner) return depth < MAX_DEPTH ? guess(inner, round, depth + 1) : {};
    if (field.type === 'bool') return round % 2 === 0;
    const plain = field.type === 'string' ? 'a' : 1;
    if (!round || /num|count|times|page/i.test(field.name)) return plain;
    const known = (samples.get(field.name.replace(/s$/, '')) ?? []).filter((each) => typeof each === typeof plain);
    return known[(round - 1) % known.length] ?? plain;
  }
  return Array.from({ length: message.fieldsArray.length ? GUESSES + 1 : 1 }, (_, round) => guess(message, round, 0));
}

/** Copies of the request in which one field at a time is missing, doubled or has a bad value of the right type. */
export function* badRequests(message: Type, request: Request, depth = 0): Generator<Request> {
  for (const field of message.fieldsArray) {
    const present = request[field.name];
    const one = field.map || field.repeated ? Object.values(present ?? {})[0] : present;
    const inner = innerType(field);
    yield { ...request, [field.name]: undefined };
    if (field.repeated) yield { ...request, [field.name]: [one, one] };
    if (field.map) for (const key of ['constructor', NUMBERS[0]!]) yield { ...request, [field.name]: { [key]: one } };
    if (inner && depth >= MAX_DEPTH) continue;
    for (const value of inner ? badRequests(inner, one as Request, depth + 1) : badValues(field))
      yield { ...request, [field.name]: wrap(field, value) };
  }
}

function badValues(field: Field): unknown[] {
  if (isJson(field)) return ANYTHING;
  if (field.type === 'bool' || field.type === 'bytes') return [];
  return field.type === 'string' ? TEXTS : [0, ...NUMBERS];
}

/** Bodies that don't fit the message at all, so that no handler may see them. */
export function malformedBodies(message: Type): unknown[] {
  const fields = message.fieldsArray.flatMap((field) => {
    if (field.type === 'string') return [{ [field.name]: wrap(field, ['a']) }];
    if (field.type !== 'double') return [];
    return [NaN, 'many', {}].map((value) => ({ [field.name]: wrap(field, value) }));
  });
  return [7, 'text', Uint8Array.of(0xfa, 0x7f, 0x20, 1), { ids: { length: 1e9 } }, ...fields];
}
