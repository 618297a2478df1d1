// The rounds of the limited draw on a new server, and of the crazy draw after it.
import { DRAW_LINK } from '@/activities/opening/draws/drawTiles';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import type { EPointKey } from '@/shell/points/pointKeys';
import { idsOf } from '../../ids';
import { parameters } from '../../parameters';
import { layer, layers, links } from '../../shell/link';
import { conditionOf, pointId } from '../../shell/points';
import { phrase, t, table, texts, type LinkId } from '../../table';
import { activityParameters, hubCards } from '../define';

const id = idsOf('activities');
const LEVEL = 17;

type Round = [point: EPointKey, target: number, link: LinkId, text?: string];
const limited: Round[] = [
  ['actorLevel', LEVEL, 'lyDFMain', t('修为达到%s级', 'Reach level %s')],
  ['anyCard', 80, 'lyDFRecruit'],
  ['campTowerNum', 40, 'lyLLClimbingTower'],
];
const crazy: Round[] = [
  ['cardUpgrade', 500, 'lySMMain'],
  ['campTowerNum', 80, 'lyLLClimbingTower'],
  ['xinMoNum', 80, 'lyXinMoChallenge'],
  ['dispatchTaskNum', 100, 'lyMissionsMain'],
  ['anyCard', 800, 'lyDFRecruit'],
];

const rounds = (name: typeof EXlsName.LIMIT_DRAW | typeof EXlsName.CRAZY_DRAW, firstText: number, list: Round[]) => [
  table(
    name,
    list.map(([key, para, linkId], index) => ({
      id: index + 1,
      point: pointId(key),
      para,
      linkId,
      txtDesc: id(firstText + index),
    })),
    { txtDesc: EXlsName.TXT_DESC, linkId: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT },
  ),
  table(
    EXlsName.TXT_DESC,
    list.map(([key, para, , text = conditionOf(key)], index) => ({
      id: id(firstText + index),
      desc: phrase(text, para),
    })),
  ),
];
const mail = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_LIMIT_DRAW,
    title: t('限时翻牌', 'Limited draw'),
    _desc: t(
      '限时翻牌已经结束，道友尚未选定。翻开的牌中最好的一组，随信奉上。',
      'The limited draw ended before you had chosen. Here are the best of the cards that you turned over.',
    ),
  },
]);

export default [...rounds(EXlsName.LIMIT_DRAW, 5500, limited), ...rounds(EXlsName.CRAZY_DRAW, 5520, crazy), mail];

export const terms = activityParameters({ limitDrawContinue: 7 });
export const popUp = parameters({ limitDrawLevel: LEVEL });

export const way = links([
  { id: DRAW_LINK, key: 'lyXSCrazyDraw', level: LEVEL, param: '?', name: t('四灵翻牌', 'Four spirit cards') },
]);
export const frame = layers([layer('lyXSCrazyDraw', DRAW_LINK)]);
export const card = hubCards([
  {
    id: 101,
    page: 'fuYuan',
    link: DRAW_LINK,
    icon: 'card-pickup',
    desc: t('翻开四灵之牌，择一而归。', 'Turn four cards over, and take one of them home.'),
  },
]);

export const words = texts({
  LYXSSHILIANCHOU_3: t('翻牌', 'Turn over'),
  LYXSSHILIANCHOU_6: t('\n完成后即可择牌，现在前往？', '\nComplete this first. Go there now?'),
  LYXSSHILIANCHOU_7: t('轮', ' rounds'),
  LYXSSHILIANCHOU_8: t('翻开四张灵牌后方可择取', 'Turn all four cards over before you choose'),
  LYXSSHILIANCHOU_9: t('择取此牌？\n牌中十位神魔将归你所有，其余三牌散去。', 'Take this card?\nThe ten who stand behind it will join you, and the other cards fade.'),
  LYXSSHILIANCHOU_10: t('\n完成后即可择牌', '\nComplete this first'),
  LYXSSHILIANCHOU_TAKE: t('择取', 'Take'),
  LYXSSHILIANCHOU_TEXT: t('四灵各藏十位神魔。\n四牌尽开，择一而归。', 'Each card hides ten.\nTurn over all four, and keep one.'),
  LYXSSHILIANCHOU_GO: t('前往', 'Go'),
}); // prettier-ignore
