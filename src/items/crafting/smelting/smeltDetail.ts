/** The item details while items are picked for smelting. Without `ext.curNum` they only describe the item. */
import { eventDispatcher, gutil_char } from '@/game';
import { XianShuEvent } from '@/growth/spells/spellTypes';
import { detailContexts } from '../../detail/detailTables';
import { ITEM_DETAIL_TYPE } from '../../itemTypes';

// The entry is set when this module loads, so the module must be imported before such details are
// opened.
detailContexts[ITEM_DETAIL_TYPE.STRONGLIAN] = {
  actions(detail) {
    const { num, ext } = detail;
    if (typeof ext.curNum !== 'number') return;
    const choose = (count: number) => {
      // `ext` goes back untouched, because the listening list finds the row by `ext.index`.
      eventDispatcher.dispatchEvent(XianShuEvent.STRLTOSELECT, { num: count, ext });
      detail.close();
    };
    // With 40 held and 12 chosen before, the slider allows 40 and starts at 12.
    detail.addSlider({ allowed: num, start: ext.curNum });
    detail.addButtons([
      {
        btnName: 'removeBtn',
        btnI: 1,
        txt: gutil_char('LYSTRONGLIANSELECT_4'),
        active: !!ext.isChosen,
        // A count of zero takes the item out of the choice.
        cb: () => choose(0),
      },
      { btnName: 'selectBtn', txt: gutil_char('LYSTRONGLIANSELECT_3'), cb: () => choose(detail.chosen) },
    ]);
  },
};
