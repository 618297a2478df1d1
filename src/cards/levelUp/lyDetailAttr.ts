/*
 * Opens the dialog and writes the attribute values into the nodes that the prefab named after the
 * same `ATTR_SECTIONS`. The values come from a card or from the player, depending on `type`. They
 * are read once in `init`, so later changes do not show in an open list.
 */
import { convertNum, gutil_char, gxls } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { getUserFinalAttr } from '@/player/finalAttributes';
import { cardMgr } from '../cardMgr';
import { ATTR_SECTIONS, LYDETAIL_TYPE } from './attrSections';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** For a card, `data` has the card or the unique id of an own one. */
    lyDetailAttr: { type: LYDETAIL_TYPE; data?: { id?: string; card?: { attr?: Readonly<AttributeMap> } } };
  }
}

/** Lists all attributes of a card or of the player's role. */
export class LyDetailAttr extends UIBase {
  content!: Node;

  override init({ type, data }: Layers['lyDetailAttr']): void {
    createDialog({ content: this.content, host: this, tid: 'LYDETAILATTR_0' });
    // A given card wins even if it has no `attr`; the id is not looked up then.
    const attr =
      type === LYDETAIL_TYPE.SMCARD ? (data?.card ?? cardMgr.getCardByUuid(data?.id ?? ''))?.attr : getUserFinalAttr();
    ATTR_SECTIONS.forEach((keys, section) => {
      fill(this, { [`caption${section}`]: gutil_char(`LYSMCARDDETAILATTR_${section}`) });
      for (const key of keys) {
        // Without attributes or a name row the entry is hidden, but its place stays empty because
        // positions are fixed.
        const row = attr && gxls.getter.getAttrNameByName(key);
        const value = attr?.[key] ?? 0;
        // Percent values count hundredths: 1250 shows as "12.5%".
        fill(this, {
          [key]: !!row,
          [`${key}/txt`]: row?.name ?? '',
          [`${key}/num`]: gxls.getter.isPercentKey(key) ? `${value / 100}%` : convertNum(value),
        });
      }
    });
  }
}
