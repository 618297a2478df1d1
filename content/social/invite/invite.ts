import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { t, table, texts } from '../../table';
import { jade, lamps, lanterns } from '../tasks/goods';

const id = (index: number) => idsOf('social')(6000 + index);

const steps = [
  { id: 1, para: 1, goods: jade(100) },
  { id: 2, para: 3, goods: lanterns(5) },
  { id: 3, para: 5, goods: jade(300) },
  { id: 4, para: 10, goods: lamps(3) },
  { id: 5, para: 20, goods: lamps(10) },
];

export default [
  table(
    EXlsName.INVITE_TASK,
    steps.map(({ id: step, para }) => ({ id: step, para, reward: id(step - 1), txtDesc: id(0) })),
  ),
  table(
    EXlsName.GLOBAL_REWARD,
    steps.map(({ id: step, goods }) => ({ id: id(step - 1), reward: [goods] })),
  ),
  table(EXlsName.TXT_DESC, [
    { id: id(0), name: t('邀请', 'Invite'), desc: t('邀请%s位新道友', 'New players invited: %s') },
  ]),
  texts({
    LYSDKINVITE_0: t('已邀请：%s人', 'Invited so far: %s'),
    LYSDKINVITE_1: t('呼朋引伴', 'Walk together'),
  }),
];
