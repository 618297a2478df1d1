import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import '#content/testing';
import { systems } from '#realm/server/systems';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { hasPrefab } from '@/engine/assets/prefabs';
import { filesBelow } from '../tools/lib/files';

const SOURCES = join(import.meta.dirname, '../src');
const LAYER_IN_CODE = /(?:openLayer\(|uiLink\.(?:open|goto)\(|layerName: )\s*'((?:ly|pf)\w+)'/g;
const ROUTE_IN_CODE = /'(\w+\.\w+Handler\.\w+)'/g;

const sources = filesBelow(SOURCES)
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|d)\.|^demo\b|plainRoutes/.test(file))
  .map((file) => ({ file, code: readFileSync(join(SOURCES, file), 'utf8').replaceAll(/^\s*(\/?\*|\/\/).*/gm, '') }));

type Mention = [target: string, where: string];
const mentions = (pattern: RegExp) =>
  sources.flatMap(({ file, code }) => [...code.matchAll(pattern)].map(([, target]): Mention => [target!, file]));

const links = Object.values(gxls.getter.getConfigByName(EXlsName.LINK_TABLE) ?? {});
const layerRows = Object.values(gxls.getter.getConfigByName(EXlsName.GLOBAL_LAYER) ?? {});
const targets = new Map<string, string>([
  ...mentions(LAYER_IN_CODE),
  ...mentions(ROUTE_IN_CODE),
  ...layerRows.map(({ id }): Mention => [id, 'a layer row']),
  ...links.filter(({ key }) => key).map(({ id, key }): Mention => [key, `link ${id}`]),
]);

/** Events whose names look like routes. */
const events = ['activity.dxjrhdHandler.ready', 'activity.ldhdHandler.ready', 'activity.yfdzHandler.ready'];

/**
 * Routes of the protocol that no screen sends, so the realm doesn't answer them. The client only names them, or listens
 * for their replies. A test that does send one fails on the realm's warning.
 */
const neverSent = [
  'activity.activityHandler.getInfo',
  'activity.dxjrhdHandler.doFanPaiMiniGame',
  'activity.jzfyHandler.bossFight',
  'activity.jzfyHandler.getBossInfo',
  'activity.jzfyHandler.getJfRecord',
  'activity.xdzdHandler.getFormation',
  'main.bagHandler.joinBagItems',
  'main.fuBenHandler.duplicateInfo',
  'main.fuBenHandler.getCampTowerPassReward',
  'main.fuBenHandler.getTowerRanking',
  'main.fuBenHandler.getXinMoPassReward',
  'main.fundHandler.receiveDaily',
  'main.fundHandler.receiveManager',
  'main.giftHandler.useCoupon',
  'main.rechargeHandler.receiveDiscounts',
  'main.symyHandler.buyLiBao',
  'main.symyHandler.kickMembers',
  'world.taskHandler.refreshGlobalTask',
  'world.worldHandler.doFanPaiEvent',
  'world.worldHandler.getNpcRandomEvent',
  'world.worldHandler.getSkillRandomEvent',
  'world.worldHandler.getSkillScore',
  'world.worldHandler.getWeather',
  'world.worldHandler.nextFanPai',
  'world.worldHandler.offlineReward',
  'world.worldHandler.settleFanPai',
];
const excused = new Set([...neverSent, ...events]);

const routes = new Set(systems.flatMap(({ routes, entrance }) => Object.keys({ ...routes, ...entrance })));
const exists = (target: string) => hasPrefab(target) || routes.has(target);

it('every layer that is referred to has a prefab, and every route a handler', () => {
  const missing = [...targets].filter(([target]) => !exists(target) && !excused.has(target));
  expect(missing.map(([target, where]) => `${target} (${where})`)).toEqual([]);
});

it('excuses nothing that has been built', () => {
  expect([...excused].filter(exists)).toEqual([]);
});
