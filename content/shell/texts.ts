import { t, texts } from '../table';

export default texts({
  SCMAIN_1: t('剩余', 'Left'),
  /** The bottom bar. */
  SCMAIN_4: [t('洞府', 'Home'), t('历练', 'Trials'), t('万界', 'World'), t('神魔', 'Cards'), t('修炼', 'Training')],
  SCMAIN_UNLOCKS: t('%s处新功能开启', '%s new features'),

  LYNEWSYSTEM_0: t('新功能开启', 'Something new'),
  LYNEWSYSTEM_1: t('点击继续', 'Tap to continue'),

  /** The notices for the stages of the void invasion. */
  LYZMBOSS_22: t('虚空裂隙大开，来敌已至', 'The void has opened and the invader is here'),
  LYZMBOSS_24: t('来敌气势更盛，速往讨伐', 'The invader grows stronger. To arms'),

  /** The level caps that a new realm raises: cards, artifacts and treasures. */
  LYLVSHOW_3: [
    t('神魔等级上限%s', 'Card level cap: %s'),
    t('神器等级上限%s', 'Artifact level cap: %s'),
    t('灵宝等级上限%s', 'Treasure level cap: %s'),
  ],
});
