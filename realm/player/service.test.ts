import { expect, it, onTestFinished } from 'vitest';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { EJmZhiWeiId } from '@/sect/sectTypes';
import { ChatProto } from '@/social/chat/chatEvents';
import { EChatType } from '@/social/chat/chatTypes';
import { FriendProto } from '@/social/friends/friendEvents';
import { changingAbyss, changingTeam, join, livingAbyss, teamOf } from '../modes/abyss/teams';
import { changingMines, livingMines } from '../modes/mines/miners';
import { holdingOf, takeSlot } from '../modes/mines/mines';
import { pullAt } from '../modes/veins/mountains';
import { mountainOf } from '../modes/veins/neighbours';
import { send } from '../modes/veins/squirrels';
import { admit, leaveSect, sectOf } from '../sect/sects';
import { ask, newPlayer, openTestRealm } from '../server/testing';
import { standingsOf } from '../social/rankings';
import { issueToken } from '../startup/tokens';

it('whoever deletes his account leaves his friends, the rankings and the mines, and his sect and team to another player', async () => {
  const { realm, url, stop } = await openTestRealm();
  onTestFinished(stop);
  const create = (name: string) => newPlayer(realm, name, true);
  const [leader, absent, friend] = [create('richAl'), create('richCy'), create('richBo')];
  const loner = create('richDi');
  const teamOfOne = teamOf(loner)!.id;
  const [token, lonerToken] = realm.transact(() => {
    for (const member of [absent, friend]) {
      leaveSect(member);
      admit(member, sectOf(leader)!.id);
    }
    absent.data.visits.lastTs -= DAY_MS;
    const abyss = changingAbyss(leader);
    delete abyss.teamOf[friend.uid];
    join(abyss, changingTeam(leader)!, friend);
    leader.data.friends.list.push(friend.uid);
    friend.data.friends.list.push(leader.uid);
    changingTeam(loner)!.members = [loner.uid];
    takeSlot(changingMines(leader), leader, { ksId: 1, kcId: 1 });
    send(leader, friend, 1, 1);
    return [leader, loner].map(({ view }) => issueToken(realm, view.account));
  });
  for (const each of [token, lonerToken])
    await fetch(`${url}/api/user/cancelAccount`, { method: 'POST', body: JSON.stringify({ token: each }) });
  const { members } = sectOf(friend)!;
  expect([members[leader.uid], members[friend.uid]!.zhiWeiId]).toEqual([undefined, EJmZhiWeiId.MENG_ZHU]);
  const team = teamOf(friend)!;
  expect([team.captain, team.members.includes(leader.uid)]).toEqual([friend.uid, false]);
  // Nobody could answer those who apply to it.
  expect(livingAbyss(friend).teams[teamOfOne]).toBeUndefined();
  expect(friend.view.friends.list).not.toContain(leader.uid);
  const ranked = Object.keys(realm.lists.rankings).flatMap((type) => standingsOf(friend, Number(type)));
  expect(ranked.map(({ id }) => id)).toContain(friend.uid);
  expect(ranked.map(({ id }) => id)).not.toContain(leader.uid);
  expect(holdingOf(livingMines(friend), leader.uid)).toBeUndefined();
  expect(pullAt(mountainOf(friend), 1)).toBeUndefined();
  expect(ask(friend, FriendProto.SEARCH_FRIEND, { str: leader.uid }).data).toEqual([]);
  const duel = { type: EFightType.QIE_CUO, ext: JSON.stringify({ uid: leader.uid }) };
  expect(ask(friend, FightProto.DATA_RESULT, duel).rc).toBe(EStatusCode.DATA_CHANGE);
  // The friend may still look at his profile, and another page of the deleted account may still be open.
  for (const [player, other] of [
    [friend, leader],
    [leader, friend],
  ] as const)
    expect([
      ask(player, FriendProto.APPLY_FOR_FRIEND, { uid: other.uid }).rc,
      ask(player, ChatProto.SEND_DATA, { type: EChatType.USER, uid: other.uid, content: 'Hello' }).rc,
    ]).toEqual([EStatusCode.DATA_CHANGE, EStatusCode.DATA_CHANGE]);
});
