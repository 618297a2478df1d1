import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { messagesPlugin } from './tools/lib/proto.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  plugins: [messagesPlugin],
  resolve: {
    alias: [
      { find: /^@\//, replacement: here('./src/') },
      { find: /^#content\//, replacement: here('./content/') },
      { find: /^#realm\//, replacement: here('./realm/') },
    ],
  },
  build: { target: 'es2022', chunkSizeWarningLimit: 2000 },
  test: {
    include: ['{src,content,realm,tools}/**/*.test.{ts,tsx}'],
    setupFiles: ['src/engine/headless.ts'],
  },
});
