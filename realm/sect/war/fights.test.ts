import { expect, it } from 'vitest';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { EWarLog } from '@/sect/war/records/warLogs';
import { EJmWarItemId } from '@/sect/war/warTypes';
import { ELogRecordType } from '@/shell/common/commonEvents';
import type { Player } from '../../server/player';
import { ask, newPlayer, openTestRealm } from '../../server/testing';
import { savedSect, sectIdOf } from '../sectRecords';
import { bandOf } from './bands';
import * as wars from './war';
import type { Place, WarLand } from './warRecords';

/** A Monday at noon. */
const MONDAY = new Date(2027, 0, 4, 12).getTime();
const { WAR_FIGHT } = ELogRecordType;

/** Two leaders whose sects are at war. The first one sees the other's gate. */
async function meet() {
  const test = await openTestRealm([], () => MONDAY);
  const [bo, li] = ['Bo', 'Li'].map((name) => newPlayer(test.realm, name, true)) as [Player, Player];
  const gate = wars.warOf(bo).sects[sectIdOf(li)]!.base;
  wars.openAround(wars.changeLand(test.realm, wars.warOf(bo), sectIdOf(bo)), gate);
  const place = () => wars.warOf(bo).places[gate]!;
  const attack = (id = gate, group = 1) =>
    ask(bo, 'main.fightHandler.prepareAndReward', { type: EFightType.WAR, ext: JSON.stringify({ id, group }) });
  return { ...test, bo, li, gate, place, attack };
}

it('wounds the groups of another player, and tells both', async () => {
  const { bo, li, gate, place, attack, stop } = await meet();
  expect(ask(li, 'jm.warHandler.setBuildingFormations', { id: gate, groups: [3] }).rc).toBe(0);
  while (place().guards.length) expect(attack().rc).toBe(0);
  expect(Object.values(bandOf(li).health)).toEqual([0, 0, 0, 0, 0, 0]);
  expect(li.view.logs[WAR_FIGHT]![0]).toMatchObject({
    id: EWarLog.ROUTED,
    params: [expect.anything(), 'Bo', 3, expect.anything()],
  });
  expect(bo.view.logs[WAR_FIGHT]![0]!.id).toBe(EWarLog.BEAT);
  expect(bandOf(bo).points).toBeGreaterThan(0);
  await stop();
});

it('saves a gate once with a shell of heaven, then it falls', async () => {
  const { li, place, attack, gate, realm, bo, stop } = await meet();
  wars.changeWar(bo).places[gate]!.guards = [];
  wars.changeWar(bo).places[gate]!.bossRate = 0.05;
  for (let left = bandOf(li).bag[EJmWarItemId.TDTS]!; left; left--) {
    attack();
    expect([place().bossRate, bandOf(li).bag[EJmWarItemId.TDTS]]).toEqual([0.05, left - 1]);
    expect(attack().rc).toBe(EStatusCode.WAR_JM_IN_INVINCIBLE);
    realm.moveClock(realm.now() + 2 * HOUR_MS);
    wars.changeWar(bo).places[gate]!.bossRate = 0.05;
  }
  expect(attack().data).toMatchObject({ ext: { isTaken: true } });
  expect(place().jmId).toBe(0);
  await stop();
});

it.each([
  ['a player has marked', true, () => {}],
  ['a player holds', false, ({ place, li }) => place.guards.push({ uid: li.uid, group: 3 })],
  ['another sect held when it was marked', false, ({ land, gate }) => (land.foes = { [gate]: 1 })],
] satisfies [string, boolean, (on: { place: Place; land: WarLand; gate: string; li: Player }) => void][])(
  'lets stand-ins attack a gate that %s: %s',
  async (_gate, isAttacked, change) => {
    const { realm, bo, li, gate, stop } = await meet();
    const { name } = savedSect(realm, sectIdOf(bo))!;
    const attackers = () =>
      (li.view.logs[WAR_FIGHT] ?? []).flatMap(({ params: [sect, who] }) => (sect === name ? [who] : []));
    const place = wars.changeWar(bo).places[gate]!;
    place.guards = [];
    ask(bo, 'jm.warHandler.setAttackSign', { id: gate });
    change({ place, li, gate, land: wars.changeLand(realm, wars.warOf(bo), sectIdOf(bo)) });
    expect(attackers()).toEqual([]);
    realm.moveClock(realm.now() + 8 * HOUR_MS);
    wars.warOf(bo);
    expect(attackers().length > 0).toBe(isAttacked);
    expect(attackers()).not.toContain('Bo');
    await stop();
  },
);

it('refuses attacks that are not possible', async () => {
  const { bo, gate, realm, attack, stop } = await meet();
  const { base: own } = wars.warOf(bo).sects[sectIdOf(bo)]!;
  const land = wars.landOf(realm, wars.warOf(bo), sectIdOf(bo));
  const hidden = Object.keys(wars.warOf(bo).places).find((key) => !wars.isKeyOpen(land, key))!;
  ask(bo, 'jm.warHandler.setBuildingFormations', { id: own, groups: [2] });
  expect(
    [attack(own), attack(hidden), attack('nowhere'), attack(gate, 2), attack(gate, 7)].map(({ rc }) => rc),
  ).toEqual([
    EStatusCode.DATA_CHANGE,
    EStatusCode.DATA_CHANGE,
    EStatusCode.INVALID_PARAM,
    EStatusCode.WAR_GROUP_BUSY,
    EStatusCode.FORMATION_EMPTY,
  ]);
  realm.moveClock(realm.now() + 11 * HOUR_MS);
  expect(attack().rc).toBe(EStatusCode.WAR_CLOSED);
  await stop();
});
