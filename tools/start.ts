/** Starts the game: `npm start`, or `npm start -- --built` for the production build. `--port=N` asks for a port. */
import { startGameServer } from './server/gameServer';

const args = process.argv.slice(2);
const port = Number(args.find((arg) => arg.startsWith('--port='))?.slice('--port='.length)) || undefined;
console.log('Starting the game. The first start also builds its tables and art …');
const { url } = await startGameServer({ built: args.includes('--built'), port });
console.log(`\nThe game is at ${url}\nTo look around with full pockets: ${url}?account=rich\n`);
