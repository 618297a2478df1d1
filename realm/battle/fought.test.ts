import { expect, it, onTestFinished } from 'vitest';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ERankingType } from '@/core/constants/rankings';
import { XdzdProto } from '@/modes/arena/xdzd/xdzdProto';
import { XldcProto } from '@/modes/arena/xldc/xldcProto';
import { YiYuZhanChangProto } from '@/modes/mines/mineProto';
import { EYfykMineStatus } from '@/modes/mines/mineTypes';
import { GuildFightProto } from '@/sect/duel/guildFightProto';
import { ask, newPlayer, openTestRealm } from '../server/testing';
import { setScore } from '../social/rankings';

const { GUILD_BATTLE, XDZD, XLDC, XSRQ, YFYK } = EFightType;
/** The days of March 2027. Tournaments are on Wednesday, the third. */
const at = (day: number, hour: number) => new Date(2027, 2, day, hour).getTime();

it('tells of a player’s fights in the modes that have a road of their own', async () => {
  const fought: EFightType[] = [];
  const { realm, stop } = await openTestRealm([{ onFight: (_player, type) => void fought.push(type) }], () =>
    at(3, 10),
  );
  onTestFinished(stop);
  const player = newPlayer(realm, 'Bo', true);

  const { list } = ask(player, XldcProto.GET_XLDC_PK_LIST).data!;
  const ext = JSON.stringify({ uid: list![0]!.userInfo!.uid });
  expect(ask(player, XldcProto.FIGHT, { type: XLDC, ext }).rc).toBe(0);

  const { slots } = ask(player, YiYuZhanChangProto.YUN_FU_YU_KUANG_GET_DETAIL, { ksId: 1 }).data!;
  const slot = slots!.find(({ status }) => status !== EYfykMineStatus.NONE)!;
  expect(ask(player, FightProto.YFYK_FIGHT, { type: YFYK, ksId: 1, kcId: slot.id, status: slot.status }).rc).toBe(0);

  realm.transact(() => setScore(player, ERankingType.GUILD_BATTLE_PERSONAL, 6000));
  ask(player, GuildFightProto.MATCH);
  expect(ask(player, GuildFightProto.SWEEP).rc).toBe(0);

  realm.moveClock(at(3, 20));
  ask(player, XdzdProto.GET_INFO);
  realm.moveClock(at(4, 20));
  expect(ask(player, FightProto.CHAIN_FIGHT, { type: XSRQ }).rc).toBe(0);
  expect([...new Set(fought)]).toEqual([XLDC, YFYK, GUILD_BATTLE, XDZD, XSRQ]);
  expect(fought.filter((type) => type !== GUILD_BATTLE && type !== XDZD)).toEqual([XLDC, YFYK, XSRQ]);
});
