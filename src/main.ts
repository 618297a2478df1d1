import { stage } from '@/engine/stage';

await stage.open(document.getElementById('game')!);

const parameters = new URLSearchParams(location.search);
if (import.meta.env.DEV && parameters.has('prefab')) {
  const { preview } = await import('./preview');
  await preview(parameters);
} else if (!parameters.has('bench')) {
  const { openGame } = await import('./startup/openGame');
  openGame();
}
