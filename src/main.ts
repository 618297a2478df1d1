import { stage } from '@/engine/stage';

// No top-level await: with one, the bundler emits a forwarding file, and so a request, for each module of a grouped chunk.
async function main(): Promise<void> {
  const parameters = new URLSearchParams(location.search);
  const isPreview = import.meta.env.DEV && parameters.has('prefab');
  // Importing it starts to load the first scenes. Creating the canvas then blocks this thread, but not the downloads.
  const opening = isPreview || parameters.has('bench') ? null : await import('./startup/openGame');
  await stage.open(document.getElementById('game')!);

  if (opening) await opening.openGame();
  else document.getElementById('splash')?.remove();
  if (isPreview) {
    const { preview } = await import('./preview');
    await preview(parameters);
  }
}

main().catch((error: unknown) => {
  // The page offers to try again.
  dispatchEvent(new Event('start-failed'));
  throw error;
});
