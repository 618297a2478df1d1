import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';

const MAGIC = 8231;
/** A money bar with merit and spirit stones, for all places where merit is spent. */
export const MERIT_BAR = idsOf('sect')(231);

export default links([
  {
    id: MAGIC,
    key: 'lyZMMagic',
    name: t('界盟秘阵', 'Sect magic'),
    rule: t(
      '四座秘阵各强化一类神魔。每点亮一盏莲灯提升一项属性，六灯皆明则阵法升一级。\n功勋来自献祭与互助。离开界盟后，阵法仍然有效，重入界盟方可继续提升。',
      'Each of the four arts strengthens one kind of card. Every lantern raises an attribute, and six of them complete a level.\nMerit comes from sacrifices and from helping others. What you have reached stays with you when you leave the sect, but only members can go on.',
    ),
  },
]);

export const frames = layers([layer('lyZMMagic', MAGIC, MERIT_BAR)]);

export const bar = table(EXlsName.ITEM_MONITOR, [{ id: MERIT_BAR, items: [211, 201], pos: [[0, 0]] }], {
  items: EXlsName.GLOBAL_ITEM,
});
