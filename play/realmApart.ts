/**
 * Import this before anything else to play against a realm that shares no module with the client, as under `npm start`.
 * A handler then fails if it needs an accessor, a registry entry or any state that only the client provides.
 */
import { readFileSync } from 'node:fs';
import { vi } from 'vitest';
import { openTestRealm } from '#realm/server/testing';
import { buildContent } from '../tools/content';

// The realm keeps the modules loaded so far, and every later import gets new ones.
vi.resetModules();
const { openRealmsWith } = await import('./session');
const { loadArchive } = await import('@/config/archive');
const { languageCode } = await import('@/core/text/textTables');

const archive = readFileSync((await buildContent()).archive);
let tablesLanguage: string | undefined;

openRealmsWith((...parameters) => {
  // Opening the realm no longer fills the client's tables.
  if (tablesLanguage !== languageCode()) loadArchive(archive);
  tablesLanguage = languageCode();
  return openTestRealm(...parameters);
});
