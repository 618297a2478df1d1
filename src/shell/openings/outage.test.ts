/*
 * Plays through a lost connection in both directions: a level that changes on the server, and an
 * announcement that the client makes while offline. Both must have arrived once the connection is
 * back.
 */
import { expect, it } from 'vitest';
import { cutConnection, enter, me, open, realm, startAtLevel, wait } from '#play';
import { exampleOf } from '@/examples';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EXlsName, gxls } from '@/game';
import { ELinkIDs } from './layerUnlockMgr';

it('systems hear of a link that was unlocked while the connection was down', async () => {
  const { para } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, ELinkIDs.PaiQian)!;
  // Starts one level short, so the link is still locked at login and the manager waits for it.
  await enter('new', { arrange: (player) => startAtLevel(player, Number(para) - 1) });
  const opened: unknown[] = [];
  const listener = { events: [], onEvents: (_name: string, data: unknown) => void opened.push(data) };
  eventDispatcher.addListener('layer-unlock-open', listener);
  await cutConnection(() => realm().transact(() => void (me().data.userInfo.lv = Number(para))));
  // Leaves time for the unlock manager's check, which runs once per second.
  await wait(1.1);
  expect(opened).toContainEqual({ linkID: ELinkIDs.PaiQian });
});

it('a feature that was announced while the connection was down counts as announced', async () => {
  await enter('new');
  await cutConnection(async () => void (await open('lyNewSystem')));
  expect(me().view.userGlobal.funcOpen).toContain(exampleOf('lyNewSystem'));
});
