import { stage } from '@/engine/stage';

await stage.open(document.getElementById('game')!);

const parameters = new URLSearchParams(location.search);
const prefab = parameters.get('prefab');
if (import.meta.env.DEV && prefab) {
  const { showPrefab } = await import('./preview');
  showPrefab(prefab);
}
