import type { TourNotes } from '#play';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { exampleMatch } from '@/modes/arena/xldc/xldc.examples';
import { exampleResult } from './results.examples';

const { TASK, JZFY, SHEN_KA_TRIAL, XIN_MO, BU_ZHOU_SHAN, QIU_XIAN, YFYK } = EFightType;

export default {
  lyFightSuccess: {
    variants: {
      common: () => exampleResult(TASK),
      boss: () => exampleResult(JZFY, { ext: '{"harm":12345678}' }),
      score: () => exampleResult(SHEN_KA_TRIAL, { ext: '{"score":4200}', reward: [] }),
      'heart demons': () => exampleResult(XIN_MO),
      bouts: () => exampleResult(BU_ZHOU_SHAN, { bout: 3 }),
      'three teams': () => exampleMatch(true),
      'jade mine': () => exampleResult(YFYK, { ksId: 9, kcId: 2 }),
    },
  },
  lyFightDetail: {
    allow: [[/after [^]*could not be found/, 'The server keeps only the latest battles. An open page keeps its own.']],
  },
  lyFightFailure: { variants: { 'three teams': () => exampleMatch(false) } },
  lyMonsterInfo: {
    variants: {
      roguelike: { fightType: QIU_XIAN, monsterTeam: 20, qx: { difficulty: 'Hard', tip: 'The last floor' } },
    },
  },
} satisfies TourNotes;
