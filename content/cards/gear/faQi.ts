import type { CostRow } from '@/cards/gear/equipmentAccessor';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ESpendType } from '@/core/constants/goods';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { JADE, STONES } from './materials';
import { joined } from './names';
import { GRADES, passiveKinds, passiveOf } from './passives';

const id = idsOf('gear');
const { SELF, ITEM, PRICE } = ESpendType;

/** A tool has the id of its item, of which this many activate it. */
export const TOOL_PARTS = 5;
/** The tool that grants the skills of a kind. */
export const toolOf = (kind: number): number => id(3000 + kind);

const fee: CostRow[] = [[ITEM, JADE, 20]];

export default [
  table(
    EXlsName.FA_QI_BASE,
    passiveKinds.map(({ number }) => {
      const tool = toolOf(number);
      return {
        id: tool,
        skills: range(1, GRADES).map((grade) => passiveOf(number, grade)),
        unlockSpends: [[tool, TOOL_PARTS]],
        fragmentId: tool,
        price: [[STONES, 10000]],
      };
    }),
    { skills: EXlsName.PASSIVE_SKILL_BASE, unlockSpends: EXlsName.GLOBAL_ITEM },
  ),
  table(
    EXlsName.FA_QI_RETURN,
    range(1, GRADES).map((level) => {
      // A step from level n costs n prices and n times the parts.
      const paid = (level * (level - 1)) / 2;
      const spent: CostRow[] = [[SELF, TOOL_PARTS * paid], [PRICE, paid]];
      const levelSpend: CostRow[] = [[SELF, TOOL_PARTS * level], [PRICE, level]];
      return {
        id: level,
        ...(level < GRADES && { levelSpend }),
        ...(level > 1 && { resetSpend: fee, resetReturn: spent }),
        forgetSpend: fee,
        forgetReturn: [[SELF, (TOOL_PARTS - 1) * (paid + 1)]] satisfies CostRow[],
      };
    }),
  ),
  ...items(
    passiveKinds.map(({ number, tool, toolIcon, name }) => ({
      id: toolOf(number), type: EBagType.FA_QI, quality: 4 + (number % 4 === 0 ? 1 : 0), icon: toolIcon, name: tool,
      desc: joined(t('用于激活与提升法器技能：', 'Activates and raises the tool skill '), name, t('。', '.')),
    })),
  ),
]; // prettier-ignore
