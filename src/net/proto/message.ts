import protobuf from 'protobufjs/minimal.js';

const { Reader, Writer } = protobuf;
type Reader = protobuf.Reader;
type Writer = protobuf.Writer;
/** The wire tag of field 1 as a string. */
const TEXT_TAG = 10;
type Fields = Record<string, unknown>;

/**
 * Base class of the messages that `messages.js` generates from the .proto files. A field missing from the bytes stays
 * undefined.
 */
export class Message {
  /** Set on messages with reserved fields, which drop undeclared keys on purpose. */
  static readonly isClosed: boolean = false;

  constructor(properties: object = {}) {
    for (const [key, value] of Object.entries(properties)) if (value != null) (this as Fields)[key] = value;
  }

  static create(properties?: object): Message {
    return new this(properties);
  }

  /** Takes plain records as well as messages. */
  static encode(_message: object, writer = Writer.create()): Writer {
    return writer;
  }

  static decode(bytes: Reader | Uint8Array, length?: number): Message {
    readFields(bytes, length);
    return new this();
  }

  static encodeDelimited(message: object, writer = Writer.create()): Writer {
    return this.encode(message, writer.fork()).ldelim();
  }

  static decodeDelimited(bytes: Reader | Uint8Array): Message {
    const reader = bytes instanceof Reader ? bytes : Reader.create(bytes);
    return this.decode(reader, reader.uint32());
  }

  /** Returns the reason why a value is invalid, or null if it is valid. */
  static verify(value: unknown): string | null {
    if (typeof value !== 'object' || value === null) return 'object expected';
    try {
      this.encode(value);
      return null;
    } catch (error) {
      return String(error);
    }
  }

  /** A message with just the declared fields of the value. */
  static fromObject(value: object): Message {
    return value instanceof this ? value : this.decode(this.encode(value).finish());
  }

  static toObject(message: object): Fields {
    return toPlain(this.decode(this.encode(message).finish())) as Fields;
  }

  toJSON(): Fields {
    return (this.constructor as typeof Message).toObject(this);
  }
}

/** Reads `length` bytes, or to the end. Returns the string in field 1 and skips all other fields. */
function readFields(bytes: Reader | Uint8Array, length?: number): string | undefined {
  const reader = bytes instanceof Reader ? bytes : Reader.create(bytes);
  const end = length === undefined ? reader.len : reader.pos + length;
  let text: string | undefined;
  while (reader.pos < end) {
    const tag = reader.uint32();
    if (tag === TEXT_TAG) text = reader.string();
    else reader.skipType(tag & 7);
  }
  if (reader.pos !== end) throw new RangeError('index out of range');
  return text;
}

function toPlain(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toPlain);
  if (typeof value !== 'object' || value === null || value instanceof Uint8Array) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, toPlain(inner)]));
}

/** A field of type `Json` holds any value: for shapes that a message can't have, such as lists of lists. */
export class Json extends Message {
  static override encode(value: unknown, writer = Writer.create()): Writer {
    return writer.uint32(TEXT_TAG).string(JSON.stringify(value));
  }

  static override decode(bytes: Reader | Uint8Array, length?: number): Message {
    return JSON.parse(readFields(bytes, length) ?? 'null') as Message;
  }
}

export type MessageClass = typeof Message;
/** The tree of the message classes: servers, their handlers, their messages. */
export interface MessageTree {
  [name: string]: MessageTree | MessageClass;
}
