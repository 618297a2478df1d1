import { stage } from '@/engine/stage';

// No top-level await: with one, the bundler emits a forwarding file, and so a request, for each module of a grouped chunk.
async function main(): Promise<void> {
  const parameters = new URLSearchParams(location.search);
  const isPreview = import.meta.env.DEV && parameters.has('prefab');
  // The first scenes' code and textures are downloaded while the canvas is made ready.
  const opening = isPreview || parameters.has('bench') ? null : import('./startup/openGame');
  document.head.append(document.querySelector<HTMLTemplateElement>('#textures')?.content ?? '');
  await stage.open(document.getElementById('game')!);

  if (opening) await (await opening).openGame();
  document.getElementById('splash')?.remove();
  if (isPreview) {
    const { preview } = await import('./preview');
    await preview(parameters);
  }
}

void main();
