import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import type { RedPacketRow } from '@/sect/sectRows';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { pointId } from '../../shell/points';
import { t, table, texts } from '../../table';

const jade = (num: number): Goods[] => [[EResourceId.XIAN_YU, num]];
const { FOREVER, WEEKLY } = EPointCycleType;

/** What earns a packet, once in each of the point's cycles. The second kind is the grand one. */
const packets: [id: number, type: RedPacketRow['type'], key: EPointKey, cycle: EPointCycleType, para: number, jade: number, amount: number][] = [
  [1, 1, 'jmAssistNum', WEEKLY, 15, 60, 6],
  [2, 1, 'jmJiSiPersonal', WEEKLY, 6, 60, 6],
  [3, 1, 'anyCard', WEEKLY, 30, 90, 6],
  [4, 1, 'campTowerNum', WEEKLY, 20, 60, 6],
  [5, 2, 'payMulti', WEEKLY, 30, 300, 10],
  [6, 2, 'xianYuSpend', WEEKLY, 3000, 300, 10],
  [7, 2, 'actorLevel', FOREVER, 41, 200, 10],
  [8, 2, 'actorLevel', FOREVER, 61, 300, 10],
  [9, 2, 'actorLevel', FOREVER, 81, 400, 10],
]; // prettier-ignore

export default table(
  EXlsName.JIE_MENG_RED_PACKET,
  packets.map(([id, type, key, cycle, para, num, amount]): RedPacketRow => {
    return { id, type, key: pointId(key, cycle), para, reward: jade(num), amount };
  }),
  { key: EXlsName.GLOBAL_POINT, reward: EXlsName.GLOBAL_ITEM },
);

export const log = table(EXlsName.TXT_LOG, [
  { id: ELogId.SECT_PACKET, _desc: t('%s散出一个红包，手快有，手慢无！', '%s is handing out a red packet. Be quick!') },
]);

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.SECT_PACKET_GONE, type: 0, txt: t('红包已不在了', 'This packet is gone') },
]);

const ICON = '<img src=%s width=26 height=26 align=center/>';

export const words = texts({
  LYJMHONGBAO_1: [t('同门红包', 'From the sect'), t('我的红包', 'My own')],
  LYJMHONGBAO_2: t('今日还可领%s个', 'You can take %s more today'),
  LYJMHONGBAO_3: t(`累计领得${ICON}%s`, `Taken so far: ${ICON}%s`),
  LYJMHONGBAO_5: t('达成条件即得红包', 'Good deeds earn packets'),
  LYJMHONGBAO_6: t('红包尚在主人手中', 'Its owner has not handed it out yet'),
  LYJMHONGBAO_7: t('今日领取次数已满，明日再来', 'You have taken all you can today'),
  LYJMHONGBAO_8: t('还没有红包。多行善事，同门自会慷慨', 'No packets yet. Someone in the sect will be generous before evening'),
  LYJMHONGBAO_4: t('只看小红包', 'Small ones only'),
  LYJMHONGBAO_10: t('红包已散出，同门正赶来', 'Handed out. The others are on their way'),
  LYJMHONGBAODETAIL_0: t(
    `<color=%s>已领<color=%s>%s</color>/%s份　${ICON}<color=%s>%s</color>/%s</color>`,
    `<color=%s>Taken: <color=%s>%s</color>/%s   ${ICON}<color=%s>%s</color>/%s</color>`,
  ),
  LYJMHONGBAODETAIL_1: t('手气最佳', 'Luckiest'),
  LYJMHONGBAODETAIL_2: t('我领得', 'You got'),
  LYJMHONGBAOSENDDETAIL_0: t('散出', 'Hand out'),
  LYJMHONGBAOSENDDETAIL_1: t('共%s份', '%s share{s}'),
  LYJMHONGBAOSENDDETAIL_3: t('来迟一步，未能领到', 'You came too late for a share'),
}); // prettier-ignore
