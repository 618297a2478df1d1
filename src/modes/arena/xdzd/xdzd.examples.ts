import { gd } from '@/game';
import { ERankingType } from '@/core/constants/rankings';
import type { LayerExamples } from '@/ui/frame/base/layers';
import type { Profile } from '@/player/profile';
import type { XdzdMatch } from './xdzdProto';
import { COIN } from './xdzdRules';

const looks = { plat: 0, declaration: '', isOnline: true, logoutTs: 0 };
const players: Profile[] = [
  { ...looks, uid: '91010020', name: 'Gushu', lv: 96, ce: 870_400, sid: 101, icon: 1002, clothes: 1003, gender: 2 },
  { ...looks, uid: '91020011', name: 'Qinxin', lv: 94, ce: 812_900, sid: 102, icon: 1005, clothes: 1002, gender: 1 },
  { ...looks, uid: '91010007', name: 'Dujin', lv: 91, ce: 760_300, sid: 101, icon: 1003, clothes: 1001, gender: 1 },
];

const exampleMatch = (): XdzdMatch => {
  const [matchA, matchB] = players.map((userInfo) => ({ userInfo, ce: userInfo.ce }));
  return { matchA, matchB };
};

export default {
  lyXDZDGuessSelect: () => players[0]!,
  lyXDZDRewards: () => ({ items: [{ id: COIN, num: 420 }] }),
  lyXDZDPopMatch: () => ({ match: exampleMatch() }),
  lyXDZDPopNotice: () => ({ time: gd.sysTs + 3_600_000 }),
  lyXDZDPopRank: () => ({
    ranking: {
      type: ERankingType.XDZD,
      ranking: players.map((userInfo, index) => ({ rank: index + 1, score: 7800 - 1000 * index, userInfo })),
    },
  }),
} satisfies LayerExamples;
