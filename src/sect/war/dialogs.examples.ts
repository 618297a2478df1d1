import type { LayerExamples } from '@/ui/frame/base/layers';
import { zongMenMgr } from '../zongMenMgr';
import { EFormationOperat, EJmWarBuildingStatus } from './warTypes';
import { zMWarMgr } from './zMWarMgr';

const reward = [
  { id: 211, num: 200 },
  { id: 202, num: 80 },
  { id: 1101, num: 2 },
];

const GATE = '301_10_10';

export default {
  lyZMWarBuid() {
    const { id: jmId, name: jmName } = zongMenMgr;
    zMWarMgr.setBuidInfo([{ id: GATE, status: EJmWarBuildingStatus.NORMAL, jmId, jmName, bossRate: 0.7542 }]);
    return GATE;
  },
  lyZMWarBox: '503_10_10',
  lyZMWarBuidFormations: { type: EFormationOperat.SET, title: 'Sect war' },
  lyZMWarSuccess: () => void (zMWarMgr.settleInfo = { reward, round: 7, isWin: true }),
  lyZMWarFailure: () => void (zMWarMgr.settleInfo = { reward, round: 4, ext: ['101', 'Iron Bell'] }),
} satisfies LayerExamples;
