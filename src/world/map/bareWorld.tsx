import { uisize } from '@/core/start/view';
import { PfPlayerModel } from '@/player/head/pfPlayerModel';
import { instantiate, type Node, part } from '@/ui';
import { full } from '@/ui/kit';
import type { WMapConfig } from './ground/mapConfig';
import { NpcInfoTemplates } from './views/npcInfo';
import { WWorld } from './walking/wWorld';
import { WorldScene } from './worldScene';

/** A world without the interface around it, for tests and measurements. The caller steps it. */
export function bareWorld(parent: Node) {
  const root = instantiate(
    <node name="bareWorld" {...full}>
      <WorldScene />
      <NpcInfoTemplates />
    </node>,
  );
  parent.addChild(root);
  part(root, 'pfPlayerModel', PfPlayerModel).init();
  const world = new WWorld(uisize(), part(root, 'panel_map'), part(root, 'actor'));
  world.astarOpen = world.activeInHierarchy = true;
  world.thingAsset({
    npcInfo_normal: part(root, 'npcInfo_normal'),
    npcInfo_effect: part(root, 'npcInfo_effect'),
    npcInfo_card: part(root, 'npcInfo_card'),
  });
  const begin = (config: WMapConfig, areas: number[], x: number, y: number) => {
    world.clear(false);
    world.load(config, config.maps[0]!.id);
    world.setMask(areas);
    world.setPos({ x, y });
  };
  return { root, world, begin };
}
