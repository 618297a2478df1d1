import { join } from 'node:path';
import { build, type Rolldown } from 'vite';
import { root } from '../lib/cachedBuild';

/**
 * Bundles the development client in memory and returns its files by address. A browser loads that several times faster
 * than a thousand single modules. Returns nothing if some file is broken; single modules can leave that one out.
 * Each of `entries` is a further page, or a module that a page can import as "/bundle/<name>.js".
 */
export async function bundleClient(
  entries: Record<string, string>,
): Promise<Map<string, string | Uint8Array> | undefined> {
  process.env.NODE_ENV = 'development';
  try {
    const { output } = (await build({
      root,
      mode: 'development',
      logLevel: 'silent',
      build: {
        write: false,
        minify: false,
        cssMinify: false,
        assetsDir: 'bundle',
        rolldownOptions: {
          input: Object.fromEntries(
            Object.entries({ index: 'index.html', ...entries }).map(([name, file]) => [name, join(root, file)]),
          ),
          preserveEntrySignatures: 'allow-extension',
          output: { entryFileNames: 'bundle/[name].js' },
        },
      },
    })) as Rolldown.RolldownOutput;
    return new Map(output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]));
  } catch (error) {
    const reason = (error as Error).message.split('\n').filter(Boolean).slice(1, 3).join(' ');
    console.log(`Loading single modules, which is slower, because of: ${reason}`);
    return undefined;
  }
}
