import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { t, table } from '../../table';
import { rankBands, rewardRows } from '../bosses/define';
import { jade, starSouls, stones } from '../trials/define';
import { id, renown } from './define';

interface Prize {
  mail: ELogId;
  title: string;
  text: string;
  goodsOf: (weight: number) => Goods[];
}

const prizes: Prize[] = [
  {
    mail: ELogId.MAIL_LL_DAILY_REWARD,
    title: t('论剑每日奖励', 'Duelling: daily reward'),
    text: t('道友今日论剑，位列第%s名。', 'Your rank on the duelling terrace today is %s.'),
    goodsOf: (weight) => [renown(12 * weight), stones(2000 * weight)],
  },
  {
    mail: ELogId.MAIL_LL_SEASON_REWARD,
    title: t('论剑赛季奖励', 'Duelling: season reward'),
    text: t('本季论剑已终，道友位列第%s名。', 'The season of duels is over. Your final rank is %s.'),
    goodsOf: (weight) => [renown(40 * weight), jade(20 * weight)],
  },
  {
    mail: ELogId.MAIL_LL_KUA_FU_SEASON_REWARD,
    title: t('跨服论剑赛季奖励', 'Duelling: season reward of all servers'),
    text: t('诸服论剑，道友位列第%s名。', 'Among the duellists of all servers, your final rank is %s.'),
    goodsOf: (weight) => [renown(50 * weight), starSouls(weight)],
  },
];

export default prizes.flatMap(({ mail, title, text, goodsOf }, index) => {
  const bands = rankBands(id(110 + 10 * index), goodsOf);
  const rankingReward = bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]);
  return [rewardRows(bands), table(EXlsName.TXT_LOG, [{ id: mail, title, _desc: text, rankingReward }])];
});
