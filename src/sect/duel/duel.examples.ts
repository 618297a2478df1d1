import { EXlsName, rowsOf, sprintf_g } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { activityNormal } from '@/activities/normal/activityNormal';
import { EGender } from '@/core/constants/gameCodes';
import { assign } from '@/core/data/objects';
import { zongMenMgr } from '../zongMenMgr';
import { guildFightMgr } from './guildFightMgr';

/** A rival whose gate the player stands at, in the middle of a run. */
function holdMatch(): void {
  const names = [...zongMenMgr.getSQList().map(({ userInfo }) => userInfo?.name), zongMenMgr.getData().mengZhuName];
  guildFightMgr.matchGuildInfo = { name: zongMenMgr.name, sid: 101, icon: 4, memberNum: 9 };
  guildFightMgr.matchEnemies = [41, 52, 60].map((lv, index) => ({
    uid: `rival${index}`,
    name: names[index] ?? zongMenMgr.name,
    lv,
    ce: 2400 * lv,
    gender: index === 1 ? EGender.FEMALE : EGender.MALE,
  }));
  assign(activityNormal.battle ?? {}, { hpPer: 0.62, winCount: 3, energy: 340, died: ['a', 'b', 'c'], idx: [1] });
}

export default {
  lyGuildFightChallenge: () => holdMatch(),
  lyGuildFightBless: () => ({ tips: sprintf_g('DUEL_BLESSED', '+12%') }),
  lyGuildFightOver() {
    guildFightMgr.resultInfo = { sid: 101, name: zongMenMgr.name };
    const [honour] = rowsOf(EXlsName.LIMIT_PLAY_CONST).flatMap(({ id, content }) =>
      id === 'battleMerit1' ? content : [],
    );
    return {
      over: true,
      data: { killCount: 7, getScore: 1284, loseScore: 370, rewards: [{ id: honour?.[0], num: 76 }] },
    };
  },
} satisfies LayerExamples;
