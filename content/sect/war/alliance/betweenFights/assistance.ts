// What an alliance does together between the fights: tasks for all, and donations that raise its city.
import { EXlsName } from '@/config/xlsName';
import type { WmzbTaskRow } from '@/sect/war/alliance/betweenFightsRows';
import { EPointKey } from '@/shell/points/pointKeys';
import { rewards } from '../../../../modes/trials/define';
import { inOrder, type Targets } from '../../../../social/tasks/define';
import { table, t, type LinkId, type Written } from '../../../../table';
import { id } from './supplies';
import { helpReward } from './prizes';

/** The members' common counts, each with its targets. */
const tasks: { kind: number; point: EPointKey; linkId: LinkId; steps: Targets; text: string }[] = [
  { kind: 0, point: EPointKey.WMZB_HELP_COUNT, linkId: 'lyWMZBCityPreWarMain', steps: { 1: 20, 2: 80, 3: 200 }, text: t('全盟捐献或攻城%s次', 'Donate or attack cities %s time{s}') },
  { kind: 1, point: EPointKey.JM_JI_SI_PERSONAL, linkId: 'lyZMMain', steps: { 11: 10, 12: 30, 13: 60 }, text: t('全盟祭祀%s次', 'Sacrifice %s time{s}') },
  { kind: 2, point: EPointKey.LUN_JIAN_NUM, linkId: 'lyLLArenaMain', steps: { 21: 20, 22: 60, 23: 120 }, text: t('全盟论剑%s次', 'Fight %s duel{s} on the terrace') },
  { kind: 3, point: EPointKey.DISPATCH_TASK_NUM, linkId: 'lyMissionsMain', steps: { 31: 15, 32: 45, 33: 90 }, text: t('全盟派遣%s次', 'Complete %s mission{s}') },
  { kind: 4, point: EPointKey.COMPASS_NUM, linkId: 'lyLPMain', steps: { 41: 30, 42: 100, 43: 200 }, text: t('全盟转动罗盘%s次', 'Turn the compass %s time{s}') },
]; // prettier-ignore

const rows = tasks.flatMap(({ kind, steps, text: _text, ...task }) =>
  inOrder(steps).map(([number, para], step) => ({
    row: { ...task, para, id: number, txtDesc: id(6500 + kind), reward: id(6499 + number) },
    goods: helpReward(step),
  })),
);

export default table<typeof EXlsName.WMZB_TAST>(
  EXlsName.WMZB_TAST,
  rows.map(({ row }): Written<WmzbTaskRow> => row),
  { txtDesc: EXlsName.TXT_DESC, reward: EXlsName.GLOBAL_REWARD, linkId: EXlsName.LINK_TABLE },
);
export const taskTexts = table(
  EXlsName.TXT_DESC,
  tasks.map(({ kind, text }) => ({ id: id(6500 + kind), name: text, desc: text })),
);
export const taskRewards = rewards(rows.map(({ row, goods }) => [row.reward, goods]));

// --- The city's levels

const LEVELS = 60;
const LEVEL_TEXT = id(6560);

/** A city has a star for each ten levels. */
export const levels = table(
  EXlsName.WMZB_CHENG_CHI,
  Array.from({ length: LEVELS }, (_, index) => {
    const level = index + 1;
    return {
      id: level,
      attr: 50 * level,
      star: Math.floor(level / 10),
      experience: Math.round((index * index * 10) / 3),
      txtDesc: LEVEL_TEXT,
    };
  }),
  { txtDesc: EXlsName.TXT_DESC },
);
export const levelText = table(EXlsName.TXT_DESC, [
  { id: LEVEL_TEXT, name: t('城池', 'City'), desc: t('守城者战力提升%s', 'Defenders have %s more power') },
]);
