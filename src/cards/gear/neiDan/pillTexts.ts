import { colorStr, EXlsName, getTxt, gutil_char, sprintf_g } from '@/game';
import { attrLook, ink } from '@/ui/kit';
import { numToChn } from '@/core/text/chineseNumber';
import { setItemInfo, type ItemCellNode } from '@/items/cells/setItemInfo';
import { extSkillText } from '../../cardValues';
import type { NeiDanSuitRow } from '../gearRows';
import type { NeiDanEntry } from '../gearTypes';
import { asBagItem, attrText, type EntryLook } from '../kit';
import { AWAKEN_STAR, getNeiDanBaseAttr, getNeiDanRandomStrenghtValue, getNeiDanSuitData } from './neiDanRules';

export const suitName = (suit: NeiDanSuitRow | undefined): string => getTxt(EXlsName.TXT_DESC, suit?.txtDesc);

/** "All", and then the suits in the order of `getNeiDanSuitData`. */
export const suitTabs = (): string[] => [gutil_char('LYNEIDAN_7'), ...getNeiDanSuitData().map(suitName)];

export const isOnTab = ({ suitType }: NeiDanEntry, tab: number): boolean =>
  !tab || suitType === getNeiDanSuitData()[tab - 1]?.type;

export const positionName = ({ type }: Pick<NeiDanEntry, 'type'>): string => sprintf_g('LYNEIDAN_8', numToChn(type));

export const starName = (star: number): string =>
  star > AWAKEN_STAR ? gutil_char('LYNEIDAN_2') : sprintf_g('LYNEIDAN_0', star);

export const skillDesc = (skill: number | undefined): string => extSkillText(skill)?._desc ?? '';

export function peerlessEntry(skill: number | undefined): EntryLook {
  const { icon, name, _desc } = extSkillText(skill) ?? {};
  return { icon: icon && `skill:${icon}`, title: name ?? gutil_char('NEI_DAN_PEERLESS'), text: _desc };
}

export const suitSkillAt = (suit: NeiDanSuitRow | undefined, star: number) =>
  suit?.starSkill.find(([each]) => each === star)?.[1];

/** Formats an attribute's bonus from strengthening in brackets. The text is empty if there is no bonus. */
export const extraText = (attr: number, extra: number, color: string = ink.good): string =>
  extra > 0 ? colorStr(sprintf_g('LYNEIDAN_55', attrLook(attr).format(extra)), color) : '';

/** The main attribute's total, with the share of the pill's levels. */
export function mainLines(pill: NeiDanEntry, color?: string): string[] {
  const unraised = getNeiDanBaseAttr({ ...pill, lv: 0 });
  return getNeiDanBaseAttr(pill).map(
    ([attr, value], index) => attrText(attr, value) + extraText(attr, value - unraised[index][1], color),
  );
}

/** The rolled values, each with what milestones add to it. */
export const randomLines = (pill: NeiDanEntry): string[] =>
  (pill.attrs ?? []).map(
    ({ id, num }, index) => attrText(id, num) + extraText(id, getNeiDanRandomStrenghtValue(index, pill)),
  );

/** Fills an item cell with a pill and its level. `cb` is as for `setItemInfo`. */
export const setNeiDanItemInfo = (item: ItemCellNode, pill: NeiDanEntry, cb?: (() => void) | false): void =>
  setItemInfo({ item, id: pill.id, lv: pill.lv, bagInfo: asBagItem(pill), cb });
