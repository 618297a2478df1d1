/** Development only: one prefab on an empty stage, at the address "?prefab=lyBag". */
import { assets } from '@/engine/assets/assets';
import { prefabNames } from '@/engine/assets/prefabs';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';

export function showPrefab(name: string): void {
  assets.load(`prefab/${name}`, 'prefab', (_error, prefab) => {
    if (!prefab) console.error(`There is no prefab "${name}". Known: ${prefabNames().join(', ')}`);
    const scene = new Node('preview');
    game.showScene(scene);
    if (prefab) {
      const node = instantiate(prefab);
      // A screen takes its size from whoever opens it.
      if (!node.width) node.setSize(scene.width, scene.height);
      scene.addChild(node);
    }
    document.documentElement.dataset.shown = name;
  });
}
