/**
 * A set-up file of all tests. The test runner fetches a module only when its import statement is reached, one after the
 * other, and a test that plays the game needs 1,400. This requests all of them at once, which halves the time to load
 * them. They are evaluated afterwards, in the usual order. The runner's report adds up the requests, though they overlap,
 * so its figure for "transform" means little.
 */
import { expect } from 'vitest';

interface ModuleRunner {
  evaluatedModules: { getModuleByUrl(url: string): { meta?: unknown } | undefined };
  fetchModule(url: string): Promise<{ meta?: { code?: string } }>;
}

/** The runner doesn't document its access to modules. Without it, tests only start later. */
const runner = (globalThis as { __vitest_mocker__?: { moduleRunner?: ModuleRunner } }).__vitest_mocker__?.moduleRunner;

const IMPORT = /__vite_ssr_import__\("([^"]+)"/g;
const ANY_IMPORT = /__vite_ssr_(?:dynamic_)?import__\("([^"]+)"/g;
const requested = new Set<string>();

async function fetchWithImports(url: string): Promise<void> {
  // Files that share a worker find most modules there.
  if (requested.has(url) || runner!.evaluatedModules.getModuleByUrl(url)?.meta) return;
  requested.add(url);
  // A module that can't be fetched is reported when it is imported.
  const code = (await runner!.fetchModule(url).catch(() => undefined))?.meta?.code ?? '';
  const imports = code.matchAll(code.includes('.loadEach)(') ? ANY_IMPORT : IMPORT);
  await Promise.all(Array.from(imports, ([, imported]) => fetchWithImports(imported!)));
}

if (runner) await fetchWithImports(expect.getState().testPath!);
