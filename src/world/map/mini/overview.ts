/*
 * Builds the still picture of a world under one node, sub-map by sub-map. The ground is added at
 * once, while decorations and fog join whenever their assets arrive, so their draw priorities and
 * not the order of adding decide what lies in front.
 */
import type { AssetTypes } from '@/engine/assets/kinds';
import { Node, Sprite } from '@/ui';
import { itemInfo } from '../ground/itemInfo';
import type { WModel, WPlacement } from '../ground/mapConfig';
import type { WMapParser } from '../ground/wMapParser';
import { depthAt, modelNode } from '../modelNode';
import { BOARD_SIZE, HALF_BOARD_SIZE, WAssetType, WPriorityType } from '../worldConstants';

/** Loads a model's asset and calls back with it, unless the screen has closed. */
export type LoadModel = (model: WModel, done: (asset: AssetTypes[keyof AssetTypes]) => void) => void;

/** Fills a node with a whole world in world pixels: ground, still decorations, and the fog over closed areas. */
export function drawOverview(root: Node, parser: WMapParser, areaGrid: readonly number[], load: LoadModel): void {
  parser.forEachMaps((map) => {
    const { x, y } = parser.getMat(map.id)!;
    const ground = new Node('ground');
    ground.setAnchor(0, 0);
    ground.setSize(map.width * BOARD_SIZE, map.height * BOARD_SIZE);
    // Cell positions mark the middle of a cell, so the corner lies half a cell before the first
    // one.
    ground.setPosition(x * BOARD_SIZE - HALF_BOARD_SIZE, y * BOARD_SIZE - HALF_BOARD_SIZE);
    ground.addComponent(Sprite, { frame: map.raw });
    root.addChild(ground);

    const place = (placement: WPlacement, model: WModel | undefined, level: number) => {
      // Skeletons are left out, as are placements whose model is unknown.
      if (!model || model.rawtype === WAssetType.SPINE) return;
      load(model, (asset) => {
        const node = modelNode('scenery', asset, itemInfo(map.id, placement, model));
        if (!node) return;
        node.position = placement;
        node.priority = depthAt(level, placement.y);
        root.addChild(node);
      });
    };
    for (const item of map.item.flatMap((key) => parser.getItemConfig(key) ?? []))
      place(item, parser.getModel(item.id), WPriorityType.SPRITE);
    // Fog stays while its gridId shares no bit with the opened areas: 4 against 3 is drawn, 4
    // against 6 is not. The extra level puts it above the decorations.
    for (const mask of map.mask.filter(({ gridId }) => !(gridId & (areaGrid[map.id - 1] ?? 0))))
      place(mask, parser.getMaskModel(mask.id), WPriorityType.SPRITE + 1);
  });
}
