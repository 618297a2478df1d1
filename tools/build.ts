/** The production build: the client's code and its data, in dist/. */
import { build } from 'vite';
import { gameDataPlugin } from './server/gameData';

/** Every screen needs these layers. As one file they take one round trip in place of dozens. */
const base = { name: 'base', test: /[\\/]src[\\/](engine|core|config|ui)[\\/](?!.*\.prefab\.tsx)/ };

await build({
  plugins: [gameDataPlugin()],
  build: { rolldownOptions: { output: { codeSplitting: { groups: [base] } } } },
});
