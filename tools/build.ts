/** The production build: the client's code and its data, in dist/. */
import { build } from 'vite';
import { gameDataPlugin } from './server/gameData';

await build({ plugins: [gameDataPlugin()] });
