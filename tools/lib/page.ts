/** A development server of its own for tools that look at the client. */
import { createReadStream, existsSync } from 'node:fs';
import { join, normalize } from 'node:path';
import { createServer, type Plugin } from 'vite';
import { assetFolder, buildArt } from '../art/build';

const serveAssets: Plugin = {
  name: 'built-assets',
  configureServer({ middlewares }) {
    middlewares.use('/assets', (request, response, next) => {
      const file = join(assetFolder, normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname)));
      if (!existsSync(file)) return next();
      if (file.endsWith('.json')) response.setHeader('content-type', 'application/json');
      createReadStream(file).pipe(response);
    });
  },
};

export async function openServer(): Promise<{ url: string; close(): Promise<void> }> {
  await buildArt();
  const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: null }, plugins: [serveAssets], logLevel: 'error' });
  await server.listen();
  const address = server.httpServer!.address();
  const port = typeof address === 'object' && address ? address.port : 0;
  return { url: `http://127.0.0.1:${port}/`, close: () => server.close() };
}
