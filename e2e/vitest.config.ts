import type { UserConfig } from 'vite';
import { defineConfig } from 'vitest/config';
import client from '../vite.config.ts';

const { plugins, resolve } = client as UserConfig;

/** The client in a real browser, on the realm: one server and one browser for all files, of which three run at a time. */
export default defineConfig({
  plugins,
  resolve,
  test: {
    include: ['e2e/**/*.test.ts'],
    globalSetup: 'e2e/shared.ts',
    maxWorkers: 3,
    testTimeout: 480_000,
    hookTimeout: 60_000,
  },
});
