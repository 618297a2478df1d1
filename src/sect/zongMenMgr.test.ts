import { beforeEach, expect, it } from 'vitest';
import {
  arrange,
  cutConnection,
  enter,
  isOpen,
  join,
  me,
  open,
  skip,
  startAtLevel,
  takeTips,
  wait,
  whileDelayed,
} from '#play';
import { give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { admit, sectOf, tellMembers } from '#realm/sect/sects';
import { detailOf } from '#realm/sect/sectViews';
import { EPointKey } from '@/shell/points/pointKeys';
import { chatMgr } from '@/social/chat/chatMgr';
import { EChatType } from '@/social/chat/chatTypes';
import { ZongMenProto } from './sectEvents';
import { zongMenMgr } from './zongMenMgr';

const REMOVED = 'You were removed from the sect. You may join another at once';

let bo: Awaited<ReturnType<typeof join>>;

/** Bo founds a sect, and the player is its second member. */
beforeEach(async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  bo = await join('Bo');
  await arrange(() => {
    startAtLevel(bo.player, 30);
    give(bo.player, [[202, 300]]);
  });
  await bo.send(ZongMenProto.CREATE, { name: 'Two lamps', icon: 1 });
  await arrange((player: Player) => void admit(player, sectOf(bo.player)!.id));
});

it('follows a position, a talk and a removal that come from somebody else', async () => {
  expect([zongMenMgr.name, zongMenMgr.selfZhiWeiId, zongMenMgr.getData().memberNum]).toEqual(['Two lamps', 4, 2]);
  await open('lyZMMain');
  await open('lyZMRiZhi');
  await bo.send(ZongMenProto.UPDATE_ZHIWEI, { uid: me().uid, zhiWeiId: 3 });
  await bo.send('gate.chatHandler.sendChat', { type: EChatType.JM, content: 'Welcome' });
  await wait();
  expect([zongMenMgr.selfZhiWeiId, chatMgr.getChatDataByType2(EChatType.JM).at(-1)?.content]).toEqual([3, 'Welcome']);

  await bo.send(ZongMenProto.UPDATE_ZHIWEI, { uid: me().uid, zhiWeiId: 4 });
  await bo.send(ZongMenProto.KICK_MEMBERS, { uids: [me().uid] });
  await wait();
  expect(takeTips()).toEqual([expect.stringContaining('Welcome to Two lamps'), REMOVED]);
  expect([isOpen('lyZMMain'), isOpen('lyZMRiZhi')]).toEqual([false, false]);
  expect([zongMenMgr.id, zongMenMgr.selfZhiWeiId, chatMgr.getChatDataByType2(EChatType.JM_SYS)]).toEqual([0, 0, []]);
});

it('learns after a lost connection that the membership has ended', async () => {
  await open('lyZMMain');
  await cutConnection(async () => void (await bo.send(ZongMenProto.KICK_MEMBERS, { uids: [me().uid] })));
  expect([zongMenMgr.id, isOpen('lyZMMain')]).toEqual([0, false]);
  expect(takeTips()).toContain(REMOVED);
});

it('begins a new day with fresh counts', async () => {
  await arrange((player) => give(player, [[201, 100_000]]));
  const altar = await open('lyZMJisi');
  await altar.tap('btnJiSi');
  expect(zongMenMgr.jiSiNum).toBe(1);
  await skip({ days: 1 });
  expect(zongMenMgr.jiSiNum).toBe(0);
  // On Monday the common counts begin anew, too, although the stand-ins make up for their Sunday after midnight.
  expect(zongMenMgr.getPointData(EPointKey.JM_JI_SI_PUBLIC)).toBeGreaterThan(0);
  await skip({ days: 3, hours: 16 });
  expect(zongMenMgr.getPointData(EPointKey.JM_JI_SI_PUBLIC)).toBe(0);
});

it('welcomes nobody again when news of the sect arrive before the data of a login', async () => {
  await wait();
  takeTips();
  await whileDelayed(ZongMenProto.GET_INFO, async () => {
    zongMenMgr.open(true);
    await arrange(({ realm }) => tellMembers(realm, sectOf(me())!, { jmDetail: detailOf(realm, sectOf(me())!) }));
    await wait();
  });
  expect([zongMenMgr.name, takeTips()]).toEqual(['Two lamps', []]);
});
