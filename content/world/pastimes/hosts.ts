/*
 * Puts the pastimes on each world's pedlar and supplies the words they need. The pedlar's row gets
 * four buttons, each button's row points to a text, and the handbook also gets a link and a layer.
 * Ids and the journal's name are shared constants because several of these tables must agree on
 * them.
 */
import { EXlsName } from '@/config/xlsName';
import { WNPCBtnType } from '@/world/worldTypes';
import { idsOf } from '../../ids';
import { layer, layers, links } from '../../shell/link';
import { addTo, t, table, texts } from '../../table';
import { worlds } from '../maps/sites';
import { pedlarId } from '../story/sideRoads';

const { ANSWER, TREASURE, FISH, HAND_BOOK } = WNPCBtnType;
const HANDBOOK_LINK = 2013;
const HANDBOOK_TEXT = idsOf('worldEvents')(62000);
const FISHING_TEXT = idsOf('worldEvents')(62001);
const journal = t('见闻录', 'Journal');

/** Each world's pedlar offers the pastimes. */
export default addTo(
  EXlsName.WORLD_NPC,
  worlds.map(({ id }) => ({ id: pedlarId(id), btns: [ANSWER, TREASURE, FISH, HAND_BOOK] })),
);

/**
 * The text for 9003 is in the treasure hunt's own tables; the two constants refer to rows added
 * below.
 */
export const buttons = table(
  EXlsName.WORLD_FUNCTION,
  [
    { id: HAND_BOOK, txtDesc: HANDBOOK_TEXT },
    { id: ANSWER, txtDesc: 9002 },
    { id: TREASURE, txtDesc: 9003 },
    { id: FISH, txtDesc: FISHING_TEXT },
  ],
  { txtDesc: EXlsName.TXT_DESC },
);

export const fishing = table(EXlsName.TXT_DESC, [{ id: FISHING_TEXT, name: t('垂钓', 'Fishing') }]);

export const handbook = [
  ...links([{ id: HANDBOOK_LINK, key: 'lyTJMain', name: journal, level: 6 }]),
  layers([layer('lyTJMain', HANDBOOK_LINK)]),
  table(EXlsName.TXT_DESC, [{ id: HANDBOOK_TEXT, name: journal }]),
];

/**
 * Translations must keep the number and order of the %s marks, since both languages receive the
 * same values.
 */
export const words = texts({
  LYDTMAIN_0: t('开始', 'Begin'),
  LYDTMAIN_1: t('改日再来', 'Another time'),
  LYDTMAIN_2: t('第%s题（%s/%s）', 'Question %s (%s/%s)'),
  LYDTMAIN_6: t('点击任意处继续', 'Tap to continue'),
  LYDTMAIN_7: t('再来一局', 'Another round'),
  LYDTMAIN_8: t('告辞', 'Goodbye'),
  LYTJMAIN_0: journal,
  TJ_FOUND: t('已记下 %s/%s', '%s of %s recorded'),
  TJ_HINT: t('万界中的奇遇都会记在这里', 'What you meet in the worlds is written down here'),
  TJ_DUE: t('可领取', 'To claim'),
});
