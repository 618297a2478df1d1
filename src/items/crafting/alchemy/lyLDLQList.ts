/*
 * Shows one list in two roles: what a recipe can yield, or which materials can fill one of its
 * slots. rowsOf turns the request into rows, and init draws them and, if there is a `cb`, reports
 * the tapped row's index before closing.
 */
import { colorStr, convertNum, getNumById, gui } from '@/game';
import { formatColor } from '@/core/text/richText';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { getItemNameByID } from '../../cells/itemLooks';
import { setItemInfo } from '../../cells/setItemInfo';
import { recipeOf, slotsOf } from '../makeRules';
import type { EMakeType } from '../makeTypes';
import { productChances } from './productChances';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` is the material slot, from 1; `cb` gets the index of the chosen alternative. */
    lyLDLQList: {
      type: EMakeType;
      id: number;
      isProduct: boolean;
      /**
       * The chosen alternative of each slot, which the chances depend on; read for products alone.
       */
      idxArr?: number[];
      idx?: number;
      cb?: (index: number) => void;
    };
  }
}

const [ENOUGH, SHORT] = ['#298F4E', '#cd4f4f'];

interface Row {
  id: number;
  des: string;
  /** A product's chance in percent. */
  chance?: number;
}

/**
 * An unknown recipe or a slot that does not exist gives an empty list.
 */
function rowsOf({ type, id, isProduct, idxArr, idx = 1 }: Layers['lyLDLQList']): Row[] {
  const recipe = recipeOf(type, id);
  if (!recipe) return [];
  if (isProduct)
    return productChances(type, recipe, idxArr).map((product) => ({ ...product, des: `${product.chance}%` }));
  // `idx` counts from 1, so 2 reads element 1. The order of the alternatives must stay, because
  // the index of a row is what the caller stores.
  return (slotsOf(recipe)[idx - 1] ?? []).map(([item, num]) => ({
    id: item,
    des: formatColor(num, getNumById(item), 1, ENOUGH, SHORT) + colorStr(`/${convertNum(num)}`, ENOUGH),
  }));
}

/** Lists a recipe's products with their chances, or the alternatives of one material slot to choose from. */
export class LyLDLQList extends UIBase {
  content!: Node;
  list!: ETileListView<Row>;

  override init(request: Layers['lyLDLQList']): void {
    const { isProduct, cb } = request;
    createDialog({ content: this.content, host: this, tid: isProduct ? 'LYLDLQLIST_1' : 'LYLDLQLIST_0' });
    const rows = rowsOf(request);
    this.list.setRows(rows, (cell, row) => {
      const choose = () => {
        // Finds the row by identity, so two alternatives with equal contents still report their
        // own index.
        cb?.(rows.indexOf(row));
        gui.closeLayer(this);
      };
      setItemInfo({ item: part(cell, 'pfItem'), id: row.id });
      // Without `cb` the list is for reading: no arrow and no tap on the row. The bar takes a
      // fraction, so a chance of 25 fills 0.25 of it.
      fill(cell, {
        name: getItemNameByID(row.id),
        des: row.des,
        bar: { show: isProduct, progress: (row.chance ?? 0) / 100 },
        arrow: !!cb,
        ...(cb && { '.': choose }),
      });
    });
  }
}
