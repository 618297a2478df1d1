import { expect, it, onTestFinished, vi } from 'vitest';
import { enter, isOpen, me, open } from '#play';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { AccountEvent } from './accountEvents';

it("shows the player's character, and changes to a server of another region", async () => {
  await enter('rich');
  const servers = await open('lySelectServer');
  expect(servers.textOf('userName')).toBe(me().view.name);
  await servers.tapText('Penglai');
  const dispatch = vi.spyOn(eventDispatcher, 'dispatchEvent');
  onTestFinished(() => dispatch.mockRestore());
  await servers.tapText('Reach the Moon');
  expect(dispatch).toHaveBeenCalledWith(AccountEvent.SELECT_SERVER, 201);
  expect(isOpen('lySelectServer')).toBe(false);
});
