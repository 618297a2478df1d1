/**
 * Players take the places of all stand-ins, and so have a part in everything that goes on. When they have deleted their
 * accounts, no list names them any more. If a new one does, it should leave out characters that are `isDeleted`. If it only
 * tells what has happened, add its route to `HISTORY`.
 */
import { expect, it, onTestFinished } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { issueToken } from '../startup/tokens';
import { messageOf, plausibleRequests } from './badRequests';
import type { Player } from './player';
import { decode } from './session';
import type { Row } from './storage/database';
import { refuse } from './system';
import { systems } from './systems';
import { ask, newPlayer, openTestRealm } from './testing';

const HISTORY = [
  'activity.guildBattleHandler.getInfo',
  'activity.yfykHandler.getLogs',
  'gate.chatHandler.getChat',
  'jm.bargainHandler.getBargainList',
  'jm.hongBaoHandler.getList',
  'main.arenaHandler.getMeiShanRecords',
  'main.mountainHandler.getInfo',
  'main.rankingHandler.getAchievements',
  // Who was on guard when a fight began defends his city to its end.
  'activity.wmzbHandler.getCurrentInfo',
  'activity.wmzbHandler.onLineData',
];
const routes = systems.flatMap((system) => Object.keys(system.routes ?? {})).filter((each) => !HISTORY.includes(each));

/** The routes whose answer names one of these players. Nothing that they change is kept. */
const routesNaming = (player: Player): string[] =>
  routes.filter((route) => {
    const message = messageOf(route);
    const [body] = message ? plausibleRequests(message, new Map()) : [{}];
    let answer: unknown;
    player.realm.transact(() => {
      answer = player.realm.find('routes', route)!(player, message ? decode(route, body)! : body!);
      return refuse(EStatusCode.INVALID_PARAM);
    });
    return JSON.stringify(answer)?.includes('gone');
  });

/** The saved game with players in place of the stand-ins, all of them friends of `friend`. */
function peopled(rows: readonly Row[], friend: Player): Row[] {
  const text = JSON.stringify(rows).replace(/\b9101(\d{4})\b/g, 'gone$1');
  return (JSON.parse(text) as Row[]).map((row) => {
    if (!row.name.startsWith('standIn-gone')) return row;
    const name = row.name.replace('standIn', 'player');
    if (row.member) return { ...row, name };
    const { standIn: _standIn, ...record } = JSON.parse(row.json);
    record.friends.list = [friend.uid];
    return { name, json: JSON.stringify({ ...record, account: record.uid }) };
  });
}

it('names nobody whose account was deleted', async () => {
  const now = new Date(2027, 2, 3, 12).getTime();
  const first = await openTestRealm([], () => now);
  onTestFinished(first.stop);
  const friend = newPlayer(first.realm, 'rich', true);
  for (const standIn of first.realm.standInsOf(friend.sid)) void standIn.view;
  // Wars, ladders and the like begin when a player first looks at them.
  for (const route of routes) if (/\.get\w+$/.test(route)) ask(friend, route as never);

  const rows = peopled(first.saves.readAll(), friend);
  const { realm, url, stop } = await openTestRealm([], () => now, rows, undefined, false);
  onTestFinished(stop);
  const player = realm.players.get(friend.uid)!;
  expect(routesNaming(player).length).toBeGreaterThan(15);
  for (const { uid, view } of realm.players.values()) {
    if (uid === player.uid) continue;
    const token = realm.transact(() => issueToken(realm, view.account));
    await fetch(`${url}/api/user/cancelAccount`, { method: 'POST', body: JSON.stringify({ token }) });
  }
  expect(routesNaming(player)).toEqual([]);
});
