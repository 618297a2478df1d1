import type { BubbleFrameRow } from '@/growth/additional/lookRows';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import type { SkinLevelRow } from '@/growth/additional/lookRows';
import { EBagUseType } from '@/items/itemTypes';
import { CeremonyLink, CRANE_PATTERN, PHOENIX_PATTERN } from '../activities/template/ceremony/define';
import { idsOf } from '../ids';
import { items } from '../items/items';
import { range, roughly } from '../numbers';
import { BROCADE } from '../player/brocade';
import { languagesOf, t, table, texts } from '../table';

const id = idsOf('growth');
const UNCUT_JADE = 3106;
const WEEK = 7 * 86400;
const TOP_SKIN_LEVEL = 5;
/** A look's id is this number and its rank. The skin and the frame of rank 0 are free. */
const FIRST = 1001;

/** Without a pattern, they are paid with brocade. */
const clothes: [rank: number, tone: string, name: string, pattern?: number][] = [
  [0, '', t('青衿', 'Novice robe')],
  [1, 'pale', t('月白流光', 'Moonlit silk')],
  [2, 'violet', t('紫霞仙衣', 'Violet dawn')],
  [3, 'ember', t('丹枫羽氅', 'Maple mantle')],
  [4, 'gold', t('龙鳞凤羽', 'Scale and feather')],
  [5, 'cinnabar', t('凤舞霓裳', 'Phoenix dance'), PHOENIX_PATTERN],
  [6, 'iron', t('霜天鹤影', 'Cranes in frost'), CRANE_PATTERN],
];

const plats: [rank: number, tone: string, name: string][] = [
  [0, 'jade', t('太极台', 'Taiji terrace')],
  [1, 'jade', t('青莲台', 'Lotus terrace')],
  [2, 'azure', t('沧浪台', 'Terrace of waves')],
  [3, 'violet', t('星河台', 'Terrace of stars')],
  [4, 'gold', t('金乌台', 'Sun terrace')],
  [5, 'cinnabar', t('业火台', 'Terrace of flames')],
];

const titles: [rank: number, quality: number, name: string, time?: number][] = [
  [0, 2, t('初窥门径', 'First Steps')],
  [1, 3, t('金丹真人', 'Golden Adept')],
  [2, 4, t('神游太虚', 'Void Walker')],
  [3, 5, t('九劫不灭', 'Storm Survivor')],
  [4, 6, t('一时风流', 'Talk of the Town'), WEEK],
  [5, 6, t('与天同寿', 'Old as Heaven')],
];

const frames: [rank: number, name: string][] = [
  [0, t('素金', 'Plain gold')],
  [1, t('青莲', 'Lotus')],
  [2, t('沧浪', 'Waves')],
  [3, t('蝶梦', 'Butterfly')],
  [4, t('游龙', 'Dragon')],
  [5, t('赤焰', 'Flame')],
  [6, t('霜华', 'Frost')],
  [7, t('冠冕', 'Crown')],
  [8, t('灯火', 'Lanterns')],
];
/** The rank of the look that only the festival gives. */
export const LANTERN_LOOK = 8;

const numbered = <Entry extends readonly [rank: number, ...unknown[]], Row>(
  list: readonly Entry[],
  rowOf: (entry: Entry) => Row,
) => list.map((entry) => ({ id: FIRST + entry[0], ...rowOf(entry) }));

export const outfits = numbered(clothes, ([, tone, name]) => ({ tone, name }));

/** The price of a skin; the first of each kind has none. */
const unlockOf = (rank: number) => (rank ? { unlock: [[BROCADE, rank ** 2] as [number, number]] } : {});
const sewnFrom = (pattern: number) => ({ unlock: [[pattern, 1] as [number, number]], link: CeremonyLink.DRAW });

/**
 * Levels of all skins that have a price. Each gives two attributes, as [id, value at the first level]. Level 0 is what a
 * locked skin shows. Another pattern raises a robe that was sewn from one.
 */
const skinLevels = (
  list: readonly [rank: number, tone: string, name: string, pattern?: number][],
  attributes: [number, number][],
): (SkinLevelRow & { skin: number })[] =>
  list.slice(1).flatMap(([rank, , , pattern]) =>
    range(0, TOP_SKIN_LEVEL + 1).map((level) => ({
      id: 100 * rank + level,
      skin: FIRST + rank,
      level,
      attr: attributes.map(([attribute, value]): [number, number] => [attribute, value * rank * (level || 1)]),
      ...(level > 0 &&
        level < TOP_SKIN_LEVEL && {
          levelSpend: [
            pattern ? [pattern, 1] : [UNCUT_JADE, 5 * rank * level],
            [EResourceId.XIAN_SHI, roughly(8000 * rank * level)],
          ],
        }),
    })),
  );

const model = (role: string, tone: string) => (tone ? `${role}-${tone}.${tone}` : role);

export const skins = [
  table(
    EXlsName.ACTOR_CLOTHES,
    numbered(clothes, ([rank, tone, , pattern]) => ({
      txtClothes: FIRST + rank,
      maleModel: model('nanzhu', tone),
      femaleModel: model('nvzhu', tone),
      maleImg: `man-${tone || 'jade'}`,
      femaleImg: `lady-${tone || 'azure'}`,
      ...(pattern ? sewnFrom(pattern) : unlockOf(rank)),
    })),
  ),
  table(EXlsName.TXT_CLOTHES, numbered(clothes, ([, , name]) => ({ name }))),
  table(
    EXlsName.CLOTHES_LV,
    skinLevels(clothes, [[1, 60], [2, 600]]).map(({ skin, ...row }) => ({ ...row, clothesId: skin })),
  ),
  // The man's sword arm makes his figure look off centre.
  table(EXlsName.ACTOR_BASE, clothes.map(([rank]) => ({ id: 10 * (FIRST + rank) + 1, position: [[-8, 0]] }))),
  table(
    EXlsName.ACTOR_PLAT,
    numbered(plats, ([rank, tone]) => ({ txtPlat: FIRST + rank, img: FIRST + rank, spine: `board.${tone}`, ...unlockOf(rank) })),
  ),
  table(EXlsName.TXT_PLAT, numbered(plats, ([, , name]) => ({ name }))),
  table(
    EXlsName.PLAT_LV,
    skinLevels(plats, [[3, 40], [4, 40]]).map(({ skin, ...row }) => ({ ...row, platId: skin })),
  ),
]; // prettier-ignore

export const lookId = (rank: number) => FIRST + rank;

/** The items that give the title, head frame and bubble of a rank, which counts from 0. */
export const titleItem = (rank: number) => id(100 + rank);
export const headFrameItem = (rank: number) => id(200 + rank);
export const bubbleItem = (rank: number) => id(300 + rank);

function named(name: string, chinese: string, english: string): string {
  const [zh, en] = languagesOf(name)!;
  return t(`${chinese}·${zh}`, `${english}: ${en}`);
}

export const titleTables = [
  table(
    EXlsName.ACTOR_TITLE,
    numbered(titles, ([rank, quality, , time]) => ({
      img: `bg_${quality}`,
      txtTitle: FIRST + rank,
      priority: rank,
      link: 'lyDZXLMain',
      ...(time && { time }),
      attr: [[1, 10 * quality], [2, 100 * quality]] as [number, number][],
    })), // prettier-ignore
  ),
  table(
    EXlsName.TXT_TITLE,
    numbered(titles, ([, , name]) => ({ name, desc: t('达成境界试炼可得。', 'A reward for a task of your realm.') })),
  ),
  ...items(
    titles.map(([rank, quality, name, time]) => ({
      id: titleItem(rank),
      type: EBagType.PROP,
      quality,
      icon: `title_${quality}`,
      effect: EBagUseType.TITLE,
      effectPara: FIRST + rank,
      ...(!time && { effectLimit: 1 }),
      name: named(name, '称号', 'Title'),
      desc: time
        ? t('使用后获得称号，为期七日。', 'Use it to hold this title for seven days.')
        : t('使用后永久获得称号。', 'Use it to hold this title for good.'),
    })),
  ),
];

const frameRows = (itemOf: (rank: number) => number) =>
  numbered(frames, ([rank]) => (rank ? { para: itemOf(rank) } : {}));

const frameItems = (itemOf: (rank: number) => number, effect: EBagUseType, picture: string, kind: [string, string]) =>
  items(
    frames.slice(1).map(([rank, name]) => ({
      id: itemOf(rank),
      type: EBagType.PROP,
      quality: 3 + Math.floor(rank / 3),
      icon: `${picture}_${FIRST + rank}`,
      effect,
      effectPara: FIRST + rank,
      effectLimit: 1,
      name: named(name, ...kind),
      desc: t('使用后永久解锁。', 'Use it to unlock this look for good.'),
    })),
  );

const DEFAULT_BUBBLE = 101;
const padded = (row: BubbleFrameRow): BubbleFrameRow => ({ ...row, padding: [[30, 12, 30, 9]] });
const frameNames = numbered(frames, ([, name]) => ({ name }));

export const frameTables = [
  table(EXlsName.HEAD_ICON_FRAME, frameRows(headFrameItem)),
  table(EXlsName.TXT_HEAD_ICON_FRAME, frameNames),
  table(EXlsName.BUBBLE_FRAME, [{ id: DEFAULT_BUBBLE }, ...frameRows(bubbleItem)].map(padded)),
  table(EXlsName.TXT_BUBBLE_FRAME, [{ id: DEFAULT_BUBBLE, name: t('默认', 'Default') }, ...frameNames]),
  ...frameItems(headFrameItem, EBagUseType.HEAD_ICON_FRAME, 'frame', ['头像框', 'Frame']),
  ...frameItems(bubbleItem, EBagUseType.BUBBLE_FRAME, 'bubble', ['气泡', 'Bubble']),
];

export const refusals = table(EXlsName.RC, [
  { id: EStatusCode.ALREADY_OWNED, type: 0, txt: t('已永久拥有', 'You already have this for good') },
  { id: EStatusCode.ONLY_ONE_NEEDED, type: 0, txt: t('只需使用一个', 'One of these is enough') },
]);

export default texts({
  LYSETTINGRESULT_0: t('满级时装属性', 'These clothes at their top level'),
  LYSETTINGRESULT_1: t('满级站台属性', 'This terrace at its top level'),
  LYSETTINGRESULT_2: t('无属性加成', 'No attribute bonus'),
  LYSETTINGRESULT_3: t('解锁成功', 'Unlocked'),
  LYRECEIVECHENGHAO_0: t('获得称号', 'A new title'),
  LYRECEIVECHENGHAO_1: t('确定', 'OK'),
});
