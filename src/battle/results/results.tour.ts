import type { TourNotes } from '#play';
import { fight } from '#realm/battle/fight.system';
import { keepRecord } from '#realm/battle/fightRecords.system';
import { Refusal } from '#realm/server/system';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { exampleResult, EXAMPLE_SEED, FULL_TEAM } from './results.examples';

const { TASK, JZFY, SHEN_KA_TRIAL, XIN_MO, BU_ZHOU_SHAN, XDZD, QIU_XIAN } = EFightType;

export default {
  lyFightSuccess: {
    variants: {
      common: () => exampleResult(TASK),
      boss: () => exampleResult(JZFY, { ext: '{"harm":12345678}' }),
      score: () => exampleResult(SHEN_KA_TRIAL, { ext: '{"score":4200}', reward: [] }),
      'heart demons': () => exampleResult(XIN_MO),
      bouts: () => exampleResult(BU_ZHOU_SHAN, { bout: 3 }),
    },
  },
  lyFightDetail: {
    arrange(player) {
      const kind = { isKept: true, meet: () => ({ enemy: FULL_TEAM, team: player.data.formations[1] }) };
      const fought = fight(player, kind, { type: XDZD, monsterTeam: FULL_TEAM });
      if (fought instanceof Refusal) throw new Error('The example battle was refused');
      keepRecord(player, { ...fought.battle, seed: EXAMPLE_SEED }, fought.battle.replay!, undefined);
    },
  },
  lyMonsterInfo: {
    variants: {
      roguelike: { fightType: QIU_XIAN, monsterTeam: 20, qx: { difficulty: 'Hard', tip: 'The last floor' } },
    },
  },
} satisfies TourNotes;
