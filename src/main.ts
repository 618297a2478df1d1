import { stage } from '@/engine/stage';

const parameters = new URLSearchParams(location.search);
const isGame = !parameters.has('bench') && !(import.meta.env.DEV && parameters.has('prefab'));
// Its code comes while the canvas is made ready.
const opening = isGame ? import('./startup/openGame') : null;
await stage.open(document.getElementById('game')!);

if (opening) await (await opening).openGame();
document.getElementById('splash')?.remove();
if (import.meta.env.DEV && parameters.has('prefab')) {
  const { preview } = await import('./preview');
  await preview(parameters);
}
