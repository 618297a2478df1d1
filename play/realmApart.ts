/**
 * Import this before anything else to play against a realm that shares no module with the client, as under `npm start`.
 * A handler then fails if it needs an accessor, a registry entry or any state that only the client provides.
 */
import { vi } from 'vitest';
import { openTestRealm } from '#realm/server/testing';
import { trustLoadedTables } from '@/config/loadedTables';
import { buildContent } from '../tools/content';

trustLoadedTables();
// The realm keeps the modules loaded so far, and every later import gets new ones.
vi.resetModules();
const { openRealmsWith } = await import('./session');
const client = await import('@/config/loadedTables');
client.trustLoadedTables();

const { archive } = await buildContent();

openRealmsWith((...parameters) => {
  // Opening the realm no longer fills the client's tables.
  client.loadForTest(archive);
  return openTestRealm(...parameters);
});
