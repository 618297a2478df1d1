import { convertNum, getNumById, sprintf_g } from '@/game';
import { Component, fill, part, showRows } from '@/ui';
import { ink, ItemCell, Layout, type Place, Rich, size, Sprite, Text } from '@/ui/kit';
import { formatColor } from '@/core/text/richText';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { weaponCost, weaponFragmentId } from './hunQiRules';
import { heldFor } from './weaponStock';

export class WeaponCostsView extends Component {
  show(weapon: number, level: number): void {
    const fragment = weaponFragmentId();
    const costs = weaponCost(weapon, level);
    showRows(part(this, 'spends'), costs, (entry, [item, num]) => {
      const isReplaced = item === weapon && !heldFor(weapon, item) && getNumById(fragment) >= num;
      const id = isReplaced ? fragment : item;
      setItemInfo({ item: part(entry, 'pfItem'), id });
      fill(entry, { numSpend: `${formatColor(num, heldFor(weapon, id), 2)}/${convertNum(num)}` });
    });
    fill(this, {
      fragments: { show: costs.length > 0, click: () => showItemDetail(fragment) },
      'fragments/note': sprintf_g('LYSMSBDETAIL_3', getItemNameByID(fragment)),
      'fragments/icon': { frame: getItemSpriteFrameById(fragment) },
      'fragments/num': sprintf_g('PFSMSBUP_1', convertNum(getNumById(fragment))),
    });
  }
}

/** The cost of a weapon's next step, in which only unraised copies count, above the player's stock of fragments. */
export const WeaponCosts = (place: Place) => (
  <node name="costs" width={560} height={164} {...place}>
    <WeaponCostsView />
    <node name="spends" y={20} height={124}>
      <Layout spacingX={8} />
      <node name="spend" width={150} height={124}>
        <ItemCell scale={0.78} y={16} />
        <Rich name="numSpend" size={size.small} y={-46} width={150} height={30} />
      </node>
    </node>
    <node name="fragments" y={-64} height={36}>
      <Layout spacingX={6} />
      <Text name="note" size={size.note} color={ink.faint} />
      <node name="icon" width={34} height={34}>
        <Sprite />
      </node>
      <Text name="num" size={size.note} />
    </node>
  </node>
);
