import { t, texts } from '../../table';

export default texts({
  LYFIGHT_6: t('战斗已经结束', 'The battle is over already'),
  PFFIGHTSUCCESSWAR_1: t('击溃敌军%s队，获得护阵值%s', 'Groups routed: %s. Protection gained: %s'),
  PFFIGHTSUCCESSWAR_2: t('对守阵灵兽造成%s伤害', 'Taken from the guardian: %s'),
});
