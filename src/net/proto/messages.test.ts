/*
 * Tests the generated message classes through round trips and hand-written bytes. Classes are
 * looked up by dotted path in the message tree; `loginRsp` serves as the message with fields and
 * `dailySignReq` as the one without.
 */
import protobuf from 'protobufjs/minimal.js';
import { expect, test } from 'vitest';
import type { MessageClass } from './message';
import { messages } from './messages';
import { messageAt } from './messageAt';

/**
 * The cast hides an undefined result, so a wrong path fails only where the class is first used.
 */
const named = (path: string) => messageAt(messages, path) as MessageClass;
const loginRsp = named('gate.gateHandler.loginRsp');
const dailySignReq = named('activity.activityHandler.dailySignReq');

test('every route has its messages, apart from those that travel as plain records', () => {
  // Gives the pair [request, response]; the ending joins the last name of the path, so 'notify'
  // looks up 'notifyReq' at the root.
  const classes = (path: string) => ['Req', 'Rsp'].map((end) => messageAt(messages, path + end) !== undefined);
  expect(classes('gate.gateHandler.login')).toEqual([true, true]);
  expect(classes('gate.gateHandler.register')).toEqual([true, false]);
  for (const route of [
    'main.friendHandler.getFriendList',
    'world.worldHandler.getSkillScore',
    'notify',
    'gate.toString',
    'gate',
  ])
    expect(classes(route), route).toEqual([false, false]);
});

test('decoding leaves missing fields undefined and keeps the others unchanged', () => {
  // `ts` needs more than 32 bits, and the zero, the empty text and the nested null must survive
  // too.
  const sent = { ts: 1_798_261_200_123, param: '', bag: [[1, 2], [3]], make: 0, card: { list: [], none: null } };
  const received = loginRsp.decode(loginRsp.encode({ ...sent, undeclared: 1 }).finish());
  expect({ ...received }).toEqual(sent);
  expect(received).toBeInstanceOf(loginRsp);
  // `toEqual` ignores undefined properties, so the keys are compared to prove that none is set.
  expect(Object.keys(loginRsp.decode(new Uint8Array()))).toEqual([]);
  expect('guide' in received).toBe(false);
});

test('a message without fields sends nothing and skips whatever it is sent', () => {
  expect(dailySignReq.encode({ id: 3 }).finish()).toHaveLength(0);
  // The single byte is the length prefix, 0.
  expect([...dailySignReq.encodeDelimited({ id: 3 }).finish()]).toEqual([0]);
  // A varint, eight bytes, a text, a group with a varint in it, four bytes.
  const bytes = Uint8Array.of(8, 1, 17, 0, 0, 0, 0, 0, 0, 0, 0, 26, 2, 65, 66, 35, 8, 1, 36, 45, 0, 0, 0, 0);
  expect({ ...dailySignReq.decode(bytes) }).toEqual({});
  // The tag 160, 6 is a varint: 32 + 6 * 128 = 800, thus field 100 with wire type 0.
  expect({ ...loginRsp.decode(Uint8Array.of(160, 6, 1)) }).toEqual({});

  const reader = protobuf.Reader.create(bytes);
  // The length 2 covers just the first field, so the reader must stop there and leave the rest
  // unread.
  dailySignReq.decode(reader, 2);
  expect(reader.pos).toBe(2);
});

test('truncated bytes are rejected', () => {
  const whole = loginRsp.encode({ ts: 5, param: 'text', userInfo: { uid: 'u' } }).finish();
  expect(() => loginRsp.decode(whole.subarray(0, -2))).toThrow();
  // Tag 17 announces eight bytes, but two follow.
  expect(() => dailySignReq.decode(Uint8Array.of(17, 0, 0))).toThrow();
});

test('values are checked and converted', () => {
  for (const wrong of [null, 5, 'text']) expect(loginRsp.verify(wrong)).toBe('object expected');
  for (const right of [{}, []]) expect(dailySignReq.verify(right)).toBeNull();
  const message = loginRsp.create({ ts: 1, param: null, undeclared: 2 });
  expect(loginRsp.fromObject(message)).toBe(message);
  expect({ ...message }).toEqual({ ts: 1, undeclared: 2 });
  // `stringify` calls `toJSON`, which encodes and decodes, so the undeclared key that `create`
  // kept is dropped here.
  expect(JSON.stringify(message)).toBe('{"ts":1}');
});
