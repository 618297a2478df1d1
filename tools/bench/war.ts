/** The cost of the sect war's map: to the client while it is dragged, and to the realm when a tile is opened. */
import { createServer } from 'vite';
import type * as Sects from '#realm/sect/sectRecords';
import type * as Bands from '#realm/sect/war/bands';
import type * as War from '#realm/sect/war/war';
import type * as Testing from '#realm/server/testing';
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

const [FEW, MANY] = [6, 60];
const ROUNDS = 60;
const range = Array.from({ length: 37 * 37 }, (_, tile) => ({ col: Math.floor(tile / 37), row: tile % 37 }));
/** A Monday morning, when the war is on. */
const NOW = new Date(2027, 0, 4, 10, 30).getTime();

/** How long opening a tile takes on a map with so many buildings. */
async function openingTimes(): Promise<number[]> {
  const vite = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'error' });
  const { openTestRealm, newPlayer, ask } = (await vite.ssrLoadModule('/realm/server/testing.ts')) as typeof Testing;
  const wars = (await vite.ssrLoadModule('/realm/sect/war/war.ts')) as typeof War;
  const { sectIdOf } = (await vite.ssrLoadModule('/realm/sect/sectRecords.ts')) as typeof Sects;
  const { changeBand } = (await vite.ssrLoadModule('/realm/sect/war/bands.ts')) as typeof Bands;
  const realms = [];
  for (const buildings of [FEW, MANY]) {
    const { realm, stop } = await openTestRealm([], () => NOW);
    const player = newPlayer(realm, 'Bo', true);
    ask(player, 'jm.warHandler.getInfo');
    realm.transact(() => {
      const war = wars.changeWar(player);
      const { base } = wars.contenderOf(player)!;
      const others = Object.keys(war.places).filter((key) => key !== base);
      const kept = [base, ...others.slice(0, buildings - 1)];
      war.places = Object.fromEntries(kept.map((key) => [key, war.places[key]!]));
    });
    realms.push({ realm, player, stop });
  }

  // The realms take turns and the best time counts, because other load on the machine only ever adds time.
  const best = [Infinity, Infinity];
  for (let round = 0; round < ROUNDS; round++)
    for (const [index, { realm, player }] of realms.entries()) {
      const land = wars.landOf(realm, wars.warOf(player), sectIdOf(player));
      const tile = range.find(({ col, row }) => wars.isReachable(land, col, row))!;
      realm.transact(() => (changeBand(player).supplies = 0));
      const start = performance.now();
      const { rc } = ask(player, 'jm.warHandler.unlockArea', tile);
      best[index] = Math.min(best[index]!, performance.now() - start);
      if (rc) throw new Error(`The tile was refused with ${rc}`);
    }
  for (const { stop } of realms) await stop();
  await vite.close();
  return best;
}

export default async function war(): Promise<Figure[]> {
  const [few, many] = (await openingTimes()) as [number, number];
  const label = `opening a tile on the realm with ${MANY} buildings (${many.toFixed(2)} ms) against ${FEW}`;
  return [
    ...(await measureInPage('war.ts', { prefab: 'lyBag', ownRealm: true })),
    { name: label, value: many / few, limit: 1.5, unit: 'times' },
  ];
}
