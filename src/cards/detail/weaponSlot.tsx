import { instantiate, UIBase } from '@/ui';
import type { Place } from '@/ui/kit';
import { hasPrefab } from '@/engine/assets/prefabs';
import type { SMCard } from '../store/smCard';

const CELL = 'prefab/node/pfSMCardHunQiItem';

/** The weapon cell's component receives this in `setValue` whenever the card or its gear changes. */
export interface WeaponCellValue {
  card: SMCard;
  /** False in the biography, where the card is only a model. */
  isEditable: boolean;
}

export class WeaponSlotView extends UIBase {
  private _value: WeaponCellValue | undefined;

  override onInit(): void {
    if (!hasPrefab(CELL)) return;
    this.load(CELL, 'prefab', null, (error, prefab) => {
      if (!prefab) return console.error(error);
      this.node.addChild(instantiate(prefab));
      this.show(this._value);
    });
  }

  /** Without a value the slot is hidden. */
  show(value: WeaponCellValue | undefined): void {
    this._value = value;
    this.node.active = !!value && hasPrefab(CELL);
    if (value) this.node.children[0]?.getComponent(UIBase)?.setValue(value);
  }
}

/** The place of a card's weapon beside its skills. It stays empty until the prefab "pfSMCardHunQiItem" exists. */
export const WeaponSlot = (place: Place) => (
  <node name="weaponSlot" width={96} height={96} {...place}>
    <WeaponSlotView />
  </node>
);
