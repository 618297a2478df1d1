import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  join,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { applyTo, appoint, changeSect, leaveSect, levelRowOf, sectOf, withdraw } from '#realm/sect/sects';
import { changeBand, showExplored } from '#realm/sect/war/bands';
import { ask } from '#realm/server/testing';
import { linkOfLayer } from '#realm/social/prizes';
import { setScore } from '#realm/social/rankings';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { ZongMenProto } from '../sectEvents';
import { EJmSqStatus, EJmZhiWeiId } from '../sectTypes';
import { joinSect } from '../testing';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import { actionsOn, EMemberAction as Action } from './memberRules';

const { FU_MENG_ZHU, HU_FA, MEMBER, MENG_ZHU } = EJmZhiWeiId;
const seats = () => Object.entries(sectOf(me())!.members);
const holdersOf = (position: number) => seats().filter(([, { zhiWeiId }]) => zhiWeiId === position);
/** The stand-in that leads makes room for the player. */
const lead = () =>
  arrange((player) =>
    changeSect(player.realm, zongMenMgr.id, (sect) => {
      for (const [uid, seat] of Object.entries(sect.members))
        if (uid === player.uid) seat.zhiWeiId = MENG_ZHU;
        else if (seat.zhiWeiId === MENG_ZHU) seat.zhiWeiId = MEMBER;
      return { selfDetail: { zhiWeiId: MENG_ZHU } };
    }),
  );

it.each([
  [MENG_ZHU, HU_FA, [Action.HAND_OVER, Action.MAKE_MEMBER, Action.REMOVE]],
  [MENG_ZHU, MEMBER, [Action.HAND_OVER, Action.MAKE_VICE_LEADER, Action.MAKE_PROTECTOR, Action.REMOVE]],
  [FU_MENG_ZHU, MENG_ZHU, []],
  [FU_MENG_ZHU, FU_MENG_ZHU, [Action.MAKE_MEMBER, Action.REMOVE]],
  [HU_FA, HU_FA, []],
  [HU_FA, MEMBER, [Action.REMOVE]],
  [MEMBER, MEMBER, []],
])('lets position %s do with %s: %s', (own, other, actions) => {
  expect(actionsOn(own, other)).toEqual(actions);
});

it('appoints, demotes and removes members, and hands over the leadership', async () => {
  await enter('new', { arrange: (player) => void joinSect(player) });
  const hall = await open('lyZMZhuDian');
  const count = seats().length;
  await lead();
  await wait(1);
  const names = () => hall.parts('list name').map(({ text }) => text);
  const posts = () => hall.parts('list post').map(({ text }) => text);
  /** Opens the menu of the first one in this position and chooses from it. */
  const choose = async (post: string, choice: string) => {
    await hall.tap('list built', posts().indexOf(post));
    await hall.part('menu').tapText(choice);
    await wait(1);
  };
  expect([names()[0], posts()[0]]).toEqual([me().view.name, 'Leader']);
  await hall.tap('list built');
  expect(hall.has('popMenu')).toBe(false);

  await choose('Member', 'Vice leader');
  expect(takeTips()).toEqual(['There is no room for another vice leader']);
  await choose('Vice leader', 'Remove');
  expect(takeTips()).toEqual(['Make this officer a member first']);
  await choose('Vice leader', 'Make member');
  expect(holdersOf(FU_MENG_ZHU)).toEqual([]);
  refuseNext(ZongMenProto.KICK_MEMBERS, EStatusCode.SERVER_ERROR);
  await choose('Member', 'Remove');
  await alert.confirm();
  expect([takeTips().length, seats().length]).toEqual([1, count]);
  await choose('Member', 'Remove');
  await alert.confirm();
  expect(seats()).toHaveLength(count - 1);
  await choose('Member', 'Hand over');
  await alert.confirm();
  expect(posts()[0]).toBe('Leader');
  expect([zongMenMgr.selfZhiWeiId, holdersOf(MENG_ZHU)[0]![0]]).toEqual([MEMBER, expect.not.stringMatching(me().uid)]);
});

it('answers applications, and still rejects when the sect is full', async () => {
  await enter('new', {
    arrange(player) {
      const id = joinSect(player, HU_FA);
      changeSect(player.realm, id, (sect) => void (sect.sqStatus = EJmSqStatus.SHEN_HE));
      const strangers = player.realm.standInsOf(player.sid).filter(({ uid }) => !sectOf(player)!.members[uid]);
      for (const stranger of strangers.slice(0, 5)) applyTo(stranger, id);
    },
  });
  const count = seats().length;
  const list = await open('lyZMApplyList');
  const applicants = () => list.parts('list name').map(({ text }) => text);
  expect(applicants()).toHaveLength(5);
  // Another officer is faster.
  await arrange(({ realm }) => withdraw(realm.character(sectOf(me())!.applications[0]!.uid)!));
  await wait(1);
  const all = applicants();
  expect([all.length, list.textOf('count')]).toEqual([4, 'Applications: 4/8']);
  await list.tap('btnAccept');
  await list.tap('btnReject');
  expect(applicants()).toEqual(all.slice(2));
  expect(seats()).toHaveLength(count + 1);

  const { peopleNum = 0 } = levelRowOf(sectOf(me())!);
  await arrange((player) =>
    changeSect(player.realm, zongMenMgr.id, (sect) => {
      const seat = { zhiWeiId: MEMBER, buildValue: 0, joinTs: 0 };
      for (let extra = seats().length; extra < peopleNum; extra++) sect.members[`guest${extra}`] = seat;
      return { jmDetail: { memberNum: peopleNum } };
    }),
  );
  await list.tap('btnAcceptAll');
  expect(takeTips()).toEqual(['The sect is full']);
  await list.tap('btnRejectAll');
  expect([applicants(), list.text]).toEqual([[], expect.stringContaining('Nobody is at the gate')]);
});

it('changes the settings and the notice, which others only read', async () => {
  await enter('new', { arrange: (player) => void joinSect(player, FU_MENG_ZHU) });
  let settings = await open('lyZMSetting');
  await settings.tap('btnMode');
  await settings.tapText('By application');
  await settings.tap('btnOk');
  expect(requestsTo(ZongMenProto.UPDATE)).toMatchObject([{ sqStatus: EJmSqStatus.SHEN_HE }]);
  expect(sectOf(me())!.sqStatus).toBe(EJmSqStatus.SHEN_HE);

  // Another officer renames the sect while this one writes the declaration.
  settings = await open('lyZMSetting');
  await arrange(({ realm }) =>
    changeSect(realm, zongMenMgr.id, (sect) => {
      sect.name = 'Sun';
      return { jmDetail: { name: 'Sun' } };
    }),
  );
  await settings.part('declaration').type('Come in');
  await settings.tap('btnOk');
  expect(sectOf(me())).toMatchObject({ name: 'Sun', declaration: 'Come in' });

  const notice = await open('lyZMGongGao');
  await notice.type('Meet at the drum at eight');
  await notice.tap('btnOk');
  expect([takeTips(), sectOf(me())!.announcement]).toEqual([['The notice is up'], 'Meet at the drum at eight']);

  await arrange((player) => appoint(player, MEMBER));
  expect(notice.has('btnOk')).toBe(false);
  settings = await open('lyZMSetting');
  expect([settings.has('btnOk'), settings.has('btnMode')]).toEqual([false, false]);
});

it('lets a member leave, and a leader only when alone', async () => {
  await enter('new', { arrange: (player) => void joinSect(player) });
  const hall = await open('lyZMZhuDian');
  await wait(1);
  await lead();
  await wait(1);
  await hall.tap('btnGL');
  await hall.part('menu').tapText('Leave');
  expect(takeTips()).toEqual(['Others still follow you. Hand over the leadership first']);
  await arrange((player) => appoint(player, MEMBER));
  await hall.tap('btnGL');
  await hall.part('menu').tapText('Leave');
  loseNextReply(ZongMenProto.LEAVE);
  takeTips();
  await alert.confirm();
  await wait(15);
  expect(takeTips()).not.toContain('You were removed from the sect. You may join another at once');
  expect([isOpen('lyZMZhuDian'), zongMenMgr.id, sectOf(me())]).toEqual([false, 0, undefined]);
  expect(zongMenMgr.leaveTs).toBe(me().view.sectLeaveTs);
});

it('sends a member who leaves what he has earned himself in the war and the duels', async () => {
  await enter('rich');
  await arrange((player) => {
    changeBand(player).explored = 200;
    showExplored(player);
    setScore(player, ERankingType.GUILD_BATTLE_PERSONAL, 6000);
    leaveSect(player);
  });
  const letters = () => me().view.mails.filter(({ mailId }) => mailId === ELogId.MAIL_PRIZES);
  const lettersOf = (layer: string) => letters().filter(({ param }) => param[0] === String(linkOfLayer(layer))).length;
  expect([lettersOf('lyZMWarMain'), lettersOf('lyGuildFight')]).toEqual([1, 0]);
  await skip({ days: 5 });
  expect([lettersOf('lyZMWarMain'), lettersOf('lyGuildFight')]).toEqual([1, 1]);
});

it('takes in another player, who learns by letter what the officers decide while he is away', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      const id = joinSect(player, HU_FA);
      changeSect(player.realm, id, (sect) => void (sect.sqStatus = EJmSqStatus.SHEN_HE));
    },
  });
  const { id, name } = sectOf(me())!;
  const bo = await join('Bo');
  await arrange(() => startAtLevel(bo.player, 30));
  await bo.send(ZongMenProto.APPLY, { id });
  await bo.leave();
  await wait(1);
  expect(hasDot(SectDot.APPLICATIONS)).toBe(true);
  await (await open('lyZMApplyList')).tap('btnAccept');
  expect([hasDot(SectDot.APPLICATIONS), sectOf(bo.player)?.id]).toEqual([false, id]);
  expect(ask(me(), ZongMenProto.KICK_MEMBERS, { uids: [bo.uid] }).rc).toBe(EStatusCode.SUCCESS);
  expect(bo.player.view.mails).toMatchObject([
    { mailId: ELogId.MAIL_SECT_REMOVED, param: [name] },
    { mailId: ELogId.MAIL_SECT_ACCEPTED, param: [name] },
  ]);
});

it('sends a member no letters from a war or duels that are still locked to him', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  await arrange((player) => {
    joinSect(player);
    leaveSect(player);
    joinSect(player);
  });
  await skip({ days: 6 });
  const letters = me().view.mails.map(({ mailId }) => mailId);
  expect(letters).not.toContain(ELogId.MAIL_GUILD_BATTLE);
  expect(letters).not.toContain(ELogId.MAIL_JMZZ_REWARD);
});
