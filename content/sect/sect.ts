import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import type { SectLevelRow } from '@/sect/sectRows';
import { EJmZhiWeiId, ZMDCMusterChatId } from '@/sect/sectTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { idsOf } from '../ids';
import { pointId } from '../shell/points';
import { t, table } from '../table';

const id = idsOf('sect');

/**
 * What a sect has built when a level ends, and its places: members, vice leaders, protectors, applications. The bonus to
 * cultivation is in hundredths of a percent.
 */
const levels: [built: number, members: number, helpers: number, elites: number, applications: number, bonus: number][] = [
  [800, 12, 1, 2, 8, 200], [3000, 14, 1, 2, 8, 350], [8000, 16, 2, 3, 10, 500], [18_000, 18, 2, 3, 10, 650], [35_000, 20, 2, 4, 12, 800],
  [60_000, 22, 3, 4, 12, 950], [95_000, 24, 3, 5, 15, 1100], [140_000, 26, 3, 5, 15, 1250], [200_000, 28, 4, 6, 18, 1400], [0, 30, 4, 6, 20, 1600],
]; // prettier-ignore

export default table(
  EXlsName.JIE_MENG_BASE,
  levels.map(([levelExp, peopleNum, helperMax, eliteMax, applyMax, levelAddition], index): SectLevelRow => {
    const row = { id: index + 1, peopleNum, helperMax, eliteMax, applyMax, levelAddition };
    return levelExp ? { ...row, levelExp } : row;
  }),
);

const posts = [
  { id: EJmZhiWeiId.MENG_ZHU, name: t('盟主', 'Leader'), sq: 1, announce: 1, logoChange: 1 },
  { id: EJmZhiWeiId.FU_MENG_ZHU, name: t('副盟主', 'Vice leader'), sq: 1, announce: 1, logoChange: 1 },
  { id: EJmZhiWeiId.HU_FA, name: t('护法', 'Protector'), sq: 1, announce: 1, logoChange: 0 },
  { id: EJmZhiWeiId.MEMBER, name: t('盟众', 'Member'), sq: 0, announce: 0, logoChange: 0 },
];

export const positions = table(
  EXlsName.JIE_MENG_STAFF_BASE,
  posts.map(({ name: _name, ...row }) => ({ ...row, txtDesc: id(row.id) })),
  { txtDesc: EXlsName.TXT_DESC },
);
export const positionNames = table(
  EXlsName.TXT_DESC,
  posts.map((post) => ({ id: id(post.id), name: post.name })),
);

const jmLv = pointId('jmLv', EPointCycleType.WEEKLY);

/** The last five open with the sect's level. */
const crests: [id: number, icon: string, sectLevel?: number][] = [
  [1, 'jm_1'], [2, 'jm_2'], [3, 'jm_3'], [4, 'jm_4'], [5, 'tiger-head.ember'],
  [6, 'fox-head.azure'], [7, 'bamboo.jade'], [8, 'evil-moon.violet'], [9, 'ringing-bell.ember'], [10, 'paper-crane.azure'],
  [11, 'big-wave.azure', 2], [12, 'pine-tree.jade', 3], [13, 'fire-wave.cinnabar', 4], [14, 'falcon-moon.violet', 6], [15, 'crowned-skull.gold', 8],
]; // prettier-ignore

export const logos = table(
  EXlsName.JIE_MENG_LOGO,
  crests.map(([id, icon, para]) => ({ id, icon, ...(para && { point: jmLv, para }) })),
  { point: EXlsName.GLOBAL_POINT },
);

/** The lines of the sect's log. */
export const log = table(EXlsName.TXT_LOG, [
  { id: ELogId.SECT_FOUNDED, _desc: t('%s开宗立盟，山门初启。', '%s founded the sect and opened its gate.') },
  { id: ELogId.SECT_JOINED, _desc: t('%s入盟，诸位同门多多照拂。', '%s has joined. Make room by the fire.') },
  { id: ELogId.SECT_LEFT, _desc: t('%s离开了界盟。', '%s has left the sect.') },
  { id: ELogId.SECT_LEVEL, _desc: t('众人合力，界盟升至%s级！', 'We have brought the sect to level %s!') },
  {
    id: ZMDCMusterChatId,
    _desc: t(
      '%|jieMengStaffBase_txtDesc&txtDesc_name%|%s击鼓聚众，共讨道场妖王！',
      '%|jieMengStaffBase_txtDesc&txtDesc_name%| %s beats the drum. To the muster ground!',
    ),
  },
  {
    id: ELogId.SECT_APPOINTED,
    _desc: t(
      '%s如今是%|jieMengStaffBase_txtDesc&txtDesc_name%|。',
      '%s is now: %|jieMengStaffBase_txtDesc&txtDesc_name%|.',
    ),
  },
  {
    id: ELogId.MAIL_SECT_ACCEPTED,
    title: t('入盟帖', 'Your application'),
    _desc: t('%s已收你入盟。山门未闩，随时可归。', '%s has accepted you. The gate is open, come in whenever you like.'),
  },
  {
    id: ELogId.MAIL_SECT_REMOVED,
    title: t('离盟帖', 'Your former sect'),
    _desc: t('%s已将道友移出界盟。你可即刻另投他盟。', '%s has removed you. You may join another sect at once.'),
  },
]);

/** What stand-ins say in the sect's channel. */
export const talk = table(EXlsName.TXT_LOG, [
  { id: ELogId.SECT_TALK_WELCOME, _desc: t('来新人了！茶在炉上，自己倒。', 'A new face! The tea is on the stove, help yourself.') },
  { id: ELogId.SECT_TALK_BEAST, _desc: t('道场那头妖王只剩半口气了，谁去补一刀？', 'The beast on the muster ground is limping. Who finishes it?') },
  { id: ELogId.SECT_TALK_PRICE, _desc: t('珍宝又降价了，还没砍的快去拉一把绳子。', 'The treasure is cheaper again. Whoever has not pulled the rope yet: pull!') },
  { id: ELogId.SECT_TALK_HELP, _desc: t('我求的材料还差一份，哪位同门搭把手？', 'One more piece and my request is complete. Anybody?') },
  { id: ELogId.SECT_TALK_TEA, _desc: t('谁动了我的茶？', 'Who drank my tea?') },
  { id: ELogId.SECT_TALK_NIGHT, _desc: t('夜里巡山，万家灯火，真好看。', 'I walked the ridge tonight. Our windows look fine from up there.') },
  { id: ELogId.SECT_TALK_ROOF, _desc: t('再捐几块砖，主殿就能加一层。', 'A few more bricks, and the hall gets another floor.') },
]); // prettier-ignore

export const statusCodes = table(
  EXlsName.RC,
  (
    [
      [EStatusCode.NO_SECT, t('你不在任何界盟中', 'You belong to no sect')],
      [EStatusCode.SECT_NO_RIGHT, t('你的职位无此权限', 'Your position does not allow that')],
      [EStatusCode.SECT_FULL, t('界盟已满员', 'The sect is full')],
      [EStatusCode.SECT_HAS_ONE, t('已加入界盟', 'Already a member of a sect')],
      [EStatusCode.SECT_WAIT, t('离盟未久，稍后方可入盟', 'You left a sect not long ago. Try again in a few hours')],
      [EStatusCode.SECT_CLOSED, t('未达到入盟条件', 'You do not meet the terms of this sect')],
      [EStatusCode.SECT_APPLIED, t('已递交申请，静候答复', 'Your application is waiting for an answer')],
      [EStatusCode.SECT_APPLICATIONS_FULL, t('申请者众多，请稍后再来', 'Too many applications. Try again later')],
      [EStatusCode.SECT_NAME_TAKEN, t('盟名已被使用', 'Another sect has this name')],
      [EStatusCode.SECT_APPLICANT_GONE, t('申请者已另投他处', 'The applicant has gone elsewhere')],
    ] as const
  ).map(([code, txt]) => ({ id: code, type: 0, txt })),
);
