import { EXlsName } from '@/config/xlsName';
import { EYyzcLinkId } from '@/modes/trials/crossServerLinks';
import { layer, layers, links } from '../../shell/link';
import { addTo, t, table, texts } from '../../table';
import { PILLAR_SHARD } from './buZhouShan';

const LINK = 9000;

/** The modes, with the line that the hub and the items' sources show, and the prizes below it. */
const modes = [
  { id: 1, link: EYyzcLinkId.YUN_FU_YU_KUANG, prizes: [202, 201, 3101], text: t('占下矿脉，守住灯火', 'Take a vein, and keep its lamp lit') },
  { id: 2, link: EYyzcLinkId.SHEN_YUAN_MO_YU, prizes: [202, 1102, 3003], text: t('四人一绳，深入魔域', 'Four on one rope, into the dark') },
  { id: 3, link: EYyzcLinkId.JUE_ZHAN_JIU_XIAO, prizes: [202, 1102, 3002], text: t('九霄之上，只论输赢', 'The best of all servers, one by one') },
  { id: 4, link: EYyzcLinkId.WAN_MENG_ZHENG_BA, prizes: [202, 3003, PILLAR_SHARD], text: t('万盟攻城，一界之主', 'Every sect has a city to lose') },
]; // prettier-ignore

export default [
  ...links([
    { id: LINK, key: 'lyYYZCMain', name: t('异域战场', 'Cross-server gate'), level: 58, openDay: 8, icon: 202, showType: 4 },
  ]),
  layers([layer('lyYYZCMain', LINK)]),
  table(
    EXlsName.YI_YU_ZHAN_CHANG,
    modes.map(({ id, link, prizes }) => ({ id, linkId: link, reward: [prizes] })),
    { linkId: EXlsName.LINK_TABLE, reward: EXlsName.GLOBAL_ITEM },
  ),
  addTo(
    EXlsName.TXT_DESC,
    modes.map(({ link, text }) => ({ id: 500_000 + link, source3: text })),
  ),
  table(EXlsName.YYZC_BASE, [{ id: 'countTime', content: [[22, 0], [24, 0]] }]),
  texts({ LYYFYKMAIN_21: t('玉矿周日夜间封山清点，明日再来', 'The mines close on Sunday night for the count. Come back on Monday') }),
]; // prettier-ignore
