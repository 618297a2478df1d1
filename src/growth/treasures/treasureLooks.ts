/** How artifacts and treasures are named and described on all their screens. */
import { colorStr, convertNum, EXlsName, getTxt, gxls, qualityColorHex, sprintf_g } from '@/game';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { equipAttrIds } from '@/core/math/attributes';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import type { AttrLine } from '@/ui/kit/rows/attrRow';

/** The cells that the rows of both kinds have. */
export interface TreasureKind {
  name: number;
  quality: number;
  fragmentId: number;
}

/** The colour of what the player doesn't own yet: only its shape shows, against the light of its quality. */
export const SHADOW = '#0a1512';

export const nameWithLevel = ({ name }: TreasureKind, lv = 0): string =>
  getTxt(EXlsName.TXT_ITEM, name) + (lv > 0 ? ` +${lv}` : '');

export const colorOf = ({ quality }: TreasureKind): string => qualityColorHex[quality] ?? '#c6c6c6';
export const pictureOf = ({ fragmentId }: TreasureKind): string => `sprite/emblem/item-${fragmentId}`;

const valueOf = (attributes: AttributeMap, id: number) => attributes[gxls.getter.getAttrNameById(id) ?? ''] ?? 0;

/** Those of the four main attributes that have a value now or after an upgrade. */
export const attrLines = (now: AttributeMap, next?: AttributeMap): AttrLine[] =>
  equipAttrIds
    .map((attr) => ({ attr, value: valueOf(now, attr), next: next && valueOf(next, attr) }))
    .filter((line) => line.value || line.next);

/** All four main attributes as gains, such as "+0". */
export const gainLines = (attributes: AttributeMap): AttrLine[] =>
  equipAttrIds.map((attr) => ({ attr, value: `+${convertNum(valueOf(attributes, attr))}` }));

export const headed = (heading: string, color: string, text: string): string =>
  `<size=28>${colorStr(heading, color)}</size>\n${colorStr(text, '#c6c6c6')}`;

/** Says from which realm on levels can be raised again. */
export const capNotice = (): string => sprintf_g('PFLBUPLV_2', levelNameOf(userMgr.bigLv + 1));
