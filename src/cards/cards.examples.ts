import type { LayerExamples } from '@/ui/frame/base/layers';
import { EXlsName, gutil_char, rowsOf } from '@/game';
import { cardMgr } from './cardMgr';
import { CAMPTYPE, SMUPSTARSPENDCAP } from './cardTypes';
import { CardFilter, mayGiveUp } from './spend/cardFilter';

const opener = {};
const cb = () => {};
const cardIds = () => rowsOf(EXlsName.CARD_BASE).map(({ id }) => id);
const spares = () => cardMgr.getCardUids(0, mayGiveUp);

export default {
  lyCardSelectSpend: () => {
    const list = new CardFilter().filter2({ id: 4201, spend: [SMUPSTARSPENDCAP.ANY, 3, 3] });
    return { opener, list, hasSelectList: [list[0].uniqueId], conditionNum: 3 };
  },
  lyCardSelectSpend2: () => ({
    opener,
    list: cardMgr.getCardUids(),
    hasSelectList: spares().slice(0, 2),
    conditionNum: 5,
    strict: true,
    theLastTip: true,
  }),
  lyCardSelectSpend3: () => ({ opener, list: cardIds(), hasSelectList: [7201], conditionNum: 2, ext: { notlv: true } }),
  lyCardSelectSpend4: () => ({ list: spares(), conditionNum: 2, cb }),
  lyCardSelect: () => ({ list: cardIds(), cardId: 1201, cb }),
  lyCardSpendConfirmation: () => ({
    cards: ['52004', ...spares().slice(0, 7)],
    txt: gutil_char('LYCARDSPENDCONFIRMATION_1'),
    noTipKey: 'pfZSDMix',
    cb,
  }),
  lySMCardCampSelect: { cardID: 7201, camp: CAMPTYPE.HUO, cardUid: 'first-7201' },
} satisfies LayerExamples;
