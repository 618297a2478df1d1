import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { type Sale, sales } from '../../recharge/sale';
import { t } from '../../table';
import { cores, deepLamps, jade, starSouls } from '../trials/define';
import { GOLD_KEY, hearts, id, LAMP_OIL, SILVER_KEY } from './define';

const { DAY, WEEK } = ELimitTimeType;

/** What the lamp seller at the rim has for those who go down. */
const packs: (Omit<Sale, 'id' | 'type'> & { number: number })[] = [
  { number: 301, name: t('借君一盏', 'A light to borrow'), money: 0, limit: 1, limitType: DAY, goods: [[LAMP_OIL, 1]] },
  { number: 302,
    name: t('添油不问价', 'Oil for the long way'),
    money: 0, price: [hearts(50)], limit: 2, limitType: DAY,
    goods: [[LAMP_OIL, 2], [SILVER_KEY, 1]],
  },
  { number: 303,
    name: t('开匣人', 'For chests that won’t open'),
    money: 30, limit: 3, limitType: WEEK,
    goods: [jade(300), [SILVER_KEY, 5], [LAMP_OIL, 3]],
  },
  { number: 304,
    name: t('四灯同行', 'Four lanterns, one rope'),
    money: 68, limit: 2, limitType: WEEK,
    goods: [jade(680), [GOLD_KEY, 3], [LAMP_OIL, 6], cores(2000)],
  },
  { number: 305,
    name: t('直抵渊心', 'Straight to the heart'),
    money: 128, limit: 2, limitType: WEEK,
    goods: [jade(1280), [GOLD_KEY, 6], deepLamps(8), starSouls(40)],
  },
]; // prettier-ignore

export default sales(packs.map(({ number, ...pack }) => ({ ...pack, id: id(number), type: ERechargeType.SYMY })));
